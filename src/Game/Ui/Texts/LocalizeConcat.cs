namespace Brightwin;

/// <summary>Puts fixed words around the localized text of its object when it is first shown.</summary>
public class LocalizeConcat : Component
{
    public string prefix = "";
    public string sufix = "";

    bool isInit;

    // after the text itself, which is written at the start
    protected override void OnUpdate()
    {
        if (isInit) return;
        isInit = true;
        if (Get<UILocalize>() is { } localize) localize.Localize();
        if (Get<Label>() is { } label) label.text = prefix + label.text + sufix;
    }
}
