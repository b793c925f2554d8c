using System.Collections;

namespace Brightwin;

/// <summary>Pictures that nobody has seen for a while come a frame or two after they are shown. So who is about to open something asks for them.</summary>
public static class ComingPictures
{
    /// <summary>Fetches what an object is about to show, and waits until all of it is there, but not for longer than these seconds.</summary>
    public static IEnumerator Await(SceneObject place, float patience)
    {
        var shown = Fetch(place);
        for (var left = patience; left > 0 && shown.Exists(LateAssets.IsComing); left -= Time.Delta) yield return null;
    }

    /// <summary>Fetches what an object shows, or will show once it is active.</summary>
    public static List<Picture> Fetch(SceneObject place)
    {
        var shown = new List<Picture>();
        // without a screen there are none
        if (Screen.Display is null) return shown;

        Collect(place);
        shown.ForEach(LateAssets.Begin);
        return shown;

        void Collect(SceneObject at)
        {
            if (at.Get<Texture>()?.mainTexture is { } picture) shown.Add(picture);
            if (at.Get<PlaceScenery>()?.picture is { } scenery) shown.Add(scenery);
            // an empty place of a reel has a name, but no picture
            if (at.Get<Sprite>() is { } sprite && !ReelSymbol.IsBlank(sprite.sprite) && sprite.Picture is { } named) shown.Add(named);
            foreach (var child in at.Children)
                if (child.ActiveSelf) Collect(child);
        }
    }
}
