using System.Globalization;

namespace Brimvale.Engine;

/// <summary>A note in the time of its score: beats with a tempo, else seconds.</summary>
internal readonly record struct Note(double At, double Length, Sweep Pitch, float Force);

/// <summary>
/// Reads a line of notes: <c>D4 E4*1.5 F4+A4 - 620>380 G4! | …</c> is a plain note, one of one and a half steps, a chord,
/// a rest, a glide and an accent. Bar lines are checked.
/// </summary>
internal static class Score
{
    public static (List<Note> Notes, double Length) Read(SoundPart part, int beatsInBar)
    {
        var notes = new List<Note>();
        double at = 0, bar = 0;
        var bars = 0;
        foreach (var word in part.Notes.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                bars++;
                if (Math.Abs(at - bar - beatsInBar) > 0.001)
                    throw new FormatException($"bar {bars} of \"{part.Play}\" has {at - bar:0.##} beats, not {beatsInBar}");
                bar = at;
                continue;
            }
            var force = word.Contains('!') ? 1.25f : 1;
            var text = word.Replace("!", "").AsSpan();
            var length = part.Step;
            var star = text.IndexOf('*');
            if (star >= 0)
            {
                length *= double.Parse(text[(star + 1)..], CultureInfo.InvariantCulture);
                text = text[..star];
            }
            if (text is not "-")
                foreach (var tone in text.Split('+'))
                    notes.Add(new(at, length, Sweep.Parse(text[tone]), force));
            at += length;
        }
        var once = at;
        var count = notes.Count;
        for (var time = 1; time < part.Times; time++)
            for (var i = 0; i < count; i++)
                notes.Add(notes[i] with { At = notes[i].At + time * once });
        return (notes, once * part.Times);
    }
}
