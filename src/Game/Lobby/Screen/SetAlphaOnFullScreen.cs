namespace Brightwin;

/// <summary>Fades its object while the machine fills the screen.</summary>
public class SetAlphaOnFullScreen : Component;
