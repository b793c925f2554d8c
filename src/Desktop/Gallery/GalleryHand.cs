/*
 * Gives gallery exhibits simple methods for actions that need fixed arguments, several calls or a
 * lookup first. Most methods fetch a component from the object that this one sits on, and so work
 * only where that component is present. Several also rely on the object's children, as windows to
 * queue, points of a path or something to copy.
 */
namespace Brightwin.Desktop;

/// <summary>What the exhibits need done that no single method of theirs does.</summary>
public sealed class GalleryHand : Component
{
    const decimal Present = 2_500_000;

    public void Dim() => Get<SetChildColor>()!.MultiplyColor(new(0.2f, 0.2f, 0.2f));

    public void CentreOn(int child) => Get<UICenterOnTarget>()!.RecenterOnGameObject(Object.Children[child]);

    /// <summary>
    /// Copies the first child under the same parent, so each call adds one more; there must be a
    /// child to start from.
    /// </summary>
    public void AddChild() => Object.Children[0].Copy(Object);

    public void SwitchLayout(UISavedLayoutType layout) => Object.GetOrAdd<UISavedLayoutsManager>().SetLayout(layout);

    public void HopOnCue() => Get<AnimatorCallBack>()!.SetOnMiddle(0, () => Object.GetBelow<ParticleSystem>()!.Play());

    public void SlideTo(float value) => Get<SmoothUISlider>()!.SetSliderValue(value);

    public void CountTo(int amount) => Get<CountUpFormatLabel>()!.SetText(amount);

    public void LayOut() => Get<UIGridPlus>()!.Reposition();

    public void QueueAll()
    {
        foreach (var window in Object.Children) Get<WindowsManager>()!.AddToQueue(window);
    }

    /// <summary>In the gallery symbols earn rubies, whatever the game.</summary>
    public void SendRubies()
    {
        // Set before the object goes off and on, so that components that start anew on being
        // enabled find the multiplier of 1.
        Economy.rubyMults = [1];
        Object.SetActive(false);
        Object.SetActive(true);
    }

    public void Spawn()
    {
        var spawner = Get<Spawner>()!;
        // The first three children mark the path, in world positions. It is set before the spawner
        // is told to spawn.
        spawner.path = [.. Object.Children.Take(3).Select(point => point.Position)];
        spawner.spawnNow = true;
    }

    public void OfferPowerSpin(int left)
    {
        var button = Get<PowerSpinItemButton>()!;
        button.SetButtonTitle(left > 0 ? $"{left} POWER SPINS" : "POWER SPIN");
        button.Setup(left, 3.99f);
    }

    public void GainCoins() => Get<UGUIGenericCoinsGainedAnim>()!.Play(0, Present, 1.5f);

    public void MakeNiceWidgets()
    {
        // Builds only into an empty object, so repeated calls don't pile up buttons.
        if (Object.Children.Count == 0) NiceWidgetGenerator.GenerateNiceButton(Object, "THEMED");
    }

    public void MakeNiceWindow()
    {
        if (Object.Children.Count == 0) NiceWidgetGenerator.GenerateNiceWindow(Object);
    }

    public void ScatterParticles()
    {
        // Seven particles in a row, from -78 to 78 in steps of 26, placed in the object's own
        // space and then converted to world space.
        for (var i = -3; i <= 3; i++) Get<FlyingParticles>()!.AddParticle(Object.ToWorld(new(i * 26, -40, 0)));
    }

    public void FlyCoins()
    {
        CoinsEffects.Instance.ShowBank();
        // the gallery pays nothing: the bank counts from 0 to what the player has
        CoinsEffects.Instance.StatView.ForceValue(0);
        CoinsEffects.Instance.PlayEffect(Object, null, hideBank: true);
    }
}
