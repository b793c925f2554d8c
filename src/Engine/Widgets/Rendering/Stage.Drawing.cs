/*
 * Turns the collected scene into batcher calls, camera by camera. A frame first brings the list of
 * shown renderers up to date, then draws the cameras with a target picture, then those on the
 * screen. For each camera its view picks and sorts indices into that list, and DrawItems walks
 * them back to front, changing clip and mask only where neighbours differ. One pass object carries
 * batcher, camera and alpha to the renderers, so Use must run before a camera is drawn.
 */
using System.Numerics;

namespace Brightwin.Engine;

sealed partial class Stage
{
    readonly DrawPass pass = new();

    /// <summary>Draws everything that the enabled cameras see; those that draw into pictures go first, so that the others can show them.</summary>
    public void Draw(Display display)
    {
        Collect();
        SortCameras();
        Use(display);
        pass.Batcher.Clear(Color.Black);
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].target is not null) Draw(cameras[i]);
        for (var i = FirstSeen(); i < cameras.Count; i++)
            if (cameras[i].target is null) Draw(cameras[i]);
    }

    /// <summary>A camera that first fills the whole screen hides those before it, as the game's loader does with the lobby.</summary>
    int FirstSeen() => Math.Max(0, cameras.FindLastIndex(static camera => camera is { target: null, background.A: >= 1 } && camera.rect == new Vector4(0, 0, 1, 1)));

    /// <summary>Draws what one camera sees, enabled or not.</summary>
    public void DrawOnce(Display display, Camera camera)
    {
        Collect();
        Use(display);
        Draw(camera);
        // A camera with a target leaves the batcher on its picture; this points it back at the
        // screen.
        pass.Batcher.DrawInto(null);
    }

    void Use(Display display) => (pass.Batcher, pass.Text, pass.Frame) = (display.Batcher, display.Text, Time.Frame);

    void Draw(Camera camera)
    {
        var batcher = pass.Batcher;
        pass.Camera = camera;
        batcher.DrawInto(camera.target);
        var area = camera.AreaOf(batcher.Width, batcher.Height);
        // Leaves before the clip is pushed, so pushes and pops stay paired, and before the height
        // is used as a divisor.
        if (area.Width < 1 || area.Height < 1) return;

        batcher.Viewport = area;
        batcher.PushClip(area);
        // A target picture is cleared even with a transparent background; on the screen such a
        // camera leaves what earlier ones drew.
        if (camera.target is not null || camera.background.A > 0) batcher.Clear(camera.background);
        batcher.View = camera.ViewOf(area.Width / area.Height);
        for (var i = 0; i < panelCount; i++) panels[i].Refresh(batcher);

        var view = camera.View;
        view.Sort(camera, shown.AsSpan(0, shownCount), version);
        DrawItems(view, area);
        batcher.PopClip();
    }

    void DrawItems(CameraView view, in Extent area)
    {
        var batcher = pass.Batcher;
        // Stands for the clip on top of the batcher's stack, at first the one that the caller
        // pushed. Each change pops one and pushes one, so the caller's single pop still fits.
        var clip = area;
        var masking = MaskUse.None;
        foreach (ref readonly var item in view.Items)
        {
            ref readonly var what = ref shown[item.Index];
            var renderer = what.Renderer;
            var panel = what.Panel;
            if (panel.Alpha <= 0 || renderer.mask == MaskUse.Shape || renderer.Destroyed) continue;

            var wanted = panel.Clips ? panel.Clip : area;
            if (wanted != clip)
            {
                batcher.PopClip();
                batcher.PushClip(wanted);
                clip = wanted;
            }
            if (batcher.IsHidden) continue;

            if (renderer.mask != masking)
            {
                UseMask(view, renderer.mask);
                masking = renderer.mask;
            }
            // Set for each item, and only after UseMask, which leaves the alpha at 1.
            pass.Alpha = panel.Alpha;
            Draw(renderer);
        }
        if (masking != MaskUse.None) batcher.EndMask();
    }

    /// <summary>
    /// Closes the mask in use, then draws all shapes of this view into a new one. DrawItems calls
    /// it when the use changes: Inside, Inside, Outside builds two masks.
    /// </summary>
    void UseMask(CameraView view, MaskUse use)
    {
        var batcher = pass.Batcher;
        batcher.EndMask();
        if (use == MaskUse.None) return;

        batcher.BeginMask();
        // The shapes are drawn at full alpha, whatever their panels have.
        pass.Alpha = 1;
        foreach (ref readonly var item in view.Items)
            if (shown[item.Index].Renderer is { mask: MaskUse.Shape } shape) Draw(shape);
        batcher.UseMask(use == MaskUse.Inside);
    }

    void Draw(Renderer renderer)
    {
        try
        {
            renderer.Draw(pass);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{renderer.Object.Path} {renderer.GetType().Name} cannot be drawn and is switched off");
            // Switched off so that one failing renderer neither ends the frame nor logs the same
            // error in every later one.
            renderer.Enabled = false;
        }
    }

    /// <summary>What one camera draws, back to front.</summary>
    internal sealed class CameraView
    {
        Item[] items = [];
        int count, chosenAt = -1;

        public readonly record struct Item(DrawKey Key, int Index) : IComparable<Item>
        {
            public int CompareTo(Item other) => Key.CompareTo(other.Key);
        }

        public ReadOnlySpan<Item> Items => items.AsSpan(0, count);

        public void Sort(Camera camera, ReadOnlySpan<Shown> all, int version)
        {
            // Indices hold only for the list they were chosen from, so a new version chooses
            // again. Otherwise the items keep their last order, and only the keys are renewed, as
            // camera and objects may have moved.
            if (chosenAt != version) Choose(camera, all);
            chosenAt = version;

            var eye = camera.Object.Position;
            var forward = camera.Forward;
            var sorted = true;
            for (var i = 0; i < count; i++)
            {
                ref var item = ref items[i];
                ref readonly var what = ref all[item.Index];
                item = item with { Key = DrawKey.Of(what.Renderer, what.Order, item.Index, eye, forward) };
                sorted &= i == 0 || items[i - 1].Key.CompareTo(item.Key) < 0;
            }
            // Skipped when the renewed keys still rise from item to item.
            if (!sorted) items.AsSpan(0, count).Sort();
        }

        void Choose(Camera camera, ReadOnlySpan<Shown> all)
        {
            // The old items need no copying, since all are chosen anew; the double room saves
            // making an array each time the scene grows a little.
            if (items.Length < all.Length) items = new Item[all.Length * 2];
            count = 0;
            for (var i = 0; i < all.Length; i++)
                if (camera.Draws(all[i].Layer)) items[count++] = new(default, i);
        }
    }
}
