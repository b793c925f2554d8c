/*
 * Builds a ring of sprites around motionBlurRoot, which the reel rotates, and repaints it when a
 * spin begins. CreateDrum comes first, since it sizes the arrays on which StopAngle and
 * RefreshDrum depend, and it ends with a refresh that adds tints and blurred sizes. Later
 * refreshes change picture, size and colour, but leave each sprite at its place in the ring.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>The drum that is seen while a reel turns: a ring of blurred symbols below its root.</summary>
sealed class ReelDrum(int reelNumber, SceneObject motionBlurRoot, Template<Sprite> motionBlurSymbolPrefab)
{
    const string Blur = " BLUR";

    /// <summary>
    /// May be null; the background tiles then keep their colour.
    /// </summary>
    readonly SymbolColorSet? symbolColorSet = Find.One<SymbolColorSet>();
    string blurSuffix = Blur;
    Sprite[] motionBlurSymbolSprites = [];
    /// <summary>
    /// Stays empty when the level has no background tile; its length is the test for that.
    /// </summary>
    Sprite[] motionBlurBGSprites = [];

    /// <summary>Degrees between two symbols of the drum.</summary>
    float StopAngle => 360f / motionBlurSymbolSprites.Length;

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static MachineReelsHandler Handler => ReelsManager.Instance!.currentmachineReelsHandler;

    /// <summary>
    /// To be called once: a second call would hang another set of sprites under the root.
    /// </summary>
    public void CreateDrum()
    {
        var level = Level;
        if (!level.useMotionBlur) blurSuffix = "";
        // Allocated before the first CreateFace, because StopAngle divides by its length.
        motionBlurSymbolSprites = new Sprite[level.motionBlurSymbolsCount];
        if (level.backgroundTilePrefab is not null) motionBlurBGSprites = new Sprite[level.motionBlurSymbolsCount];

        for (var stop = 0; stop < motionBlurSymbolSprites.Length; stop++)
        {
            var code = SlotMachine.Current.GetBlurSymbol(reelNumber, stop);
            var face = motionBlurSymbolSprites[stop] = CreateFace("s" + stop, stop);
            Show(face, code + blurSuffix);
            face.depth = stop;

            if (motionBlurBGSprites.Length == 0) continue;
            var tile = motionBlurBGSprites[stop] = CreateFace("sB" + stop, stop);
            Show(tile, "Background_Tile" + Blur);
            tile.depth = stop - 2;
            tile.Size = new(level.motionBlurWidth, level.motionBlurHeight);
        }
        RefreshDrum();
    }

    Sprite CreateFace(string name, int stop)
    {
        var face = motionBlurSymbolPrefab.Copy(motionBlurRoot);
        var turn = new Vector3(-stop * StopAngle, 0, 0);
        face.Object.Name = name;
        face.Object.LocalRotation = turn;
        // The place is turned by the same angle as the face, so all faces stand alike towards the
        // axis. With 12 stops, stop 3 is turned by -90 degrees.
        face.Object.LocalPosition = Vector3.Transform(new(0, 0, -Level.motionBlurRadius), Turns.Of(turn));
        return face;
    }

    static void Show(Sprite face, string picture)
    {
        face.atlas = ReelSymbolAtlases.Get().CorrectAtlas(picture);
        face.sprite = picture;
        if (!ReelSymbol.IsBlank(picture)) face.MakePixelPerfect();
    }

    /// <summary>Paints the drum with the symbols of the strip that the machine has chosen.</summary>
    public void RefreshDrum()
    {
        for (var stop = 0; stop < motionBlurSymbolSprites.Length; stop++)
        {
            var code = SlotMachine.Current.GetBlurSymbol(reelNumber, stop);
            var face = motionBlurSymbolSprites[stop];
            var picture = code + blurSuffix;
            // Spares the atlas lookup when the picture stays; size and tint are set anyway.
            if (face.sprite != picture)
            {
                face.atlas = ReelSymbolAtlases.Get().CorrectAtlas(picture);
                face.sprite = picture;
            }
            // The factor stretches the height alone: 1.5 makes a face half as tall again at the
            // same width.
            if (Level.useMotionBlur) face.Size = new(Level.motionBlurWidth, Level.motionBlurHeight * Handler.BlurredHeight(code));
            face.color = SymbolTint.Of(code, SlotMachine.Current);
            if (motionBlurBGSprites.Length > 0 && symbolColorSet != null) motionBlurBGSprites[stop].color = symbolColorSet.GetColor(code);
        }
    }
}
