namespace Brightwin;

/// <summary>Marks what the back key presses where there is no red cross: the button that changes nothing, or the area beside a flyout that closes it.</summary>
public sealed class BackKeyButton : Component;
