/*
 * Builds a column for each reel once the reels are initialized, and animates their colour during
 * free spins. OnReelsInitialized copies the template, dresses each copy, adds a disabled tween and
 * lets ReelColumns place the row. A frame later it reads the resting colour and sets
 * hasInitialized, without which both free-spin handlers do nothing. The start handler plays the
 * tweens from that colour to the machine's; the end handler stops them and puts it back.
 */
using System.Collections;

namespace Brightwin;

/// <summary>A background behind each reel, in the machine's colour; during free spins it glows.</summary>
public class ReelColumnsBG : Component
{
    /// <summary>For machines that name none.</summary>
    public Template? standardColumn;

    readonly List<TweenColor> tweeners = [];
    readonly List<Widget> colorTarget = [];
    /// <summary>
    /// Read from the last widget in colorTarget, then given back to all of them when free spins
    /// end.
    /// </summary>
    Color originalColor;
    TweenColor orgTweener;

    /// <summary>Whether the colour of the columns is known.</summary>
    public bool hasInitialized { get; private set; }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnReelsInitialized, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);
        // A tween already on this object is the pattern for the columns' glows; otherwise a
        // disabled one is made for that.
        if (Get<TweenColor>() is { } own)
        {
            orgTweener = own;
            return;
        }
        orgTweener = Object.Add<TweenColor>();
        orgTweener.Enabled = false;
        (orgTweener.style, orgTweener.duration) = (TweenStyle.PingPong, 0.5f);
    }

    IEnumerator OnReelsInitialized()
    {
        colorTarget.Clear();
        if ((LevelManager.CurrentLevel.reelColumnBGPrefab ?? standardColumn) is not { } template)
        {
            Enabled = false;
            yield break;
        }

        for (var i = 0; i < SlotMachine.Current.numberOfReels; i++)
        {
            var column = template.Copy(Object);
            column.Name = template.Name + i;
            Dress(column, LevelManager.CurrentLevel);
            tweeners.Add(AddGlow(column));
            colorTarget.AddRange(column.GetAllBelow<Widget>(withInactive: true));
        }
        ReelColumns.LayOut(Get<UIGrid>()!);

        yield return null;
        if (colorTarget.Count > 0) originalColor = colorTarget[^1].color;
        hasInitialized = true;
    }

    static void Dress(SceneObject column, LevelDefinition level)
    {
        // Such a column sizes its own sprites in OnStart, so scaling it here would stretch them.
        if (column.Get<ReelColumCrispEdge>() is not null) return;
        // Needed before LayOut, which takes this as full height: a reel 420 high beside a tallest
        // of 630 gets two thirds.
        column.LocalScale = new(level.reelColumnBGWidth, level.reelColumnBGHeight, 1);
        if (column.Get<Texture>() is { } texture && level.reelColumnTexture != "") texture.picture = level.reelColumnTexture;
        if (column.Get<Widget>() is { } widget) widget.color = level.reelColumn;
    }

    TweenColor AddGlow(SceneObject column)
    {
        var glow = column.Add<TweenColor>();
        glow.Enabled = false;
        (glow.method, glow.style, glow.curve, glow.duration) = (orgTweener.method, orgTweener.style, orgTweener.curve, orgTweener.duration);
        return glow;
    }

    void OnFreeSpinsStart()
    {
        if (!hasInitialized) return;
        foreach (var glow in tweeners)
        {
            (glow.from, glow.to) = (originalColor, LevelManager.CurrentLevel.machineLevelColor);
            glow.Play(true);
        }
    }

    void OnFreeSpinsEnd()
    {
        if (!hasInitialized) return;
        foreach (var glow in tweeners)
        {
            glow.Enabled = false;
            glow.Reset();
        }
        foreach (var widget in colorTarget) widget.color = originalColor;
    }
}
