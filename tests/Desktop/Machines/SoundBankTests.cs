namespace Brightwin.Tests;

public sealed class SoundBankTests : EffectScene
{
    // a sound that is missing is no error while the game runs: it is just never heard
    [Fact]
    public void Every_sound_of_the_banks_exists()
    {
        Open();
        var sounds = Resources.Load<Template<SlotsSounds>>("sounds/SlotsSounds_Brightwin")!.Original.Get<SlotsSounds>()!;
        Assert.Empty(
            from bank in new object[] { sounds.rewards, sounds.wins, sounds.reels, sounds.controls, sounds.general }
            from slot in bank.GetType().GetFields()
            where slot.GetValue(bank) is null or List<Waveform> { Count: 0 } or SlotsSounds.SoundSequence { sounds.Count: 0 }
            select slot.Name);
    }
}
