using System.Numerics;

namespace Brightwin;

/// <summary>Gives the machine's board its place on the screen and its own frame, with the drums on which its symbols lie.</summary>
public sealed class ReelsFrame : Component
{
    public Texture frame;

    /// <summary>Frame and reels together.</summary>
    public SceneObject board;

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        BoardLayout.Apply(level, SlotMachine.Current);
        board.LocalPosition += new Vector3(0, level.boardRise, 0);
        frame.picture = level.framePicture;
        frame.MakePixelPerfect();
    }
}
