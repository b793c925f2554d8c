/*
 * Plays streaks and sticky rounds in real scenes and looks at what they leave behind when they are
 * interrupted, covered by a full screen or short of credits. The first two tests drive one effect
 * directly and stop it early, then start it again to see that nothing of the first round remains.
 * The last forces whole features through the engine and follows which of two things is seen, the
 * locked round's message or the top bar.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class RespinSceneTests : EffectScene
{
    [Fact]
    public void A_streak_that_ends_while_its_fire_still_spreads_gives_the_background_back()
    {
        Open("Derezoda");
        var background = Find.Tagged("ReelBG")!;
        var effect = Find.One<DereZodaHotStreakEffect>()!;
        effect.StartHotStreak();
        // Half a second is too short for the fire to cover the background; the second round below
        // gets three seconds and hides it.
        Wait(0.5f);
        var fire = Find.One<FireBackground>()!;
        effect.StopHotStreak();
        Wait(3);
        Assert.Equal((true, false), (background.Active, fire.Object.Active));

        effect.StartHotStreak();
        Wait(3);
        Assert.Equal((false, true), (background.Active, fire.Object.Active));
    }

    [Fact]
    public void Sparks_that_are_stopped_before_they_begin_leave_the_next_round_its_whole_chain()
    {
        const int sides = 4, cornerToCorner = 3;
        Open("RuziredOreda");
        var machine = SlotMachine.Current;
        machine.symbolsLocked[0, 0] = machine.symbolsLocked[3, 1] = true;
        Effects.Play<ReelFXTypeScatterLinkElectricityConnection>(1);
        // Stopped in the same frame in which it was played, before a wait lets it begin. The
        // second play must still draw all seven lines, four sides and three from corner to corner.
        Effects.Stop<ReelFXTypeScatterLinkElectricityConnection>(1);
        Wait(1);

        Effects.Play<ReelFXTypeScatterLinkElectricityConnection>(1);
        Wait(1);
        Assert.Equal(sides + cornerToCorner, Find.All<CracklingLine>().Count(line => line.Object.Active));
        AssertNoErrors();
    }

    [Fact]
    public void The_sticky_round_waits_for_the_end_of_the_full_screen_and_shows_the_balance()
    {
        Open("GardenHideout");

        // so low that no level-up gets in the way
        SlotsEngine.Instance.SetBetLevel(1, autoadjust: true);
        var message = Find.One<RiveruzUI>()!.riveruzLockMessage.Object;
        var topBar = Find.Object("TopBar")!.Get<Panel>()!;
        (bool Message, bool Bar) Seen() => (message.LocalPosition.Y < 1, topBar.alpha > 0);

        InFullScreen(() => Play("sticky-scatters"));
        Assert.Equal((true, false), Seen());
        Assert.Equal(App.Player.credits.InFull(), message.GetBelow<TickUpLabel>()!.Object.Get<Label>()!.text);

        // who can't pay for the next spin, perhaps after a lost gamble, needs the bar until he can
        foreach (var told in (string[])[News.OnSpinEnded, News.UpdatePlayerStats])
        {
            var credits = App.Player.credits;
            App.Player.credits = 0;
            NotificationCenter.Post(told);
            Wait(3);
            Assert.Equal((false, true), Seen());
            App.Player.credits = credits;
            NotificationCenter.Post(News.UpdatePlayerStats);
            Wait(1);
            Assert.Equal((false, true), Seen());
            Wait(2);
            Assert.Equal((true, false), Seen());
        }

        // the message's balance takes what is given and won: a second one mustn't cover the words
        var bank = CoinsEffects.Instance.StatView;
        Wallet.Pay(1, "Test");
        Wait(1);
        // A payment must not open the bank by itself while the message shows a balance. Asked for
        // explicitly, the bank stands beside that balance.
        Assert.False(bank.Running);
        CoinsEffects.Instance.ShowBank();
        Assert.Equal(message.GetBelow<CurrencyStatView>()!.Object.SeenBeside(bank.Object).X, bank.Object.Position.X, 0.01f);
        CoinsEffects.Instance.HideBank();
        Assert.Same(message.GetBelow<CurrencyStatView>()!.CoinsTarget, TransformPositionManager.CoinDestination);

        InFullScreen(() => Play("scatter-prize"));
        Assert.Equal((false, true), Seen());

        void Play(string feature)
        {
            var forced = SlotMachine.Current.ForceFeature(feature);
            SlotsEngine.Instance.PlayerPressSpinButton();
            Wait(25);
            // The wait has a fixed length, so this tells a feature that never came from one that
            // came and behaved wrongly.
            Assert.True(forced.HasCome, feature + " didn't come.");
        }

        void InFullScreen(Action play)
        {
            // The same type is passed on entering and on leaving, so that the request made here is
            // the one withdrawn. In between, neither the message nor the bar may be seen.
            FullScreenManager.Instance!.GoFullScreen(GetType(), true, hideReels: false);
            play();
            Assert.Equal((false, false), Seen());
            FullScreenManager.Instance.GoFullScreen(GetType(), false, hideReels: false);
            Wait(2);
        }
    }
}
