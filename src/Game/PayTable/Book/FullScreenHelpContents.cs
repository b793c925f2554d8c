namespace Brightwin;

/// <summary>The content of the help window: its frame, its book and the button that closes it.</summary>
public sealed class FullScreenHelpContents : Component;
