/*
 * Reads a curve from pairs of X and Y, checks their order, and writes them back in the same form.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>A curve as its points: <c>[[0, 1], [0.5, 3]]</c>.</summary>
public sealed class CurveConverter : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var points = Array.ConvertAll(JsonSerializer.Deserialize<float[][]>(ref reader, options)!, VectorText.ToVector2);
        // X must grow strictly: [[0, 1], [0, 3]] throws because 0 is not above 0. A single point
        // has no neighbour to compare and passes.
        for (var i = 1; i < points.Length; i++)
            if (points[i].X <= points[i - 1].X) throw new JsonException("The points of a curve go from left to right.");
        return new Curve(points);
    }

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value.Points.Select(point => new[] { point.X, point.Y }), options);
}
