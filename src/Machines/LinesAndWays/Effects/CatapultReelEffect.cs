using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The cover of one reel: a locked gate behind foliage, which rolls up when the reel opens.</summary>
public sealed class CatapultReelEffect : Component
{
    const float SecondsToUnlock = 0.5f, SecondsAfterUnlock = 0.1f, LeastHeight = 0.01f;

    /// <summary>Holds the cover; its clip shrinks towards the upper edge.</summary>
    public Panel targetPanel;

    public Ease easeType = Ease.Linear;
    public float duration = 1;

    public SceneObject lockedUI, unlockUI, lockSprite, foliageParent;

    /// <summary>Turn the leaves of the foliage, each of which is the picture below its tween.</summary>
    public TweenRotation[] leafParentArray = [];

    /// <summary>The picture of the wild on the gate.</summary>
    public SceneObject wi;

    /// <summary>The way of the opened lock; the reveal waits for it.</summary>
    public TweenPosition unlockTweenPos;

    /// <summary>The bonus symbols that it takes to open the fourth reel, and the fifth.</summary>
    public CatapultMarkGroup markGroup3, markGroup6;

    public TweenAlpha markGroupPanelAlpha;
    public ParticleSystem[] particles = [];

    /// <summary>Takes sparks up along the cover's foot as it rolls up.</summary>
    public TweenPosition bottomParticleTween;

    public Waveform? unlockSound;

    /// <summary>The reveal has begun since the cover was last shown full.</summary>
    public bool isRevealed { get; private set; }

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        if (level.isCustomCatapult) (Object.LocalScale, Object.LocalPosition) = (new(level.catapultSymbolScale), level.catapultPanelPosition);
        foreach (var leaf in leafParentArray) Shape(leaf, level);
        ShowFullSymbol();
    }

    static void Shape(TweenRotation leaf, LevelDefinition level)
    {
        leaf.Object.GetBelow<Sprite>()!.Size = new Vector2(level.catapultLeafTransform.X, level.catapultLeafTransform.Y);
        if (!level.isCustomCatapultRotate) return;
        (leaf.from, leaf.to) = (level.catapultLeafRotationFrom, level.catapultLeafRotationTo);
        leaf.value = leaf.from;
    }

    public void SetUp(bool isLastReel)
    {
        markGroup3.Object.SetActive(!isLastReel);
        markGroup6.Object.SetActive(isLastReel);
        if (isLastReel && LevelManager.CurrentLevel.mirrorsLastCover) wi.LocalScale = new(-1, 1, 1);
    }

    /// <summary>Covers the reel at once; a reveal on its way is called off.</summary>
    public void ShowFullSymbol()
    {
        StopAllRoutines();
        isRevealed = false;
        targetPanel.Object.SetActive(true);
        OnUpdateAnimate(0);
    }

    /// <param name="collects">Says what would open the reel. Foliage hides it all the same, once it has closed.</param>
    public void ShowLock(bool collects)
    {
        markGroupPanelAlpha.Enabled = false;
        markGroupPanelAlpha.value = collects ? 1 : 0;
        lockedUI.SetActive(true);
        lockSprite.SetActive(true);
        unlockUI.SetActive(false);
    }

    /// <summary>For a reel that is always open: its gate says nothing of what would open it.</summary>
    public void HideLock()
    {
        lockedUI.SetActive(false);
        unlockUI.SetActive(false);
        markGroupPanelAlpha.Object.SetActive(false);
    }

    public void SetCheckMarks(int marks)
    {
        markGroup3.SetState(marks);
        markGroup6.SetState(marks);
    }

    /// <summary>For a gate that stays closed to the end of the round.</summary>
    public void HideMarks()
    {
        if (!isRevealed) markGroupPanelAlpha.Replay();
    }

    /// <param name="forward">Brushes the foliage aside; backward lets it hide the gate.</param>
    public void PlayBrushFoliage(bool forward)
    {
        foreach (var tween in foliageParent.GetAllBelow<WidgetTween>(withInactive: true)) tween.Play(forward);
    }

    public void AnimatedReveal()
    {
        if (isRevealed) return;
        isRevealed = true;
        StartRoutine(UnlockReveal());
    }

    /// <summary>What the reel has brought must be seen: a cover that is still on its way up is gone at once.</summary>
    public void FinishReveal()
    {
        if (!isRevealed) return;
        StopAllRoutines();
        targetPanel.Object.SetActive(false);
    }

    IEnumerator UnlockReveal()
    {
        yield return Wait.Seconds(SecondsToUnlock);

        lockSprite.SetActive(false);
        unlockUI.SetActive(true);
        unlockTweenPos.Replay();
        markGroupPanelAlpha.Replay();
        var secondsToOpen = unlockTweenPos.delay + unlockTweenPos.duration + SecondsAfterUnlock;
        foreach (var burst in particles) burst.Play();
        bottomParticleTween.delay = secondsToOpen;
        bottomParticleTween.Replay();
        if (lockedUI.Active) SlotsSoundManager.PlaySFX(unlockSound);
        yield return Wait.Seconds(secondsToOpen);

        unlockUI.SetActive(false);
        for (var passed = 0f; passed < duration; passed += Time.Delta)
        {
            OnUpdateAnimate(easeType.At(passed / duration));
            yield return null;
        }

        targetPanel.Object.SetActive(false);
    }

    void OnUpdateAnimate(float progress)
    {
        var (width, fullHeight) = (BoardSpace.Cell.X, BoardSpace.Window.Y);
        var height = float.Lerp(fullHeight, LeastHeight, progress);
        targetPanel.clip = new(0, (fullHeight - height) / 2, width, height);
    }
}

/// <summary>Counts the bonus symbols that open one reel. They come three at a time.</summary>
public sealed class CatapultMarkGroup : Component
{
    const int SymbolsPerMark = 3;

    public int needed = SymbolsPerMark;
    public Label count;

    public void SetState(int marks)
    {
        var text = $"{Math.Min(SymbolsPerMark * marks, needed)} / {needed}";
        if (count.text == text) return;
        count.text = text;
        Get<TweenScale>()?.Replay();
    }
}
