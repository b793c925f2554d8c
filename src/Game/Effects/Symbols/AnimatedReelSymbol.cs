using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>
/// Turns the symbol of a cell into another one before the player's eyes: with a flip, an explosion or a door. Only the
/// picture changes. A cell that is hidden meanwhile shows the new symbol at once.
/// </summary>
public sealed class AnimatedReelSymbol : Component
{
    public enum AnimatedSwapStyle { AnimatedFlipX, AnimatedFlipY }

    const float Thin = 0.01f, SecondsToShrink = 0.2f, SecondsToGrow = 0.35f;
    const float SecondsToShake = 0.5f, SecondsOfExplosion = 1, ShakeStrength = 9;

    static readonly DoorTimes calmDoor = new(1, 0.01f, 0.5f, 0.8f), hastyDoor = new(3, 0.003f, 0.15f, 0.27f);

    public ReelSymbol reelSymbol;

    /// <summary>The effects of all machines that name none of their own.</summary>
    public Template explosion, door;

    SceneObject? explosionParticle, doorOpenEffect;
    Vector3 originalScale;

    /// <summary>The symbol that is on its way, until it shows.</summary>
    string? swapSymbolTo;

    readonly record struct DoorTimes(float Speed, float ToBlank, float ToSymbol, float ToEnd);

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static ReelsManager Reels => ReelsManager.Instance!;

    bool IsTopSymbol => reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX;

    /// <summary>For the symbol of a win box, that of the strip under it.</summary>
    AnimatedReelSymbol? BackReelSymbol => IsTopSymbol ? Reels.GetSymbolObject(reelSymbol.reelPosX, reelSymbol.reelPosY).Get<AnimatedReelSymbol>() : null;

    protected override void OnCreate() => originalScale = Object.LocalScale;

    protected override void OnDisable()
    {
        EndAnimations();
        ShowPending();
    }

    /// <summary>Flips to a symbol.</summary>
    /// <param name="skipAnimate">Flips even when the player has stopped the reels early.</param>
    public void Play(string symbol, AnimatedSwapStyle style, bool skipAnimate)
    {
        BackReelSymbol?.Play(symbol, AnimatedSwapStyle.AnimatedFlipX, skipAnimate);
        var hurried = !skipAnimate && Reels.spinCancelled && !Reels.currentmachineReelsHandler.FlipsAfterEarlyStop;
        Begin(symbol, hurried ? null : Flip(style));
    }

    public void PlayExplosion(string symbol) => Begin(symbol, Explode());

    public void PlayOpenDoor(string symbol)
    {
        BackReelSymbol?.PlayOpenDoor(symbol);
        Begin(symbol, OpenDoor(Reels.spinCancelled ? hastyDoor : calmDoor));
    }

    /// <summary>The cell gets the symbol of another spin: what was on its way is called off.</summary>
    public void Forget() => swapSymbolTo = null;

    void Begin(string symbol, IEnumerator? animation)
    {
        if (Running) EndAnimations();
        swapSymbolTo = symbol;
        if (Running && animation is not null) StartRoutine(animation);
        else ShowPending();
    }

    void EndAnimations()
    {
        StopAllRoutines();
        this.CompleteTweens();
        Object.StopTweens();
        Object.LocalScale = originalScale;
        explosionParticle?.SetActive(false);
        doorOpenEffect?.SetActive(false);
    }

    void ShowPending()
    {
        if (swapSymbolTo is not { } symbol || ReelsManager.Instance is not { } reels) return;
        swapSymbolTo = null;
        reelSymbol.SetSprite(symbol, true, true);
        if (IsTopSymbol) reels.reelFX?.Stop<ReelFXTypeColorOscilate>(reelSymbol.reelPosX);
    }

    IEnumerator Flip(AnimatedSwapStyle style)
    {
        yield return null;
        var thin = style == AnimatedSwapStyle.AnimatedFlipX ? new Vector3(Thin, 1, 1) : new Vector3(1, Thin, 1);
        yield return Object.ScaleTo(originalScale * thin, SecondsToShrink).Ease(Ease.QuadIn);
        ShowPending();
        yield return Object.ScaleTo(originalScale, SecondsToGrow).Ease(Ease.BounceIn);
        if (!IsTopSymbol) Reels.currentmachineReelsHandler.OnSymbolFlipped(reelSymbol.reelPosX, reelSymbol.reelPosY);
    }

    IEnumerator Explode()
    {
        reelSymbol.sprite.Object.ShakePosition(new(ShakeStrength, ShakeStrength, 0), SecondsToShake, vibrato: 30, fadeOut: false).For(this);
        yield return Wait.Seconds(SecondsToShake);
        Show(ref explosionParticle, Level.DynamiteReelsEffect ?? explosion);
        ShowPending();
        yield return Wait.Seconds(SecondsOfExplosion);
        explosionParticle!.SetActive(false);
    }

    IEnumerator OpenDoor(DoorTimes times)
    {
        Show(ref doorOpenEffect, Level.AnimatedReelSymbol ?? door);
        doorOpenEffect!.GetBelow<Animator>()!.speed = times.Speed;
        yield return Wait.Seconds(times.ToBlank);
        if (swapSymbolTo is not null) reelSymbol.sprite.sprite = "";
        yield return Wait.Seconds(times.ToSymbol);
        ShowPending();
        yield return Wait.Seconds(times.ToEnd);
        doorOpenEffect.SetActive(false);
    }

    void Show(ref SceneObject? effect, Template template)
    {
        effect ??= template.Copy(Object);
        effect.LocalScale = template.Original.LocalScale * Level.symbolScale;
        effect.SetActive(true);
    }
}
