using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>Keeps a screen as busy as players ever see it: the reels turn, lobby and map scroll, the gallery shows its crowd.</summary>
/// <param name="window">Is shown again and again instead.</param>
sealed class BusyScreen(ListedWindow? window = null)
{
    const int Level = 30;
    const decimal Credits = 1_000_000_000_000;
    const int FullLobby = 102;
    const int FramesOneWay = 600, MapSpeed = 3000;

    readonly Answers answers = new();
    Component? shown;
    int frame;

    /// <summary>Whether the present frame counts: a machine is busy while its reels turn.</summary>
    public bool IsBusy => window is not null ? shown is { Running: true } : ReelsManager.Instance is not { } reels || reels.GetReelsSpinning() > 0;

    /// <summary>Makes the screen busy, and keeps it so when called before each frame.</summary>
    public void Keep()
    {
        if (window is null) Play();
        else if (!IsBusy) shown = window.Show();
    }

    void Play()
    {
        if (frame == 0) answers.LearnScreen();
        if (frame++ == 0 && Find.One<Gallery>() is { } gallery) gallery.Show("Crowd");
        else if (ButtonAutoSpin.Instance is { } spin) Spin(spin);
        else if (MachineButtonSliderController.Instance is { } strip) Scroll(strip);
        else if (Find.One<MapController>() is { } map) map.mapGroup.Momentum = new(frame / FramesOneWay % 2 == 0 ? -MapSpeed : MapSpeed, 0, 0);
    }

    void Spin(ButtonAutoSpin spin)
    {
        if (frame % 30 == 0 && !IsBusy) answers.Give();
        if (spin.autoSpinActive || !SlotsEngine.Instance.IsIdle || ReelsManager.Instance is not { IsInitialized: true }) return;

        // no window of a new level or an empty purse comes between
        (App.Player.level, App.Player.credits) = (Level, Credits);
        Economy.setLevel(Level);
        spin.StartAutoSpin();
    }

    /// <summary>Drags the machines to and fro.</summary>
    void Scroll(MachineButtonSliderController strip)
    {
        if (MachineStateManager_03.Instance is { } lobby && strip.gridObject.Object.Children.Count == lobby.MachineButtons.Count) Fill(lobby, strip);
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        if (!Pointer.IsHeld) Taps.Press(middle);
        World.Current.Input.Add(new(InputKind.PointerMoved, middle + new Vector2(MathF.Sin(frame * 0.05f) * Screen.Width / 3, 0)));
    }

    /// <summary>Shows machines again until there are as many as the whole catalogue has.</summary>
    static void Fill(MachineStateManager_03 lobby, MachineButtonSliderController strip)
    {
        var machines = lobby.MachineButtons.ToArray();
        for (var place = machines.Length; place < FullLobby; place++)
        {
            var (name, button) = machines[place % machines.Length];
            var copy = lobby.machineDisplayPrefab.Copy(strip.gridObject.Object);
            copy.MachineName = name;
            copy.updateButtonDisplay(button.currentState);
        }
        strip.gridObject.Reposition();
    }
}
