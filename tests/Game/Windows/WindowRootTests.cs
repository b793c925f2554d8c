/*
 * Checks how windows and folders of prefabs are made on demand: one instance is kept and handed
 * out again, and a new one is made when the old is destroyed or several are asked for.
 */
namespace Brightwin.Tests;

public sealed class WindowRootTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_window_is_made_once_and_anew_when_it_is_gone()
    {
        var first = ConnectionlessPopupManager.GetWindow<SuccessProgressPopup>()!;
        Assert.Same(first, ConnectionlessPopupManager.EnableWindow<SuccessProgressPopup>());
        first.Object.Destroy();
        var second = ConnectionlessPopupManager.EnableWindow("SuccessProgressPopup", 0, queue: false)!;
        Assert.NotSame(first, second);
        // With queue: false the window runs before any frame has passed, and the queue does not
        // count it as active.
        Assert.True(second.Running);
        world.Step();
        Assert.Equal(0, OtherWindowsManager.Instance!.GetActiveWindowsCount());

        Assert.Null(ConnectionlessPopupManager.EnableWindow("NoSuchWindow"));
        Assert.Null(ConnectionlessPopupManager.GetWindow<LobbyLevel>());
        // One error for the unknown name and one for the type that has no window; both calls
        // return null.
        Assert.Equal(2, Log.Lines.Count(l => l.Kind == LogKind.Error));
    }

    [Fact]
    public void A_folder_is_made_at_once_and_only_once()
    {
        var place = new SceneObject("Toasts");
        place.SetActive(false);
        var root = place.Add<PrefabsFromFolder>();
        // Set while the object is off, because switching it on loads the folder. The explicit
        // LoadAll afterwards must add no second copy.
        root.folder = "prefabs/Toasts";
        place.SetActive(true);
        root.LoadAll();
        Assert.Single(place.Children, c => c.Name == "SimpleMessageToast");
        Assert.NotSame(root.LoadStrictlyTypeNamedPrefab<SimpleMessageToast>(), root.LoadStrictlyTypeNamedPrefab<SimpleMessageToast>(allowMultiple: true));

        root.tagFilterMode = PrefabsFromSlots.FilterMode.Include;
        Assert.DoesNotContain(SlotsResources.LoadAll<Template>(root.folder), root.ShouldLoadAsset);
    }
}
