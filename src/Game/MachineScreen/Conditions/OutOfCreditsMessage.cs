namespace Brightwin;

/// <summary>Tells the player that the balance doesn't cover the bet, and goes away by itself.</summary>
public sealed class OutOfCreditsMessage : Component, HasSample
{
    const string DefaultKey = "out_of_credits", AnyBetKey = "out_of_credits_any_bet", HeldBetKey = "out_of_credits_held_bet";

    public Label header;
    public float timeToDisableSelf = 4.3f;

    bool armed;

    /// <summary>The text for a player who can't go on with a lower bet; null when he can.</summary>
    static string? KeyOfNoLowerBet => SlotsEngine.Instance switch
    {
        { machine: { } machine } when machine.lowestPlayPrice > App.Player.credits => AnyBetKey,
        { betSelectionLocked: true } => HeldBetKey,
        _ => null,
    };

    /// <param name="messageKey">Key of the text; empty = the usual one.</param>
    public void Setup(string messageKey) => header.text = Localization.Localize(messageKey == "" ? DefaultKey : messageKey);

    protected override void OnCreate() => Setup("");

    protected override void OnEnable()
    {
        // a message that comes back has been faded out before
        TweenAlpha.Begin(Object, 0, 1);
        if (KeyOfNoLowerBet is { } key) Setup(key);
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
