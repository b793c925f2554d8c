namespace Brightwin;

/// <summary>A book whose pages lie in it from the beginning.</summary>
public sealed class JackpotDisplayBook : HelpDisplayBook
{
    public List<SceneObject> prePageObjects = [];

    public override void LoadPages()
    {
        foreach (var page in prePageObjects) Add(page);
        Open();
    }
}
