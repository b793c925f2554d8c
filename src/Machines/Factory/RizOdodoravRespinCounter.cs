namespace Brightwin.Machines;

/// <summary>Counts the respins that are left, in the factory games that grant several at once.</summary>
public sealed class RizOdodoravRespinCounter : Component
{
    public Label respinCountLabel;

    /// <summary>The plate with the count.</summary>
    public SceneObject objectToggle;

    static int RespinsLeft => SlotMachine.Current.GetTokenCount(SpinType.RESPIN);

    protected override void OnStart()
    {
        if (LevelManager.CurrentLevel.factoryMode is FactoryMode.RizOdodorav or FactoryMode.VidavuzovOduror)
            NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded, "ShowRespinCounter");
    }

    void ShowRespinCounter()
    {
        SetLabel();
        objectToggle.SetActive(true);
    }

    void OnSpinStarted() => SetLabel();

    void OnSpinEnded()
    {
        if (RespinsLeft == 0) objectToggle.SetActive(false);
    }

    void SetLabel() => respinCountLabel.text = RespinsLeft.ToString();
}
