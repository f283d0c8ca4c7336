using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class SynthesizerTests
{
    [Theory]
    [InlineData(Instrument.Sine, "A4", 440)]
    [InlineData(Instrument.Triangle, "D5", 587.33)]
    [InlineData(Instrument.Saw, "Bb3", 233.08)]
    [InlineData(Instrument.Pluck, "G2", 98)]
    [InlineData(Instrument.Pluck, "F#5", 739.99)]
    [InlineData(Instrument.Flute, "D5", 587.33)]
    internal void Instruments_play_in_tune(Instrument instrument, string note, double frequency)
    {
        var tape = Synthesizer.Make(new SoundRecipe { Parts = [new SoundPart { Play = instrument, Notes = note, Ring = 2 }] });

        // Semitones are 6 % apart; a third of a per cent is where a chord begins to sour.
        Assert.InRange(Frequency(tape, frequency) / frequency, 0.9967, 1.0033);
    }

    [Fact]
    public void Bars_and_words_of_a_recipe_are_checked()
    {
        var part = new SoundPart { Play = Instrument.Flute, Step = 1, Notes = "D4*3 E4 | F4*2 G4 |" };
        Assert.Contains("bar 2", Assert.Throws<FormatException>(() => Score.Read(part, 4)).Message);
        Assert.Throws<FormatException>(() => Sweep.Parse("Cis4"));
        Assert.Equal(new Sweep(1800, 440), Sweep.Parse("1800>A4"));
    }

    [Fact]
    public void Every_recipe_of_the_game_can_be_read()
    {
        var files = Directory.GetFiles(ContentFolder.File("sounds"), "*.json", SearchOption.AllDirectories);
        Assert.NotEmpty(files);
        Assert.All(files, file =>
        {
            var recipe = SoundRecipe.Read(file);
            Assert.All(recipe.Parts, part => Score.Read(part, recipe.Beats));
            Assert.True(recipe.Peak <= -8, "louder than the rest");
        });
    }

    [Fact]
    public void A_loop_closes_without_a_seam()
    {
        var samples = Synthesizer.Make(new SoundRecipe
        {
            Loop = true,
            Room = 0.3f,
            Parts = [new SoundPart { Play = Instrument.Sine, Notes = "120 - ", Step = 0.4, Sustain = 1, Ring = 0.9f }],
        }).Samples;

        var within = Enumerable.Range(1, samples.Length / 2 - 1).Max(i => Math.Abs(samples[2 * i] - samples[2 * i - 2]));
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, within);
        Assert.True(samples[^2000..].Max(Math.Abs) > 500, "the note still rings at the end");
    }

    /// <summary>The strongest frequency near the expected one, in the part after the attack.</summary>
    private static double Frequency(Tape tape, double near)
    {
        var (from, length, rate) = ((int)(4800 * tape.Step), (int)(48000 * tape.Step), Synthesizer.Rate * tape.Step);
        double best = 0, strongest = 0;
        for (var frequency = near * 0.97; frequency < near * 1.03; frequency *= 1.0005)
        {
            double sine = 0, cosine = 0;
            for (var i = from; i < from + length; i++)
            {
                double window = Math.Sin(Math.PI * (i - from) / length), angle = Math.Tau * frequency * i / rate;
                sine += window * tape.Samples[2 * i] * Math.Sin(angle);
                cosine += window * tape.Samples[2 * i] * Math.Cos(angle);
            }
            var strength = sine * sine + cosine * cosine;
            if (strength > strongest) (strongest, best) = (strength, frequency);
        }
        return best;
    }
}
