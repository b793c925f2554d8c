namespace Brightwin;

/// <summary>The games that the data-driven three-reel machine can be.</summary>
public enum FactoryMode
{
    RizOdodorav = 0,
    VidavuzovOduror = 1,
    ZirEda = 2,
    ZuvuRedovoVeve = 3,
    DiroRavidUrado = 4,
    VudevazOdere = 5,
}
