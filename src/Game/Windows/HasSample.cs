namespace Brightwin;

/// <summary>A window or toast that needs data before it can be looked at. Pictures, scripts and the test of all windows ask for it.</summary>
public interface HasSample
{
    /// <summary>Whether it belongs over a machine and not over the lobby.</summary>
    bool SampleNeedsMachine => false;

    /// <summary>Gives it believable data; a window is still hidden then.</summary>
    void FillWithSample() { }
}
