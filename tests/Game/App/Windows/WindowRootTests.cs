/*
 * Checks how windows and prefabs come into the scene: attachers and mount points that meet by id,
 * popups that are made once, and a folder whose prefabs become children. Components that act on
 * their settings when switched on are filled in on an inactive object first.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class WindowRootTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Objects_find_their_mount_point_whichever_comes_first()
    {
        // The scales 7 here and 2 on the place differ from 1, so a final local scale of One shows
        // a real reset.
        var early = new SceneObject("early") { LocalScale = new(7) };
        early.SetActive(false);
        var attacher = early.Add<UIAttachToMountPoint>();
        (attacher.idToAttachTo, attacher.resetPos, attacher.positionOffset) = ("border", true, new(3, 4, 0));
        early.SetActive(true);
        world.Step();
        // With no mount point of that id yet, the attacher stays unattached and waits.
        Assert.False(attacher.attached);

        var place = new SceneObject("place") { LocalScale = new(2) };
        place.SetActive(false);
        place.Add<UIMountPoint>().id = "border";
        place.SetActive(true);
        world.Step();
        Assert.Equal((place, Vector3.One, new Vector3(3, 4, 0)), (early.Parent, early.LocalScale, early.LocalPosition));

        place.DestroyNow();
        Assert.Null(UIMountPoint.Find("border"));
    }

    [Fact]
    public void A_window_is_made_once_and_anew_when_it_is_gone()
    {
        var first = ConnectionlessPopupManager.GetWindow<SuccessProgressPopup>()!;
        Assert.Same(first, ConnectionlessPopupManager.EnableWindow<SuccessProgressPopup>());
        // No step follows before the next request, so the manager must not hand out a window that
        // is already on its way out.
        first.Object.Destroy();
        var second = ConnectionlessPopupManager.EnableWindow("SuccessProgressPopup", 0, queue: false)!;
        Assert.NotSame(first, second);
        Assert.True(second.Running);
        world.Step();
        Assert.Equal(0, OtherWindowsManager.Instance!.GetActiveWindowsCount());

        // An unknown name and an unsuitable type give null and leave two errors in the log instead
        // of throwing.
        Assert.Null(ConnectionlessPopupManager.EnableWindow("NoSuchWindow"));
        Assert.Null(ConnectionlessPopupManager.GetWindow<LobbyLevel>());
        Assert.Equal(2, Log.Lines.Count(l => l.Kind == LogKind.Error));
    }

    [Fact]
    public void A_folder_is_made_at_once_and_only_once()
    {
        var place = new SceneObject("Toasts");
        place.SetActive(false);
        var root = place.Add<PrefabsFromFolder>();
        root.folder = "prefabs/Toasts";
        place.SetActive(true);
        // Loading again after the activation must not add a second SimpleMessageToast.
        root.LoadAll();
        Assert.Single(place.Children, c => c.Name == "SimpleMessageToast");
        Assert.NotSame(root.LoadStrictlyTypeNamedPrefab<SimpleMessageToast>(), root.LoadStrictlyTypeNamedPrefab<SimpleMessageToast>(allowMultiple: true));

        // No tags are set here, and Include then lets no asset through.
        root.tagFilterMode = PrefabsFromSlots.FilterMode.Include;
        Assert.DoesNotContain(SlotsResources.LoadAll<Template>(root.folder), root.ShouldLoadAsset);
    }
}
