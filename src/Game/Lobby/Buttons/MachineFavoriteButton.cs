/*
 * A tap toggles the machine among the player's favourites, redraws the heart from that list and
 * has the strip lay out its machines again.
 */
namespace Brightwin;

/// <summary>The heart on a machine: favourites stand before the other machines of their kind.</summary>
public sealed class MachineFavoriteButton : MachineDisplay
{
    public SceneObject fullSprite;
    public SceneObject emptySprite;

    static List<string> Favorites => App.Player.Properties.favorite_machines;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state) => ShowHeart();

    protected override void OnEnable() => ShowHeart();

    void OnClick()
    {
        FavoriteGamesManager.Toggle(machineName);
        // Read after the toggle: true if this machine is now the sole favourite, false if the tap
        // removed it.
        var isFirst = Favorites is [var only] && only == machineName;
        ShowHeart();

        if (MachineButtonSliderController.Instance is not { } slider) return;
        slider.RefreshSlider();
        if (isFirst) slider.centerOnLeftMachine();
    }

    void ShowHeart()
    {
        var isFavorite = Favorites.Contains(machineName);
        fullSprite.SetActive(isFavorite);
        emptySprite.SetActive(!isFavorite);
        // Reached on enabling and on each full update too, not just after a tap.
        FavoriteGamesManager.TryShowFavoriteGameInfoWindow(machineName);
    }
}
