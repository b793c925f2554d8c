namespace Brightwin.Engine;

/// <summary>Nothing can be shown here; the message is one sentence that says what to do.</summary>
public sealed class DisplayError(string message) : Exception(message);
