/*
 * Writes the Facebook id, login state and membership ID into the caller's dictionary, replacing
 * equal keys; without a SocialManager the last is empty.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>The player's accounts, for the reports.</summary>
static class SocialFacts
{
    public static void AddAccounts(Player player, Facts facts)
    {
        facts["fbauid"] = FacebookPlugin.userFbid;
        facts["Login Facebook"] = FacebookPlugin.IsLoggedIn;
        facts["Membership ID"] = SocialManager.Exists ? SocialManager.MemberId : "";
    }
}
