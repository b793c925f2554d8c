namespace Brightwin.Machines;

/// <summary>Turns winning wilds that stand on one another into one tall wild.</summary>
public sealed class TwoThreeColumnExpansionEffectHandler() : CoveringEffectHandler<TwoThreeColumnExpansion>("TwoThreeColumnExpansionEffect (ReelFX)")
{
    public enum ExpansionType { TWO, THREE }

    /// <summary>Shows the longest such stack of each reel. False when no reel has one.</summary>
    public bool CheckExpension()
    {
        var shown = false;
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++)
        {
            var (row, length) = LongestStack(reel);
            if (length < 2) continue;
            Show(reel, row, length == 2 ? ExpansionType.TWO : ExpansionType.THREE);
            shown = true;
        }
        return shown;
    }

    public void Show(int reel, int row, ExpansionType eType)
    {
        Effect(reel).twoThreeFullColumnGrowEffect.SetUp(row, eType == ExpansionType.THREE ? 3 : 2);
        Play(reel);
        PlayExpandingSound();
    }

    static (int Row, int Length) LongestStack(int reel)
    {
        var longest = (Row: 0, Length: 0);
        var run = 0;
        var machine = SlotMachine.Current;
        for (var row = 0; row < machine.numberOfRows; row++)
        {
            run = machine.slotWinningSymbols[reel, row] && machine.GetSymbol(reel, row) == SlotMachine.SYMBOL_WILD ? run + 1 : 0;
            if (run > longest.Length) longest = (row - run + 1, run);
        }
        return longest;
    }
}

public sealed class TwoThreeColumnExpansion : ReelFXType
{
    public TwoThreeFullColumnGrowEffect twoThreeFullColumnGrowEffect;
}

/// <summary>A tall wild over some of the rows of its reel.</summary>
public sealed class TwoThreeFullColumnGrowEffect : WildGrowEffect
{
    /// <summary>Shows the machine's filmed wild of that height, where it has one, in place of the card.</summary>
    public Texture spriteRenderer;

    /// <summary>Lights along both edges while it grows.</summary>
    public SceneObject topEffectTransform, bottomEffectTransform;

    int firstRow, rows;
    SymbolFXRenderToTexture? film;

    protected override (float Middle, float Height) Span =>
        ((BoardSpace.RowMiddle(firstRow) + BoardSpace.RowMiddle(firstRow + rows - 1)) / 2, rows * BoardSpace.Cell.Y);

    public void SetUp(int row, int cells) => (firstRow, rows) = (row, cells);

    protected override void OnEnable()
    {
        if (SymbolFXRenderManager.Instance is { } films && films.HasSymbolFX("wi_" + rows)) films.AddRenderCount(film = films.GetSymbolFXRenderToTexture("wi_" + rows)!);
        card.Object.SetActive(film is null);
        spriteRenderer.Enabled = film is not null;
        base.OnEnable();
    }

    // the staff can have it filmed anew
    protected override void OnLateUpdate() => spriteRenderer.mainTexture = film?.renderTexture;

    protected override void OnDisable()
    {
        base.OnDisable();
        if (film is null) return;
        SymbolFXRenderManager.Instance?.RemoveRenderCount(film);
        film = null;
    }

    protected override void ShowGrown(float part)
    {
        base.ShowGrown(part);
        var seen = targetPanel.clip;
        spriteRenderer.Size = new(seen.Z, seen.W);
        spriteRenderer.Object.LocalPosition = new(0, seen.Y, 0);
        topEffectTransform.LocalPosition = new(0, seen.Y + seen.W / 2, 0);
        bottomEffectTransform.LocalPosition = new(0, seen.Y - seen.W / 2, 0);
        topEffectTransform.SetActive(part < 1);
        bottomEffectTransform.SetActive(part < 1);
    }
}
