using System.Numerics;

namespace Brightwin;

/// <summary>
/// Says where a sign may stand that tells of a win or a feature: over the machine's title, if that is there and no other
/// sign is, or else on the lower beam of the frame, between the lowest cells and the amount in the win field. There it hides
/// none of the symbols that it is about; a board that has grown into the title's place has it above itself. Its object lies
/// in a ReelsRoom, with the sign around its middle.
/// </summary>
public sealed class SignPlace : Component
{
    const float TitleY = 366, BeamY = -398, BeamHeight = 96;

    /// <summary>Air around a symbol, over which a sign may reach.</summary>
    const float CellMargin = 12;

    static readonly PerGame<List<SignPlace>> all = new(() => []);

    /// <summary>Height of the sign; on the beam a higher one shrinks.</summary>
    public float height = BeamHeight;

    /// <summary>For a sign that stays over the title for several spins: it keeps the place that its file gives it, and others give way.</summary>
    public bool stays;

    bool isOverTitle, isSeen;

    /// <summary>A sign stands where a win field shows what was added to it.</summary>
    public static bool IsBeamTaken => all.Value.Exists(static sign => sign is { isSeen: true, isOverTitle: false });

    bool MayHideTitle => StripLogo.HasRoom && Find.One<StripLogo>() is not null && !all.Value.Exists(other => other != this && other.isOverTitle && other.isSeen);

    protected override void OnEnable()
    {
        all.Value.Add(this);
        Place();
    }

    protected override void OnDisable()
    {
        all.Value.Remove(this);
        if (isSeen) ShowInSight(false);
    }

    // some signs are there all the time, and fade in when they have something to say
    protected override void OnUpdate()
    {
        if (Object.IsInSight() != isSeen) ShowInSight(!isSeen);
        else if (isSeen && !stays) Stand();
    }

    void ShowInSight(bool seen)
    {
        isSeen = seen;
        if (seen) Place();
        if (isOverTitle && !stays) Find.One<StripLogo>()?.Cover(bySign: seen);
        if (seen && stays) all.Value.Find(static other => other is { isOverTitle: true, isSeen: true, stays: false })?.GiveWay();
    }

    /// <summary>The upper edge of the highest symbols in sight.</summary>
    float BoardTop => EdgesOfReels(0.5f).DefaultIfEmpty(0).Max();

    /// <summary>The lower edge of the lowest ones.</summary>
    float BoardBottom => EdgesOfReels(-0.5f).DefaultIfEmpty(BeamY).Min();

    /// <param name="part">Of a reel's height, from its middle.</param>
    IEnumerable<float> EdgesOfReels(float part)
    {
        if (SymbolPositionManager.Instance is not { IsReady: true } positions) return [];
        return ReelsManager.Instance!.reels.Select(reel =>
        {
            var edge = reel.Object.ToWorld(new(0, reel.shownMiddle + reel.shownHeight * part, 0));
            return Object.Parent!.ToLocal(SymbolPositionManager.CalculateWorldToScreenSpace(positions.reelsCamera, positions.gameCamera!, edge)).Y;
        });
    }

    /// <summary>A sign that stays has come up over the title.</summary>
    void GiveWay()
    {
        Place();
        Find.One<StripLogo>()?.Cover(bySign: false);
    }

    void Place()
    {
        isOverTitle = stays || MayHideTitle;
        if (stays) return;
        Object.LocalScale = isOverTitle ? Vector3.One : new(Math.Min(1, BeamHeight / height));
        Stand();
    }

    // the board takes another height with the window; one that ends high leaves room over the win field
    void Stand() =>
        Object.LocalPosition = new(0, isOverTitle ? Math.Max(TitleY, BoardTop - CellMargin + height / 2) : PlaceOnBeam, 0);

    /// <summary>Right below the board if that leaves the win field's caption free; else the sign hides it whole. The field keeps to the window's edge, and the board doesn't.</summary>
    float PlaceOnBeam
    {
        get
        {
            var belowBoard = BoardBottom - BeamHeight / 2;
            if (WinValueDisplay.Instance?.mainWinLabel.winDecriptionLabel is not { } caption) return Math.Max(BeamY, belowBoard);
            return belowBoard >= DownTo(caption.Area.Top) ? belowBoard : DownTo(caption.Area.Bottom);

            float DownTo(float edge) => Object.Parent!.ToLocal(caption.Object.ToWorld(new(0, edge, 0))).Y + BeamHeight / 2;
        }
    }
}
