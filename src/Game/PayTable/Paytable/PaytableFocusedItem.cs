namespace Brightwin;

/// <summary>A symbol with a title, and either an explanation or its pays.</summary>
public sealed class PaytableFocusedItem : Component
{
    public PaytableSprite paytableSprite;

    public Label detailLabel, headerLabel;

    /// <summary>Shown when there is no explanation.</summary>
    public SceneObject? payoutGroup;

    /// <summary>Stands in the place of the symbol for a rule that has none.</summary>
    public SceneObject noteIcon;

    /// <summary>Takes the small symbols that follow the explanation.</summary>
    public UIGrid picturesGrid;

    public Template<GetAtlasByName> picturePrefab;

    public void SetInfo(MachineRule rule)
    {
        payoutGroup?.SetActive(rule.Text == "");
        detailLabel.Object.SetActive(rule.Text != "");
        detailLabel.text = rule.Text;
        headerLabel.text = rule.Header;
        if (rule.Header == "") detailLabel.Object.LocalPosition = detailLabel.Object.LocalPosition with { Y = 0 };

        noteIcon.SetActive(rule.Symbol == "");
        paytableSprite.Object.SetActive(rule.Symbol != "");
        paytableSprite.Init(rule.Symbol, 1);
        ShowPictures(rule.Pictures);
    }

    void ShowPictures(IReadOnlyList<string> symbols)
    {
        foreach (var symbol in symbols)
        {
            var picture = picturePrefab.Copy(picturesGrid.Object);
            picture.spriteName = symbol;
            picture.SetSprite();
        }
        var textEnd = detailLabel.Object.LocalPosition.X + detailLabel.relativeSize.X * detailLabel.Size.Y;
        picturesGrid.Object.LocalPosition = picturesGrid.Object.LocalPosition with { X = textEnd + picturesGrid.cellWidth * 0.7f };
        picturesGrid.Object.SetLayer(Object.Layer);
        picturesGrid.Reposition();
    }
}
