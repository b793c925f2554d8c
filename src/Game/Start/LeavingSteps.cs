namespace Brightwin;

/// <summary>The way out of a machine: who asks the player to stay, each once a click, and what leaving sets off.</summary>
static class LeavingSteps
{
    public static void Fill()
    {
        ButtonBackToMenu.offersToStay.Fill(
            ButtonBackToMenu.FreeSpinsAreWon,
            RecoupYourLossesPopup.OpenRecoupYourLosses,
            ButtonBackToMenu.ProgressWouldBeLost);

        ButtonBackToMenu.whatWouldBeLost.Fill(
            UISimTournamentHandler.confirmBeforeBackToMenu,
            ButtonBackToMenu.AskForMachine);

        ButtonBackToMenu.leavingSteps.Fill(
            ButtonBackToMenu.HoldSpins,
            ButtonBackToMenu.TellLeaving,
            ButtonBackToMenu.EndVisit,
            ButtonBackToMenu.LoadLobbySoon,
            ButtonBackToMenu.EndTournamentMode,
            ButtonBackToMenu.HideWinnings);
    }
}
