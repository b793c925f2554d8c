namespace Brightwin;

public enum DefaultDataType { NONE, SUPPORT_ID, VERSION, EMAIL, CLUB_BONUS_CREDITS, CLUB_LEVELUP, CLUB_BIGWIN }

/// <summary>Shows one piece of the app's data in its label.</summary>
public sealed class DefaultDataBind : Component
{
    public DefaultDataType Type;

    /// <summary>Follows the data instead of showing it once.</summary>
    public bool constantRefresh;
    public int frameSkipper = 15;

    int currentFrame;

    protected override void OnEnable() => Show();

    protected override void OnUpdate()
    {
        if (!constantRefresh || App.Storage is null || ++currentFrame % frameSkipper != 0) return;
        currentFrame = 0;
        Show();
    }

    void Show()
    {
        if (App.Storage is not null && Get<Label>() is { } label) label.text = UIDataBinding.BindData(Type);
    }
}
