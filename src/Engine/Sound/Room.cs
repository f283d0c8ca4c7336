/*
 * Runs pairs of left and right samples through three stages: a slowly following average is taken
 * off, the echo is added, and the echoed sound feeds the reverb. Delay lines, filters and
 * positions outlive a call of Pass, so a second call goes on with what still rings from the first.
 * Synthesizer uses this to fill the room before a loop begins. One instance therefore belongs to
 * one sound.
 */
using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>
/// What the walls add: an echo that swaps sides and a reverb of eight delay lines that feed each other.
/// Also takes away any constant offset.
/// </summary>
internal sealed class Room
{
    /// <summary>Left and right in turn, in an order that makes neither side louder.</summary>
    private static readonly int[] lengths = [1117, 1361, 1831, 1583, 2887, 2311, 2053, 2579];

    private readonly float[][] _lines = [.. lengths.Select(length => new float[length])];
    /// <summary>
    /// Where the oldest sample of each line is read and then overwritten, so that a line's length
    /// is its delay.
    /// </summary>
    private readonly int[] _at = new int[8];
    private readonly float[] _keep, _soft = new float[8];
    private readonly float[] _echo;
    private readonly float _echoLevel, _wet;
    private int _echoAt;
    private float _leftOffset, _rightOffset;

    public Room(SoundRecipe recipe)
    {
        _wet = recipe.Room;
        _echoLevel = recipe.Echo;
        // One pair at least, since Pass takes a remainder by this length; 0.15 seconds make 7200
        // pairs.
        _echo = new float[2 * Math.Max(1, (int)(recipe.EchoTime * Synthesizer.Rate))];
        // Loss of one trip through a line, set so that RoomTime seconds of trips leave a
        // thousandth: 1117 samples at 0.8 seconds keep about 0.818.
        _keep = [.. lengths.Select(length => MathF.Pow(0.001f, length / (recipe.RoomTime * Synthesizer.Rate)))];
    }

    /// <summary>Seconds until a sound has died away in such a room.</summary>
    public static float Tail(SoundRecipe recipe) => Math.Max(recipe.Room > 0 ? recipe.RoomTime : 0,
        recipe.Echo > 0 ? recipe.EchoTime * MathF.Log(0.003f) / MathF.Log(recipe.Echo) : 0);

    /// <summary>
    /// Both spans may be the same, since a pair is read before it is written. An empty target only
    /// moves the state on.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Pass(ReadOnlySpan<float> from, Span<float> to)
    {
        const float drift = 0.003f, damping = 0.45f;
        float[] soft = _soft, keep = _keep;
        for (var i = 0; i < from.Length; i += 2)
        {
            _leftOffset += drift * (from[i] - _leftOffset);
            _rightOffset += drift * (from[i + 1] - _rightOffset);
            float left = from[i] - _leftOffset, right = from[i + 1] - _rightOffset;
            if (_echoLevel > 0)
            {
                float echoLeft = _echo[_echoAt], echoRight = _echo[_echoAt + 1];
                left += echoRight * _echoLevel;
                right += echoLeft * _echoLevel;
                // Stored with its echo, so it returns again and again, each time weaker and on the
                // other side.
                _echo[_echoAt] = left;
                _echo[_echoAt + 1] = right;
                _echoAt = (_echoAt + 2) % _echo.Length;
            }
            float wetLeft = 0, wetRight = 0;
            if (_wet > 0)
            {
                float sum = 0;
                for (var n = 0; n < 8; n++)
                {
                    var sample = _lines[n][_at[n]];
                    soft[n] += (1 - damping) * (sample - soft[n]);
                    sum += soft[n] * keep[n];
                }
                // Two eighths of the sum: taking twice the mean from each of eight lines keeps
                // their total power, so only keep and damping let the reverb die. Another number
                // of lines needs another factor.
                sum *= 0.25f;
                for (var n = 0; n < 8; n++)
                {
                    float sample = soft[n] * keep[n], side = (n & 1) == 0 ? left : right;
                    _lines[n][_at[n]] = sample - sum + side * 0.5f;
                    if (++_at[n] == lengths[n]) _at[n] = 0;
                    float sign = (n & 2) == 0 ? 1 : -1;
                    if ((n & 1) == 0) wetLeft += sign * sample;
                    else wetRight += sign * sample;
                }
            }
            if (to.Length > 0)
            {
                to[i] = left + _wet * wetLeft;
                to[i + 1] = right + _wet * wetRight;
            }
        }
    }
}
