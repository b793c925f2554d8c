namespace Brightwin.Machines;

/// <summary>A small drum of the numbers that a bonus symbol can be worth. It moves in sixtieths of a second, however fast the screen is.</summary>
public sealed class RediruzUvazaZazuzScroller : Component
{
    const float Tick = 1 / 60f, NUMBERSGAP = 0.6f, TopSpeed = 0.5f, SlowSpeed = 0.06f;

    /// <summary>The number at or above the middle, and the one below it.</summary>
    public Label curNum, lastNum;

    /// <summary>Distance between them on the screen.</summary>
    public float pitch = 120;

    public SceneObject numberGo, popup;
    public Label popupLabel;

    int current;
    float height, moveSpeed = 0.0005f, acceleration = 0.0001f, due;
    bool ShowUp, startslow, startStop, isLastTurn;

    /// <summary>The value on which it stops.</summary>
    public int destination { get; set; } = 1;

    public bool ActuralStoped { get; private set; }

    static IReadOnlyList<int> Numbers => RediruzUvazaZazuzSlotMachine.SymbolValues;

    public void Show()
    {
        ShowUp = true;
        numberGo.SetActive(true);
        Pass();
    }

    public void StartSlow() => startslow = true;

    public void StartStop() => startStop = true;

    public void StartPopupAnimation()
    {
        popupLabel.text = curNum.text;
        numberGo.SetActive(false);
        popup.SetActive(true);
    }

    protected override void OnUpdate()
    {
        if (!ShowUp || ActuralStoped) return;
        for (due += Time.Delta; due >= Tick && !ActuralStoped; due -= Tick) Step();
        numberGo.LocalPosition = new(0, height / NUMBERSGAP * pitch, 0);
    }

    void Step()
    {
        height -= moveSpeed;
        if (height < 0)
        {
            // begins with the lowest number for all drums, so that they stop in the order in which they tell
            isLastTurn |= startStop && current == 0;
            ActuralStoped = isLastTurn && Numbers[current] == destination;
            height = ActuralStoped ? 0 : height + NUMBERSGAP;
            if (!ActuralStoped) Pass();
        }
        SpeedControl();
    }

    void Pass()
    {
        lastNum.text = Numbers[current].ToString();
        current = (current + 1) % Numbers.Count;
        curNum.text = Numbers[current].ToString();
    }

    void SpeedControl()
    {
        if (startslow && moveSpeed > SlowSpeed)
        {
            Accelerate(-0.00005f);
            moveSpeed = Math.Max(moveSpeed - acceleration, SlowSpeed);
        }
        else if (!startslow && moveSpeed < TopSpeed)
        {
            moveSpeed += acceleration;
            Accelerate(0.00001f);
        }
    }

    void Accelerate(float change) => acceleration = Math.Clamp(acceleration + change, 0.004f, 0.01f);
}
