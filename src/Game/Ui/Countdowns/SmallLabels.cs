namespace Brightwin;

/// <summary>Shows the date of the day on which its screen was opened.</summary>
public class TodaysDateNumberLabel : Component
{
    protected override void OnStart()
    {
        if (Get<Label>() is { } label) label.text = Time.UtcNow.ToLocalTime().ToString("d");
    }
}

/// <summary>Shows the player's level, or the one before it.</summary>
public class SetLabelToPlayerLevel : Component
{
    public Label? uiLabel;
    public bool setToPreviousLevel;

    int? shown;

    protected override void OnStart()
    {
        if (uiLabel == null) uiLabel = Get<Label>();
    }

    protected override void OnFixedStep()
    {
        var level = App.Player.level - (setToPreviousLevel ? 1 : 0);
        if (uiLabel == null || level == shown) return;
        shown = level;
        uiLabel.text = level.ToString();
    }
}

/// <summary>A bar with a tip that hides when its animation or a tap says so.</summary>
public class BlackBarTipMessage : Component
{
    bool reset;

    protected override void OnUpdate()
    {
        if (!reset) Reset();
    }

    protected override void OnDisable() => reset = false;

    public void Reset()
    {
        CancelCalls();
        reset = true;
    }

    public void DisableSelf()
    {
        Object.SetActive(false);
        reset = false;
    }
}
