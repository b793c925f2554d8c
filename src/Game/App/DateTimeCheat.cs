namespace Brightwin;

/// <summary>The game clock, which every rule of the game asks for the time.</summary>
public static class DateTimeCheat
{
    public static DateTime UtcNow => Time.UtcNow;
}
