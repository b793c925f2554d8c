/*
 * Checks small pieces of the machine screen against a Knight machine: labels that show a machine
 * variable, loaders of the level's own scenery, and the message of an empty balance. The
 * constructor sets the level before the engine gets its machine and then lets ten frames pass.
 * Make builds a component on an inactive object, and tests then change the machine, post notices
 * or let time pass and look at the result.
 */
namespace Brightwin.Tests;

public sealed class ScreenPieceTests : IDisposable
{
    readonly World world = new();

    public ScreenPieceTests()
    {
        LevelManager.CurrentLevel = new() { levelName = "Knight", machineType = MachineType.Knight };
        SlotsEngine.Instance.SetMachine(MachineType.Knight, default, 1);
        for (var frames = 0; frames < 10; frames++) world.Step();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The object stays inactive until the callback has set the fields, so code that runs on
    /// activation already sees them. A Label is added before the component, which lets the callback
    /// fetch it from the same object.
    /// </summary>
    static T Make<T>(Action<T> set) where T : Component, new()
    {
        var place = new SceneObject(typeof(T).Name);
        place.SetActive(false);
        place.Add<Label>();
        var piece = place.Add<T>();
        set(piece);
        place.SetActive(true);
        return piece;
    }

    [Theory]
    [InlineData(SetLabelToMachineVariable.MachineVariables.FreeSpinsRemaining, "3")]
    [InlineData(SetLabelToMachineVariable.MachineVariables.RespinsRemaining, "1")]
    [InlineData(SetLabelToMachineVariable.MachineVariables.CreditWinningsMult, "X4")]
    [InlineData(SetLabelToMachineVariable.MachineVariables.LastWin, "1,235")]
    public void Labels_follow_the_machine(SetLabelToMachineVariable.MachineVariables variable, string expected)
    {
        var label = Make<SetLabelToMachineVariable>(piece => (piece.machineVariable, piece.label) = (variable, piece.Object.Get<Label>()!)).label;
        world.Step();
        var machine = SlotMachine.Current;
        machine.InsertToken(SpinType.FREESPIN, 1, 3);
        machine.InsertToken(SpinType.RESPIN, 1, 1);
        (((Machines.KnightSlotMachine)machine).freegameMult, machine.lastWin) = (4, 1234.5m);
        // Changing the machine does not touch the text by itself; a notice has to come.
        Assert.NotEqual(expected, label.text);

        // A notice that names another variable must leave the label alone, whereas the end of a
        // spin refreshes it whatever it shows.
        NotificationCenter.Post("UpdateLabelToMachineVariable", data: new() { ["VariableType"] = SetLabelToMachineVariable.MachineVariables.LinesPlayed });
        Assert.NotEqual(expected, label.text);
        NotificationCenter.Post("OnSpinEnded");
        Assert.Equal(expected, label.text);
    }

    [Fact]
    public void A_machine_brings_its_own_pieces()
    {
        var piece = SceneObject.Store("Torch");
        _ = new SceneObject("Flame", piece);
        LevelManager.CurrentLevel.AdditionalMachineUI_Background = [new(piece)];
        var place = Make<LoadUIFromLevelDefinition>(loader => (loader.layer, loader.Object.Layer) = (LoadUIFromLevelDefinition.Layer.Background, "Reels"));
        var other = Make<LoadUIFromLevelDefinition>(_ => { });
        world.Step();

        // The copied Torch is the single child of the loader and Flame is its child, so the
        // loader's scene layer has to reach further down than the top of the copy.
        Assert.Equal("Reels", Assert.Single(place.Object.Children).Children[0].Layer);
        // This loader keeps its default layer, for which the level has no piece.
        Assert.Empty(other.Object.Children);
    }

    [Fact]
    public void The_message_of_an_empty_balance_goes_each_time_by_itself()
    {
        var message = Resources.Load<Template<OutOfCreditsMessage>>("prefabs/MonolithWindows/MachineScreen/OutOfCreditsMessage")!.Copy();
        // The second round shows that a message which has faded out comes back at full alpha and
        // with its whole time: still opaque after 4.2 seconds, inactive by 5.
        for (var time = 0; time < 2; time++)
        {
            message.Object.SetActive(true);
            Run(4.2f);
            Assert.Equal(1, message.Get<Panel>()!.alpha);
            Run(0.8f);
            Assert.False(message.Object.ActiveSelf);
        }
    }

    void Run(float seconds)
    {
        for (var left = seconds; left > 0.001f; left -= 1 / 60f) world.Step();
    }
}
