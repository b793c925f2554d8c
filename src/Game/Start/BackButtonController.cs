namespace Brightwin;

/// <summary>
/// Turns the back key into a press of the red cross in reach. Without one it presses the button that changes nothing, and where
/// no window shows the one that leads out of the present scene.
/// </summary>
public sealed class BackButtonController : MonoSingletonSelfGenerating<BackButtonController>
{
    const float SecondsOfDoublePress = 0.4f;

    const string TournamentsScreen = "Menu_UIRoot_2D_GlobalTournaments", RedCross = "button_close", StaffLayer = "Staff";

    /// <summary>Buttons that lead out, by class. The first one that the scene holds is pressed.</summary>
    static readonly IReadOnlyList<Type> buttons =
        [typeof(QuitConfirmButton), typeof(ButtonBackToMenu), typeof(LeaguesUIHomeButton), typeof(AdventureModeMap), typeof(LoadSceneButton)];

    /// <summary>A transition that was announced holds the key until the next announcement.</summary>
    public bool locked { get; private set; }

    /// <summary>What lay in front as the key went down.</summary>
    SceneObject? pressedOver;

    /// <summary>It went down so soon after the last press that the player can't have read what it would close.</summary>
    bool isTooSoon;

    double answeredAt = double.NegativeInfinity;

    static bool backButtonPressed => KSGInput.GetKeyUp(Keys.Escape);

    /// <summary>What closes the foremost window, or else what the store shows.</summary>
    static SceneObject? InFront => WayToClose ?? (StoreViewUI.IsOpen ? StoreViewUI.Instance!.OnShow : null);

    static SceneObject? WayToClose => RedCrossInReach() ?? LastInReach(Find.All<BackKeyButton>().Where(mark => mark.Running).Select(mark => mark.Object));

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, nameof(OnTransitionToggle));
    }

    void OnTransitionToggle() => locked = !locked;

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(Keys.Escape)) (pressedOver, isTooSoon) = (InFront, World.Current.Seen - answeredAt < SecondsOfDoublePress);
        // a window that has come up since would go unread, and below one that has gone the key would lead out
        if (!backButtonPressed || Native.CoversGame || !ReferenceEquals(pressedOver, InFront) || (isTooSoon && pressedOver is not null)) return;

        answeredAt = World.Current.Seen;
        triggerTask();
    }

    /// <summary>What the back key does.</summary>
    public void triggerTask()
    {
        if (locked) return;
        // who is writing would lose his words with the window or the screen; what has come up over them closes first
        if (Pointer.Selected is { } field && field.Get<InputField>() is { text: not "" } && LastInReach([field]) is not null)
        {
            Pointer.Selected = null;
            return;
        }
        if (StaffWindow.Topmost is { } tool)
        {
            tool.Hide();
            return;
        }
        if (Find.All<DropDown>().FirstOrDefault(choice => choice.IsOpen) is { } choice)
        {
            choice.Close();
            return;
        }
        if (WayToClose is { } way)
        {
            Pointer.ClickByKey(way);
            return;
        }
        if (StoreViewUI.IsOpen)
        {
            StoreViewUI.GetInstance().CloseStore();
            return;
        }
        if (!IsFree) return;
        if (CameraManager.Instance is { CurrentActiveObject: { } screen } && screen.Name.Contains(TournamentsScreen))
        {
            screen.Get<CameraOperator>()?.TurnOff();
            return;
        }
        PressWayOut();
    }

    /// <summary>Nothing else asks for the player's attention.</summary>
    static bool IsFree =>
        (AbstractWindowsManager.Instance?.GetActiveWindowsCount() ?? 0) < 1
        && !IsSpinHeld
        && !WonSpinWaits
        && !TransitionUI.IsInSight;

    /// <summary>Auto-spin also waits for a player who may want to double his win, and who may as well leave.</summary>
    static bool IsSpinHeld => SlotsEngine.Instance is var engine && engine.GetOverlayCount() > (engine.HasOverlay(nameof(DoubleUpOffer)) ? 1 : 0);

    /// <summary>Bonus spins go with the player to other screens, where they hold nothing up.</summary>
    static bool WonSpinWaits => SlotMachine.Current?.NextToken() switch
    {
        null or SpinType.NONE or SpinType.NORMAL => false,
        SpinType.BONUS => GameLevelLoadLogic.InGame,
        _ => true,
    };

    /// <summary>The button with a red cross that a tap would reach now; the last one lies in front. That of the lobby asks whether to quit, which comes after all else.</summary>
    static SceneObject? RedCrossInReach() => LastInReach(Find.All<Sprite>()
        .Where(face => face is { sprite: RedCross, Running: true } && face.Object.Layer != StaffLayer)
        .Select(face => face.Object.GetAbove<Button>()?.Object)
        .OfType<SceneObject>()
        .Where(button => button.Get<QuitConfirmButton>() is null));

    static SceneObject? LastInReach(IEnumerable<SceneObject> buttons) =>
        buttons.LastOrDefault(button => button.Get<Button>() is not { interactable: false } && Taps.Reach(button));

    static void PressWayOut()
    {
        foreach (var type in buttons)
        {
            var button = World.Current.Objects().FirstOrDefault(o => o.Get(type) is not null);
            if (button is null) continue;
            // a wheel or another game of the machine's own covers the way out, and keeps it from the key as well
            var isOpen = GameLevelLoadLogic.InGame ? LastInReach([button]) is not null : button.Get<Button>() is not { interactable: false };
            if (isOpen) Pointer.ClickByKey(button);
            return;
        }
    }
}
