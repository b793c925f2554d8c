namespace Brightwin;

/// <summary>Tells the player that the balance doesn't cover the bet, and goes away by itself.</summary>
public sealed class OutOfCreditsMessage : Component, HasSample
{
    const string DefaultKey = "out_of_credits", HeldBetKey = "out_of_credits_held_bet";

    public Label header;
    public float timeToDisableSelf = 4.3f;

    bool armed;

    /// <summary>The player could spin on, if the machine let him lower his bet.</summary>
    public static bool OnlyHeldBetIsTooHigh =>
        SlotsEngine.Instance is { betSelectionLocked: true, machine: var machine } && machine.lowestPlayPrice <= App.Player.credits;

    /// <param name="messageKey">Key of the text; empty = the usual one.</param>
    public void Setup(string messageKey) => header.text = Localization.Localize(messageKey == "" ? DefaultKey : messageKey);

    protected override void OnCreate() => Setup("");

    protected override void OnEnable()
    {
        // a message that comes back has been faded out before
        TweenAlpha.Begin(Object, 0, 1);
        if (OnlyHeldBetIsTooHigh) Setup(HeldBetKey);
    }

    protected override void OnUpdate()
    {
        if (!armed) Reset();
    }

    /// <summary>Lets the time begin anew after which the message goes.</summary>
    public void Reset()
    {
        CancelCalls();
        armed = true;
        CallLater(nameof(DisableSelf), timeToDisableSelf);
    }

    public void DisableSelf()
    {
        Get<FadeOutWhenTriggered>()?.FadeOut();
        armed = false;
    }

    protected override void OnDisable()
    {
        CancelCalls();
        armed = false;
        if (!Quitting.HasBegun) Setup("");
    }

    public bool SampleNeedsMachine => true;
}
