namespace Brightwin;

/// <summary>Calls a method of another object whenever its own is shown.</summary>
public sealed class OnEnableSendMessage : Component
{
    public SceneObject go;
    public string function = "";

    protected override void OnEnable() => go.Send(function);
}

/// <summary>Calls a method of another object whenever its own is hidden.</summary>
public sealed class OnDisableSendMessage : Component
{
    public SceneObject go;
    public string function = "";

    protected override void OnDisable()
    {
        Log.Info("MESSAGE SENT");
        if (go != null) go.Send(function);
    }
}

/// <summary>Lets other objects begin anew whenever its own is shown, as if they had just been shown too.</summary>
public sealed class SendOnEnable : Component
{
    public SceneObject[] sendOnEnableTo = [];

    protected override void OnEnable()
    {
        foreach (var other in sendOnEnableTo) other.Send(nameof(OnEnable));
    }
}

/// <summary>Tells the bus whenever its object is hidden and, if wanted, shown.</summary>
public sealed class OnDisableSendNotification : Component
{
    public string notification = "";
    public bool doOnEnable;

    protected override void OnEnable()
    {
        if (doOnEnable) NotificationCenter.Post(notification, this);
    }

    protected override void OnDisable() => NotificationCenter.Post(notification, this);
}

/// <summary>Tells the bus of a tap.</summary>
public sealed class OnClickDispatchNotification : Component
{
    public string notificationName = "";

    void OnClick() => NotificationCenter.Post(notificationName, this);
}

/// <summary>Plays one of some sounds a while after its object has appeared, and no longer than that is in sight.</summary>
public sealed class PlaySoundOnActivate : Component
{
    public List<Waveform> sound = [];
    public float delay;
    public bool dontPlayOnFirstEnable;

    bool firstEnable = true;
    Voice? playing;

    protected override void OnEnable()
    {
        if (!(dontPlayOnFirstEnable && firstEnable)) CallLater(nameof(Activated), delay);
        firstEnable = false;
    }

    protected override void OnDisable()
    {
        CancelCalls();
        SlotsSoundManager.StopSFXObject(playing);
    }

    void Activated() => playing = SlotsSoundManager.PlayOneOf(sound, SoundCaps.Ui);
}
