namespace Brightwin;

/// <summary>Leads to a page on the web that explains the lines.</summary>
public sealed class RemotePaytableLinesURL : Component
{
    /// <summary>The page's address; the button does nothing without one.</summary>
    public string Android = "";

    void OnClick()
    {
        if (Android != "") Browser.Open(Android);
    }
}
