namespace Brightwin;

/// <summary>Asks the player whether to leave the game, or takes the question back.</summary>
public sealed class QuitConfirmButton : Component
{
    public bool state = true;

    void OnClick() => QuitConfirmPopup.Show(state);
}
