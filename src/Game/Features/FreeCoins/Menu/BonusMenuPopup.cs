using System.Numerics;

namespace Brightwin;

/// <summary>All that the player can collect again and again, a card each. The cards share the room, however many are on offer.</summary>
public sealed class BonusMenuPopup : FrameSkipper
{
    const int MostInOneRow = 4;

    public BMI_Abstract[] items = [];

    /// <summary>Holds the cards.</summary>
    public SceneObject grid;

    /// <summary>What all cards may take up together, and what one needs at its own size.</summary>
    public Vector2 room, cell;

    public float largestScale = 1;

    /// <summary>Fills the window beside rows that are no wider than <see cref="roomBetweenSides"/>.</summary>
    public SceneObject sides;

    public float roomBetweenSides;

    /// <summary>Fills the window beside the lower row where only that is so short.</summary>
    public SceneObject corners;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<BonusMenuPopup>();

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        foreach (var item in items) item.Object.SetActive(item.FeatureCanBeShown);
        var shown = Array.FindAll(items, item => item.Object.ActiveSelf);
        Arrange(shown);
        foreach (var item in shown.Where(item => !item.IsBonusStatic)) item.UpdateDisplay();
    }

    void Arrange(BMI_Abstract[] shown)
    {
        var rows = shown.Length > MostInOneRow ? 2 : 1;
        var columns = Math.Max((shown.Length + rows - 1) / rows, 1);
        var scale = Math.Min(largestScale, Math.Min(room.X / (columns * cell.X), room.Y / (rows * cell.Y)));
        grid.LocalScale = new(scale);
        sides.SetActive(HasRoomBeside(columns));
        corners.SetActive(!sides.ActiveSelf && rows > 1 && HasRoomBeside(shown.Length - columns));

        foreach (var (row, cards) in shown.Chunk(columns).Index())
        {
            foreach (var (column, card) in cards.Index())
                card.Object.LocalPosition = new((column - (cards.Length - 1) / 2f) * cell.X, ((rows - 1) / 2f - row) * cell.Y, 0);
        }

        bool HasRoomBeside(int cards) => cards * cell.X * scale <= roomBetweenSides;
    }
}
