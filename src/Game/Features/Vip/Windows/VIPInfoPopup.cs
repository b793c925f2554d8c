/*
 * The arrows and the tier screen change pages through SetPage, which keeps the page, its dot and
 * the arrows in step.
 */
namespace Brightwin;

/// <summary>The pages that explain the VIP levels, with a dot for each.</summary>
public sealed class VIPInfoPopup : Component
{
    public const int VIP_TIERS_TABLE_PAGE = 3;

    public SceneObject[] pageObjects = [];

    /// <summary>The light of each page's dot.</summary>
    public SceneObject[] pageDots = [];

    public SceneObject arrowLeft, arrowRight;

    public int currentPage { get; private set; }

    public void SetPage(int index)
    {
        // Lets the arrows pass one too few or too many: of 5 pages, -1 gives 0 and 5 gives 4.
        // Math.Clamp throws if there are no pages.
        currentPage = Math.Clamp(index, 0, pageObjects.Length - 1);
        for (var i = 0; i < pageObjects.Length; i++)
        {
            pageObjects[i].SetActive(i == currentPage);
            pageDots[i].SetActive(i == currentPage);
        }
        arrowLeft.SetActive(currentPage > 0);
        arrowRight.SetActive(currentPage < pageObjects.Length - 1);
    }

    void ScrollLeft() => SetPage(currentPage - 1);

    void ScrollRight() => SetPage(currentPage + 1);

    void Close() => Object.SetActive(false);
}
