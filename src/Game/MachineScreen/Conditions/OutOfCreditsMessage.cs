namespace Brightwin;

/// <summary>Tells the player that the balance doesn't cover the bet, and goes away by itself.</summary>
public sealed class OutOfCreditsMessage : Component, HasSample
{
    const string DefaultKey = "out_of_credits";

    public Label header;
    public float timeToDisableSelf = 4.3f;

    bool armed;

    /// <param name="messageKey">Key of the text; empty = the usual one.</param>
    public void Setup(string messageKey) => header.text = Localization.Localize(messageKey == "" ? DefaultKey : messageKey);

    protected override void OnCreate() => Setup("");

    // a message that comes back has been faded out before
    protected override void OnEnable() => TweenAlpha.Begin(Object, 0, 1);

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
