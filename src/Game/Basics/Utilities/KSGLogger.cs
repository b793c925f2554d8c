/*
 * Passes a message on to the engine's log at the level of the method called if CompanyDevice is
 * true at that moment, else drops it.
 */
namespace Brightwin;

/// <summary>Log lines that only the maker's test devices write.</summary>
public static class KSGLogger
{
    public static void Log(string message)
    {
        if (CompanyDevices.CompanyDevice) Engine.Log.Info(message);
    }

    public static void LogWarning(string message)
    {
        if (CompanyDevices.CompanyDevice) Engine.Log.Warn(message);
    }

    public static void LogError(string message)
    {
        if (CompanyDevices.CompanyDevice) Engine.Log.Error(message);
    }
}
