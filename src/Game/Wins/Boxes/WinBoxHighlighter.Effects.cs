/*
 * Runs two separate kinds of effect around a box. Animated looks are copied from templates by
 * AddAnimatedEffect, kept in a dictionary by definition, and shown one at a time by
 * SetAnimatedEffect, so a look must be added before it can be set. Particle systems are picked by
 * an enum value and started, stopped or tinted through GetParticleSystemFromType, where a system
 * that is absent makes the call do nothing. PlayParticlesOf chooses which of them suit a symbol.
 */
namespace Brightwin;

/// <summary>What sparkles and moves around a box.</summary>
public sealed partial class WinBoxHighlighter
{
    public ParticleSystem? glowMist, arcaneSparksBurst, flashingRays;

    /// <summary>Plays while a win of the box has its turn.</summary>
    public WinBoxParticleEffect? winBoxParticleEffect;

    readonly Dictionary<WinBoxFXDefinition, WinBoxAnimatedEffect> loadedWinBoxFX = [];
    WinBoxAnimatedEffect? currentWinBoxFX;
    WinBoxFXDefinition? currentWinBoxFXDefinition;

    public enum PARTICLE_EFFECTS { GLOW_MIST, ARCANE_SPARKS_BURST, FLASHING_RAYS }

    /// <summary>Makes the effect of a look for this box, once.</summary>
    public void AddAnimatedEffect(WinBoxFXDefinition definition)
    {
        // A definition is copied only once. After a failed load nothing is stored, so a later call
        // tries again.
        if (loadedWinBoxFX.ContainsKey(definition)) return;
        if (definition.prefab is not { } template)
        {
            Log.Error($"The template of the win box effect {definition.name} failed to load.");
            return;
        }
        // The copy hangs below the highlight sprite, takes its scale from the template and its
        // layer from this box, and stays inactive until SetAnimatedEffect picks it.
        var effect = template.Copy(highlightSprite.Object);
        effect.Object.LocalScale = template.Original.LocalScale;
        effect.Object.SetLayer(Object.Layer);
        effect.SetReel(definition, this, reelPosX);
        effect.Object.SetActive(false);
        loadedWinBoxFX[definition] = effect;
    }

    /// <summary>Shows the effect of that look in place of the one before.</summary>
    public void SetAnimatedEffect(WinBoxFXDefinition definition)
    {
        if (!loadedWinBoxFX.TryGetValue(definition, out var effect))
        {
            Log.Error($"Error {definition.name} has not been loaded. Use AddAnimatedEffect before setting.");
            return;
        }
        // Setting the look that is already current changes nothing, so its colour is not applied
        // again either.
        if (effect == currentWinBoxFX) return;
        currentWinBoxFX?.Object.SetActive(false);
        (currentWinBoxFX, currentWinBoxFXDefinition) = (effect, definition);
        effect.SetColor(color);
        effect.Object.SetActive(true);
    }

    void PlayParticlesOf(string item, bool preHighlight)
    {
        // The first matching arm wins, so a pre-highlight gives sparks and a single run of mist
        // whatever the symbol. A wild while Level.specialSymbolFX is on yields (false, false,
        // true): nothing plays, as mistLasts counts only together with mist.
        var (sparks, mist, mistLasts) = item switch
        {
            _ when preHighlight || SlotMachine.Current.IsLineSymbol(item) => (true, true, false),
            SlotMachine.SYMBOL_SCATTER or SlotMachine.SYMBOL_FREESPIN => (true, true, false),
            SlotMachine.SYMBOL_MINIGAME => (true, true, true),
            SlotMachine.SYMBOL_WILD => (false, !Level.specialSymbolFX, true),
            _ => (false, SlotMachine.IsJackpotSymbol(item), true),
        };
        if (sparks) PlayEffect(PARTICLE_EFFECTS.ARCANE_SPARKS_BURST, false, false);
        if (mist) PlayEffect(PARTICLE_EFFECTS.GLOW_MIST, mistLasts, false);
    }

    public ParticleSystem? GetParticleSystemFromType(PARTICLE_EFFECTS type) => type switch
    {
        PARTICLE_EFFECTS.GLOW_MIST => glowMist,
        PARTICLE_EFFECTS.ARCANE_SPARKS_BURST => arcaneSparksBurst,
        PARTICLE_EFFECTS.FLASHING_RAYS => flashingRays,
        _ => null,
    };

    public void PlayEffect(PARTICLE_EFFECTS type, bool isLooping, bool includeChildren)
    {
        if (GetParticleSystemFromType(type) is not { } system) return;
        system.OwnEffect.loop = isLooping;
        system.Play(includeChildren);
    }

    public void StopEffect(PARTICLE_EFFECTS type, bool includeChildren) => GetParticleSystemFromType(type)?.Stop(includeChildren);

    /// <summary>Gives new particles another colour.</summary>
    public void ModifyEffectColor(PARTICLE_EFFECTS type, Color startColor, bool preserveAlpha)
    {
        if (GetParticleSystemFromType(type) is not { } system) return;
        // With preserveAlpha only red, green and blue change: a start colour of alpha 1 on a
        // system at 0.4 stays at 0.4.
        system.OwnEffect.color = preserveAlpha ? startColor with { A = system.OwnEffect.color.A } : startColor;
    }

    public void PlayWinBoxParticleEffect(bool play)
    {
        // Stopping works for every spin type, while starting is skipped for mechanical wins.
        // Without a LinesManager the comparison with true fails, so the effect plays.
        if (winBoxParticleEffect == null) return;
        if (!play) winBoxParticleEffect.Stop();
        else if (LinesManager.Instance?.IsMechanicalWinType(SlotMachine.Current.spinType) != true) winBoxParticleEffect.Play();
    }

    /// <summary>
    /// Stops the two systems that PlayParticlesOf can start, children included; flashing rays and
    /// the animated look run on.
    /// </summary>
    public void StopAllEffectTypes()
    {
        StopEffect(PARTICLE_EFFECTS.ARCANE_SPARKS_BURST, true);
        StopEffect(PARTICLE_EFFECTS.GLOW_MIST, true);
    }
}
