/*
 * A tap on the header flips the state, has the surrounding table laid out again and, on opening
 * only, springs the panel towards the contents. The contents table also triggers that outer layout
 * whenever it repositions itself. The starting state is read from whether toggleActive is shown.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>A section of a list whose header opens and closes its contents; as it opens, the list glides to show them.</summary>
public sealed class CollapsableSection : PanelCentring
{
    const float HighEnough = 80, RoomAboveMiddle = 160;

    public bool containsDragPanel = true;

    /// <summary>Shown while the section is open.</summary>
    public SceneObject toggleActive;

    public UITable contentsTable;
    public BoxCollider headerToggle;
    public float springStrength = 1.25f;

    public bool collapsed { get; private set; } = true;

    public void OnToggle()
    {
        collapsed = !collapsed;
        toggleActive.SetActive(!collapsed);
        // Comes before the centring, which measures where the contents lie.
        MakeRoom();
        if (!collapsed) RecenterOnGameObject(contentsTable.Object, onlySpringDown: true);
    }

    public SceneObject AddChildToContents(Template template) => template.Copy(contentsTable.Object);

    public void ClearContent() => contentsTable.Object.DestroyChildrenImmediate();

    public void RecenterOnGameObject(SceneObject? target, bool onlySpringDown)
    {
        if (!containsDragPanel || draggablePanel is not { } panel) return;
        panel.Momentum = Vector3.Zero;
        // Without a target the call still halts the panel's momentum.
        if (target == null) return;

        var offset = OffsetOf(target, panel);
        // An offset of 100 stays put; 20 moves the panel by -20 + 160 = 140.
        if (onlySpringDown && offset.Y > HighEnough) return;
        panel.SpringTo(panel.Object.LocalPosition - offset + new Vector3(0, RoomAboveMiddle, 0), springStrength);
    }

    protected override void OnCreate()
    {
        collapsed = !toggleActive.ActiveSelf;
        ClickListener.Of(headerToggle.Object).OnClick.Add(OnToggle);
        contentsTable.onReposition.Add(MakeRoom);
    }

    void MakeRoom()
    {
        if (Object.Parent?.Get<UITable>() is { } sections) sections.Reposition();
    }
}
