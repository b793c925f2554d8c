/*
 * Shows the locks of a StickyScattersSlotMachine on one reel, with one StickyScattersLockEffect
 * for each row. Play and Stop both call Refresh, which reads locks and featureThisSpin from the
 * machine and hands each picture its count. A picture compares that count with its last one to
 * choose between showing its bar, dropping a segment and shrinking away.
 */
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The lock pictures of one reel: bars on the middle reels, and the glow of a pair on the outer ones.</summary>
public sealed class ReelFXTypeStickyScatters : ReelFXType
{
    public Template<StickyScattersLockEffect> stickyScattersLockPrefab;

    StickyScattersLockEffect[] symbolInColumn = [];

    static StickyScattersSlotMachine Machine => (StickyScattersSlotMachine)SlotMachine.Current;

    protected override void OnCreate()
    {
        symbolInColumn = [.. Enumerable.Range(0, Machine.numberOfRows).Select(_ => stickyScattersLockPrefab.Copy(Object))];
        Object.SetLayer(Object.Layer);
    }

    public override void Play()
    {
        // Drops a TurnOff left over from a recent Stop, which would end the new display.
        CancelCalls();
        base.Play();
        UpdateLogic();
        Refresh();
    }

    /// <summary>Stays until its last bar has gone.</summary>
    public override void Stop()
    {
        if (!isPlaying) return;

        // Cleared here because base.Stop comes only after the delay; a second Stop in between
        // returns at once.
        isPlaying = false;
        Refresh();
        CallLater(nameof(TurnOff), StickyScattersLockEffect.SecondsToChange);
    }

    public void EndGlow()
    {
        foreach (var picture in symbolInColumn) picture.glowRoot.SetActive(false);
    }

    void TurnOff() => base.Stop();

    void Refresh()
    {
        foreach (var (row, picture) in symbolInColumn.Index())
        {
            picture.SetFilled(Machine.locks[reelNumber, row]);
            // Glows only without a lock, since a bar that appears brings its own glow.
            if (Machine.featureThisSpin[reelNumber, row] && Machine.locks[reelNumber, row] == 0) picture.ShowGlow();
        }
    }

    protected override void UpdateLogic()
    {
        foreach (var (row, picture) in symbolInColumn.Index()) picture.Object.Position = BoardSpace.Over(reelNumber, row, picture.Object);
    }
}

/// <summary>Shows on a cell for how many more spins it is locked.</summary>
public sealed class StickyScattersLockEffect : Component
{
    public const float SecondsToChange = 0.5f;

    public SceneObject[] fillSprites = [];
    public SceneObject fillRoot;

    /// <summary>Flares up whenever it is shown.</summary>
    public SceneObject glowRoot;
    public ParticleSystem particlesOnFillOff;
    public TweenScale scaleOutTween;

    int currentFillLevel;

    public void ShowGlow()
    {
        // Switching it off first makes the glow start afresh when it is already on.
        glowRoot.SetActive(false);
        glowRoot.SetActive(true);
    }

    public void SetFilled(int count)
    {
        var previousFillLevel = currentFillLevel;
        if (count == previousFillLevel) return;

        currentFillLevel = count;
        foreach (var (index, segment) in fillSprites.Index()) segment.SetActive(index < count);
        if (count > previousFillLevel)
        {
            // The bar waits half a second, but comes at once when the spin was cut short.
            CallLater(nameof(ShowBar), ReelsManager.Instance is { spinCancelled: true } ? 0 : SecondsToChange);
            return;
        }

        // The burst sits on the last segment that was lit before: going from 3 to 2 it is at index
        // 2. The level must therefore stay within the number of fillSprites.
        particlesOnFillOff.Object.Position = fillSprites[previousFillLevel - 1].Position;
        particlesOnFillOff.Play();
        if (count == 0) scaleOutTween.Replay();
    }

    void ShowBar()
    {
        // Undoes an earlier shrinking, which would otherwise run on or leave the bar small.
        scaleOutTween.Enabled = false;
        fillRoot.LocalScale = Vector3.One;
        fillRoot.SetActive(true);
        ShowGlow();
    }

    protected override void OnDisable()
    {
        // Keeps a delayed ShowBar from switching on a picture that is already disabled.
        CancelCalls();
        fillRoot.SetActive(false);
        glowRoot.SetActive(false);
        particlesOnFillOff.Clear();
    }
}
