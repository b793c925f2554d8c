namespace Brightwin;

/// <summary>Takes away what serves paid spins only, from the start window of a round to its end.</summary>
public sealed class AwayInFreeSpins : Component
{
    public SceneObject content;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);

    void OnFreeSpinsStart() => content.SetActive(false);

    void OnFreeSpinsEnd() => content.SetActive(true);
}
