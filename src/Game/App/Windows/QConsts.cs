namespace Brightwin;

/// <summary>Places of windows in the queue; the lowest comes first.</summary>
public static class QConsts
{
    public const int LoginWelcome = 100;
    public const int LoadingScreen = 103;
    public const int GDPR = 50;
}
