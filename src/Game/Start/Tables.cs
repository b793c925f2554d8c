using System.Runtime.CompilerServices;

namespace Brightwin;

/// <summary>
/// The ordered lists in which features have a part. They stand here because what goes through them lies below the features
/// and doesn't know them.
/// </summary>
static class Tables
{
    /// <summary>Before anything else of the game runs: the sampler and single scenes go without its start.</summary>
#pragma warning disable CA2255 // the game is an application in several projects
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Fill()
    {
        FeatureAnswers.Fill();
        PlayerSteps.Fill();
        SceneSteps.Fill();
        SpinSteps.Fill();
        WinSteps.Fill();
        LevelUpSteps.Fill();
        LeavingSteps.Fill();
        LobbyRules.Fill();
        PurchaseSteps.Fill();
        SaleLists.Fill();
        LinkSteps.Fill();
        WindowLists.Fill();
        UncollectedPrizes.Fill();
        BonusLists.Fill();
        AdLists.Fill();
        ReportParts.Fill();
    }
}
