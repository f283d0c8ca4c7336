using System.Numerics;
using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly EngineFixture _engine = new();

    private Runtime Game => _engine.Runtime;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Boxes_hold_on_to_their_parent_in_every_window()
    {
        Box corner, band;
        Game.Scenes.Add(new Box("Canvas", new Engine.Canvas(),
            corner = new Box("Corner") { Size = new(100, 50), Anchor = Anchor.TopRight, Margin = 24 },
            band = new Box("Band") { Height = 200, Anchor = Anchor.FillBottom, MaxSize = new(1080, 400) }));

        foreach (var (width, height, scale) in new[] { (1080, 1920, 1f), (540, 1260, 0.5f), (2560, 1440, 0.75f) })
        {
            Game.Screen.Resize(width, height);
            Game.Turn(1 / 60f);
            Assert.Equal(new SKRect(width - 124 * scale, 24 * scale, width - 24 * scale, MathF.Round(74 * scale)), OnScreen(corner));
            var bandWidth = Math.Min(width, 1080 * scale);
            Assert.Equal(SKRect.Create((width - bandWidth) / 2, height - 200 * scale, bandWidth, 200 * scale), OnScreen(band));
        }
    }

    [Fact]
    public void Rows_share_what_is_left_and_squeeze_texts_when_there_is_too_little()
    {
        Box icon, rest;
        Label label;
        var row = new Row("Row",
            icon = new Box("Icon") { Size = new(80, 80) },
            new Box("Text", label = new Label("Gold", 40)),
            rest = new Box("Rest") { Height = 40, Grow = 1 }) { Size = new(500, 100), Spacing = 10, Padding = new Margin(20, 0) };
        Game.Scenes.Add(row);
        Game.Turn(0);
        var text = (Box)label.Object;
        Assert.Equal(500 - 40 - 20 - 80 - text.Area.Width, rest.Area.Width, 0.01f);
        Assert.Equal(new Vector2(-190, 0), icon.LocalMatrix.Translation);

        label.Text = "Donaudampfschifffahrtsgesellschaft";
        Game.Turn(0);
        Assert.Equal(80, icon.Area.Width);
        Assert.Equal(500 - 40 - 20 - 80, text.Area.Width, 0.01f);
        Assert.Equal(0, rest.Area.Width, 0.01f);
    }

    [Fact]
    public void Columns_grow_with_wrapped_text_and_close_up_when_a_child_hides()
    {
        Box top, below;
        Label text;
        var column = new Column("Column",
            top = new Box("Top") { Height = 60 },
            new Box("Text", text = new Label("Short", 40) { Wraps = true }),
            below = new Box("Below") { Size = new(50, 50) }) { Width = 300, Spacing = 10 };
        Game.Scenes.Add(column);
        Game.Turn(0);
        var line = ((Box)text.Object).Area.Height;
        Assert.Equal(60 + 10 + line + 10 + 50, column.Area.Height, 0.01f);
        Assert.Equal(300, top.Area.Width);

        text.Text = "A text that needs three lines in here";
        top.Active = false;
        Game.Turn(0);
        Assert.Equal(3 * line + 10 + 50, column.Area.Height, 0.01f);
        Assert.Equal(column.Area.Bottom - 25, below.LocalMatrix.Translation.Y, 0.01f);
    }

    [Fact]
    public void Motions_move_boxes_away_from_their_place_and_layout_leaves_them_alone()
    {
        Box moved;
        Game.Scenes.Add(new Column("Column", moved = new Box("Moved") { Size = new(100, 100), Position = new(30, 5) }));
        Game.Turn(0);
        Assert.Equal(new Vector2(30, 5), moved.LocalMatrix.Translation);
        moved.Parent!.Add(new Box("Next") { Size = new(100, 100) });
        Game.Turn(0);
        Assert.Equal(new Vector2(30, -45), moved.LocalMatrix.Translation);
        Assert.Equal(new Vector2(30, 5), moved.Position);
    }

    [Fact]
    public void Grids_fill_lines_and_take_as_many_columns_as_fit()
    {
        var cells = Enumerable.Range(0, 5).Select(i => new Box($"{i}") { Height = i == 1 ? 80 : 50 }).ToArray();
        var grid = new Grid("Grid", cells) { CellWidth = 150, Spacing = new(20, 10), Width = 500 };
        Game.Scenes.Add(grid);
        Game.Turn(0);
        Assert.Equal(80 + 10 + 50, grid.Area.Height);
        Assert.Equal(new Vector2(-250 + 460 / 3f / 2, -70 + 90 + 25), cells[3].LocalMatrix.Translation);
    }

    [Fact]
    public void Heads_stand_above_the_columns_in_their_middle()
    {
        Box head, first, second;
        var columns = new Columns("Columns", head = new Box("Head") { Height = 70 }, first = new Box("First") { Height = 100 }, second = new Box("Second") { Height = 100 })
        { Width = 500, Narrowest = 200, Widest = 220, Spacing = 10, Heads = 1 };
        Game.Scenes.Add(columns);
        Game.Turn(0);
        Assert.Equal(70 + 10 + 100, columns.Area.Height);
        Assert.Equal(new Vector2(0, -90 + 35), head.LocalMatrix.Translation);
        Assert.Equal(new Vector2(-115, 90 - 50), first.LocalMatrix.Translation);
        Assert.Equal(new Vector2(115, 90 - 50), second.LocalMatrix.Translation);
    }

    private static SKRect OnScreen(Box box)
    {
        var matrix = box.ScreenMatrix;
        var from = Vector2.Transform(new Vector2(box.Area.Left, box.Area.Top), matrix);
        var to = Vector2.Transform(new Vector2(box.Area.Right, box.Area.Bottom), matrix);
        return new SKRect(MathF.Round(from.X), MathF.Round(from.Y), MathF.Round(to.X), MathF.Round(to.Y));
    }
}
