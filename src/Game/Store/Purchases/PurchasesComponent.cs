using System.Collections;

namespace Brightwin;

/// <summary>Starts billing with the game, and again at each return while it isn't ready.</summary>
public sealed class PurchasesComponent : AppComponent
{
    const float SecondsBeforeInventory = 1;

    public PurchasesComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName)
    {
        componentName = nameof(PurchasesComponent);
        App.DataReady.Add(App.Purchases.BeginDelivery);
    }

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread()
    {
        Log.Info("InitPurchasing!");
        // it has to listen before the service reports what is unresolved
        _ = PurchasesHandler.Instance;
        App.Purchases.Init(App.Configuration?.appConfig.Key("googlePlayKey") ?? "");
        App.Purchases.Logging = true;
        App.Purchases.SetPurchaseables(StoreConfig.Current.GetSkus());
        // what others put off ends with a change of the scene, and a start has one within that second
        GoogleIAPManager.Instance.StartRoutine(QueryInventory());
    }

    public override void onApplicationPause(bool pauseStatus)
    {
        if (!pauseStatus && !App.Purchases.Initialized) initializeOnMainThread();
    }

    static IEnumerator QueryInventory()
    {
        yield return Wait.Seconds(SecondsBeforeInventory);
        if (App.Purchases.Logging)
        {
            Log.Info("SKUS " + PrettyPrint.printJSON(StoreConfig.Current.GetSkus()));
            Log.Info("IDS " + PrettyPrint.printJSON(StoreConfig.Current.GetIds()));
        }
        App.Purchases.QueryInventory(StoreConfig.Current.GetSkusBy(StoreConfig.Category.INAPP), StoreConfig.Current.GetSkusBy(StoreConfig.Category.SUBS));
    }
}
