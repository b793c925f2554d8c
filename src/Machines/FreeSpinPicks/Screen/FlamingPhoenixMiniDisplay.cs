namespace Brightwin.Machines;

/// <summary>Takes the place of the bet controls during respins: an orb lights up for each rise of their multiplier.</summary>
public sealed class FlamingPhoenixMiniDisplay : Component
{
    public SceneObject display;
    public PhoenixOrb[] phoenix = [];
    public Label phoenixRespinsLeft;

    decimal lastMult = 1;
    int litOrbs;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSlotsEngine_SpinEnded, News.OnSpinEnded);
        display.SetActive(false);
    }

    void OnSpinStarted()
    {
        UpdatePhoenix(SlotMachine.Current.creditWinningsMult);
        ShowRespinsLeft();
    }

    // the win that has earned another respin may be celebrated for long
    void OnSlotsEngine_SpinEnded() => ShowRespinsLeft();

    void OnSpinEnded()
    {
        var respinFollows = SlotMachine.Current.NextToken() == SpinType.RESPIN;
        if (respinFollows != (SlotMachine.Current.spinType == SpinType.RESPIN)) DisplaySetActive(respinFollows);
    }

    void DisplaySetActive(bool isActive)
    {
        display.SetActive(isActive);
        SetUpDisplay();
        NotificationCenter.Post(isActive ? News.OnHideBetControls : News.OnShowBetControls, this);
    }

    void UpdatePhoenix(decimal multiplier)
    {
        if (multiplier == lastMult) return;
        (litOrbs, lastMult) = multiplier > lastMult ? (litOrbs + 1, multiplier) : (0, 1);
        SetUpDisplay();
    }

    void SetUpDisplay()
    {
        for (var orb = 0; orb < phoenix.Length; orb++) phoenix[orb].Light(orb < litOrbs);
    }

    void ShowRespinsLeft() => phoenixRespinsLeft.text = SlotMachine.Current.GetTokenCount(SpinType.RESPIN).ToString();
}

/// <summary>One step of the respins' multiplier.</summary>
public sealed class PhoenixOrb : Component
{
    /// <summary>Its fire and its blast play as it is shown.</summary>
    public SceneObject activeOrbGrp;

    public Label phoenixMultiplierLabel;
    public Color disabledColor = Color.Rgb(0x9098A8), activeColor = Color.Rgb(0xFFE23A);

    public void Light(bool isActive)
    {
        activeOrbGrp.SetActive(isActive);
        phoenixMultiplierLabel.color = isActive ? activeColor : disabledColor;
    }
}
