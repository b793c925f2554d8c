/*
 * Shows and hides a banner through messages to the AdsUIController's object, and checks how a
 * UIReactToBanner moves or shrinks its own object in answer and that position and scale return
 * afterwards.
 */
using System.Numerics;
using static Brightwin.UIReactToBanner.ComponentMode;

namespace Brightwin.Tests;

public sealed class BannerTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With offsets of 0.05 and 0.1, YOffset moves the object by 64 and 102, XOffset by 64 on x
    /// alone, and both scaling modes keep the position and shrink it to 0.85.
    /// </summary>
    [Theory]
    [InlineData(None, 10, 20, 1)]
    [InlineData(YOffset, 10 - 64, 20 - 102, 1)]
    [InlineData(XOffset, 10 - 64, 20, 1)]
    [InlineData(ScaleDown, 10, 20, 0.85f)]
    [InlineData(UGUIScaler, 10, 20, 0.85f)]
    public void What_makes_room_for_the_banner_comes_back_after_it(UIReactToBanner.ComponentMode mode, float x, float y, float scale)
    {
        game.InLobby();
        var made = new SceneObject("Made") { LocalPosition = new(10, 20, 0) };
        var reaction = made.Add<UIReactToBanner>();
        (reaction.currentMode, reaction.xOffsetPercentage, reaction.yOffsetPercentage) = (mode, 0.05f, 0.1f);
        game.Step(2);

        AdsUIController.Instance!.Object.Send("OnBannerAdStateChanged", true);
        game.Run(0.2f);
        Assert.Equal((new Vector3(x, y, 0), scale), (made.LocalPosition, made.LocalScale.X));

        AdsUIController.Instance.Object.Send("OnBannerAdStateChanged", false);
        game.Run(0.2f);
        Assert.Equal((new Vector3(10, 20, 0), 1), (made.LocalPosition, made.LocalScale.X));
    }
}
