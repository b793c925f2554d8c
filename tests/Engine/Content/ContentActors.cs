using System.Numerics;

namespace Brightwin.Tests;

public enum Mood { Calm, Merry }

/// <summary>A window-like component that refers to what lies below it.</summary>
public class Theatre : Component
{
    public Label caption;
    public Label? subtitle;
    public SceneObject[] seats = [];
    public Cup? cup;
    public Template<Cup>? cupTemplate;
    public Event OnOpened = new();

    public List<string> Heard { get; } = [];

    void Close() => Heard.Add("close");

    void Pick(int number) => Heard.Add("pick" + number);

    void Told(string what) => Heard.Add("told " + what);
}

/// <summary>Has one field of every kind of value.</summary>
public class Cup : Component
{
    public int count;
    public float weight;
    public bool full;
    public decimal price;
    public string label = "";
    public Mood mood;
    public Color tint;
    public Vector2 flat;
    public Vector3 spot;
    public Vector4 area;
    public int[] numbers = [];
    public Vector2[] points = [];
    public List<string> words = [];
    public DateTime made;
    [Names("gem")] public string gem = "";
    public Coin? coin;
    public List<Coin> coins = [];
    public Event OnPoured = new();
}

/// <summary>A record that also serves as a data asset.</summary>
public class Coin
{
    public Template<Cup>? mould;
    public string metal = "tin";
    public int value = 1;
    public List<int> years = [];
    public Coin? twin;
    public SceneObject? holder;
}

/// <summary>Waits to be shown, like a window.</summary>
[StartsInactive]
public class Curtain : Component;
