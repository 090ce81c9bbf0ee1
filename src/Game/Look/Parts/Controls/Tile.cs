using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>A theme to choose: its picture, name and progress, or the price of an unlit one.</summary>
public sealed class Tile : Component
{
    public const float Width = 185, Height = 181;

    readonly Figure figure;
    readonly Image picture;
    readonly Node mark, progress, price;
    readonly Bar bar;
    readonly Label count, cost;
    readonly SlabSkin skin;
    bool isCurrent;

    internal Tile(Node node, Figure figure, string text)
    {
        this.figure = figure;
        Button = node.Add(new Button());
        skin = node.Add(new SlabSkin(Tone.Paper, 24, 6));
        picture = node.AddPicture("Picture", Width / 2, 56, new Scene(figure, Width - 16, 96));
        node.AddText("Text", 10, 106, Width - 20, 32, new(text, 21));
        progress = node.AddArea("Progress", 16, 140, Width - 32, 26);
        bar = progress.AddBar("Bar", 0, 7, 76, 12, onPaper: true);
        count = progress.AddText("Count", 80, 0, 73, 26, new("", 16, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.End });
        cost = node.AddPrice("Price", Width / 2, 152.5f, IconKind.Coin, "");
        price = node.Find("Price")!;
        mark = node.AddPicture("Mark", Width - 18, 18, new DoneMark()).Node;
        (mark.Active, price.Active) = (false, false);
    }

    public Button Button { get; }

    /// <summary>Lit from behind: where the player goes on.</summary>
    public bool IsCurrent
    {
        get => isCurrent;
        set
        {
            if (isCurrent == value)
                return;
            isCurrent = value;
            if (!Node.IsRunning)
                Light = value ? 1 : 0;
            else
                this.Change(Light, value ? 1 : 0, .24f, light => Light = light, Ease.InOutSine);
        }
    }

    /// <summary>Strength of the light around it.</summary>
    internal float Light { get; private set { field = value; Node.Changed(); } }

    /// <param name="done">Share of its levels; 1 marks it as done.</param>
    public void ShowProgress(float done, string text)
    {
        Unlock(true);
        mark.Active = done >= 1;
        (bar.Hue, count.Value) = (done >= 1 ? BarFill.Mint : BarFill.Gold, text);
        Run.Tweens.Kill(bar);
        if (Node.IsRunning)
            bar.ShareTo(done, .4f, Ease.OutCubic);
        else
            bar.Share = done;
    }

    /// <summary>It is locked, and this opens it.</summary>
    public void ShowPrice(int amount)
    {
        Unlock(false);
        mark.Active = false;
        cost.Value = $"{amount}";
    }

    void Unlock(bool open)
    {
        (progress.Active, price.Active) = (open, !open);
        skin.Tone = open ? Tone.Paper : Tone.Dusk;
        picture.Picture = new Scene(figure, Width - 16, 96) { Lit = open };
    }

    protected override void OnEnable()
    {
        if (Node.Parent!.Get<TileLight>() is null)
            Node.Parent.Add(new TileLight());
    }
}

/// <summary>The light around current tiles. It lies under all tiles, so the node that holds them draws it.</summary>
sealed class TileLight : Graphic
{
    static readonly Aura Light = new(Tile.Width, Tile.Height, 24);
    static readonly Vector2 Middle = new(.5f);

    public override void Draw(Painter painter)
    {
        foreach (var node in Node.Children)
        {
            if (!node.Active || node.Get<Tile>() is not { Light: > 0 } tile)
                continue;
            var place = Node.FromCanvas(node.ToCanvas((Middle - node.Pivot) * node.Size)) - (Middle - Node.Pivot) * Node.Size;
            painter.Draw(Light, place.X, -place.Y, Opacity * tile.Light);
        }
    }
}

/// <summary>A check on a mint disc: done.</summary>
public sealed record DoneMark() : Surface(30, 30)
{
    public override float Spill => 4;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Draw(new BadgePlate(Width, Height, Tone.Mint) { OnPaper = true });
        canvas.Draw(new Glyph(GlyphKind.Check, Width * .8f, SKColors.White));
    }
}

public static partial class Parts
{
    /// <summary>185 x 181; 203.5 from one to the next, rows 197 apart.</summary>
    public static Tile AddTile(this Node parent, string name, float x, float y, Figure figure, string text)
    {
        var node = parent.AddArea(name, x, y, Tile.Width, Tile.Height);
        return node.Add(new Tile(node, figure, text));
    }
}
