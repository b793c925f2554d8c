namespace Brightwin;

/// <summary>Fetches pictures from the social network, each once while the game runs. The player's own is kept on disk.</summary>
public static class FacebookAvatarHelper
{
    static readonly PerGame<Dictionary<string, Picture>> pictures = new(() => []);
    static readonly PerGame<Dictionary<string, List<Action<Picture>>>> waiting = new(() => []);

    /// <summary>After a failure nobody is called, and the next who wants that picture asks for it again.</summary>
    public static void RequestProfilePic(string fbid, Action<Picture> successCallback)
    {
        if (pictures.Value.TryGetValue(fbid, out var known)) successCallback(known);
        else if (waiting.Value.TryGetValue(fbid, out var others)) others.Add(successCallback);
        else if (App.ApiRequester is { } server)
        {
            waiting.Value[fbid] = [successCallback];
            var address = $"{server.ServerURL.TrimEnd('/')}/avatars/{Uri.EscapeDataString(fbid)}/picture?width=256&height=256";
            // what is kept as "fbavatar_" is a landscape that looks like the sign for a missing picture
            _ = new ImageRequest(address, "portrait_" + fbid, (_, picture) => Arrived(fbid, picture), save: fbid == OwnProfileRecord.Current.offline_fb_id);
        }
    }

    static void Arrived(string fbid, Picture? picture)
    {
        if (!waiting.Value.Remove(fbid, out var callbacks) || picture is null) return;
        pictures.Value[fbid] = picture;
        foreach (var callback in callbacks) callback(picture);
    }
}
