namespace Brightwin;

/// <summary>A symbol with a title, and either an explanation or its pays.</summary>
public sealed class PaytableFocusedItem : Component
{
    public PaytableSprite paytableSprite;

    public Label detailLabel, headerLabel;

    /// <summary>Shown when there is no explanation.</summary>
    public SceneObject? payoutGroup;

    public void SetInfo(string symbol, string details, string header)
    {
        payoutGroup?.SetActive(details == "");
        detailLabel.Object.SetActive(details != "");
        detailLabel.text = details;
        headerLabel.text = header;
        paytableSprite.Init(symbol, 1);
    }
}
