namespace Brightwin;

public sealed partial class Player
{
    const string CreditsKey = "player_credits";
    const string LastLoginKey = "player_last_login";
    const string LinkCodeKey = "player_link_code";

    /// <summary>Set from the loss of a record until the server has been asked for it.</summary>
    const string LostKey = "progress_lost";

    /// <summary>The player has begun anew because the files of the one before hold none any more.</summary>
    public bool ProgressWasLost { get; private set; }

    /// <summary>The server has given the lost record back. What only this device knew is gone.</summary>
    public bool ProgressCameBack { get; private set; }

    /// <summary>The server hasn't been asked for the lost record yet.</summary>
    internal bool WantsLostRecord => Prefs.HasKey(LostKey);

    /// <summary>The game is sampled and ends with its world: nothing of this player is written down.</summary>
    internal bool IsOnlyMeasured { get; set; }

    /// <summary>The player was made when the game began.</summary>
    public bool IsInFirstSession { get; private set; }

    /// <summary>Loads the stored player, or makes a new one, and saves at once. Called once a run.</summary>
    public void Load()
    {
        Prefs.Store.FallBackWithout(key_created);
        playerCreated = Prefs.GetInt(key_created) < 1;
        if (playerCreated && (Prefs.Store.FoundDamage || ServerSecret.Owner != Unregistered)) Prefs.SetInt(LostKey, 1);
        ProgressWasLost = Prefs.HasKey(LostKey);
        playerLoaded = !playerCreated;
        if (playerCreated)
        {
            IsInFirstSession = true;
            // the server is asked before anybody registers anew: its record is ahead of this one, and so comes with the first reply
            CreateNewPlayer(ServerSecret.Owner);
            Properties = new();
            Properties.CreateNew();
        }
        else
        {
            LoadFromLocal();
            Properties = new();
            Properties.LoadFromLocal();
            Properties.UpgradePlayerEconVersion(this);
        }
        GainsBeforeReply.Current.Begin(this);
        SaveState(true);
        // a step of a spin may count what it likes after the spin's save: it is on the disk with it
        PrefsSerializationManager.Saving += () =>
        {
            if (!IsOnlyMeasured) Write(all: true);
        };
        App.DataReady.Add(CBDataReady);
    }

    /// <summary>Begins again with the player's id; nothing is saved.</summary>
    public void HardReset()
    {
        CreateNewPlayer(id);
        linkCode = "";
        Properties = new();
        Properties.CreateNew();
    }

    /// <summary>
    /// Wipes the device and leaves nothing on it but a new player's record with this id. The game must end after this: its
    /// features still hold the old player, and whatever they save is dropped.
    /// </summary>
    public void BeginAnew()
    {
        CurrencyMode.resetData();
        Prefs.DeleteAll();
        StoredRecords.Forget();
        HardReset();
        ServerHandler.OweReset();
        WriteKeys();
        Properties.Save(true);
        Prefs.Store.Seal();
    }

    /// <summary>Writes the record's own keys and asks for a save.</summary>
    public void Save()
    {
        WriteKeys();
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>The record, with its properties and the records of the features when the save is full.</summary>
    public void SaveState(bool fullSave)
    {
        if (IsOnlyMeasured) return;
        Write(fullSave);
        PrefsSerializationManager.SavePlayerPrefs();
        D.Log(DFilters.dev.NA, DFilters.g.DATA, D.vLog, null, fullSave ? "The whole player is saved" : "The player's counters are saved");
    }

    void Write(bool all)
    {
        WriteKeys();
        try
        {
            Properties.Save(all);
            if (all) StoredRecords.WriteAll();
        }
        catch (Exception e)
        {
            D.LogClientError($"Player :: WARNING exception while saving player properties : {e.Message}, {e.StackTrace}");
        }
    }

    void WriteKeys()
    {
        StoredFields.Save(this);
        Prefs.SetString(CreditsKey, StoredText.Whole(_credits));
        CurrencyMode.storeData();
    }

    /// <summary>Writes only what changes with every spin.</summary>
    public void SoftSave()
    {
        if (!IsOnlyMeasured) SoftSaved.Save(this);
    }

    void CreateNewPlayer(string newId)
    {
        var fresh = new Player
        {
            id = newId,
            uuid = DeviceIdPlugin.GetDeviceId(),
            clientCreated = 1,
        };
        StoredFields.Copy(fresh, this);
        country = "";
        _credits = Economy.initialCredits;
        isNew = true;
        lastLoad = DateTimeCheat.UtcNow;
        Economy.setLevel(1);
    }

    void LoadFromLocal()
    {
        var now = DateTimeCheat.UtcNow;
        created_at = last_purchase = now.AddDays(-1);
        last_daily_credits = last_free_credits = now;
        MaxItemPurchased = LastItemPurchased = "";
        // the first version of the VIP table stored no number
        vip_econ = 1;
        StoredFields.Load(this);
        VipProgress.ConvertVIPVersion(this);
        level = _level;
        _credits = LoadCredits();
        if (!StoredText.TryDecimal(Prefs.GetString("player_experience"), out _)) _experience = Prefs.GetInt("player_experience");
        MoveToProtected(LinkCodeKey, code => linkCode = code);
        // settings that come from another device, or are older than the secret, name another player
        if (ServerSecret.Owner is var owner and not Unregistered) id = owner;
        else ServerSecret.Owner = id;

        lastLoad = StoredText.TryDate(Prefs.GetString(LastLoginKey), out var stored) ? stored : now;
        TimeSinceLastLogin = now - lastLoad;
        Prefs.SetString(LastLoginKey, StoredText.Of(now));
        Economy.setLevel(level);
        Log.Info("Player(). Done loading from local");
    }

    /// <summary>Some devices wrote a fraction behind a comma, and older versions a whole number.</summary>
    static decimal LoadCredits()
    {
        var text = Prefs.GetString(CreditsKey);
        if (text.LastIndexOf(',') is var comma and >= 0) text = text[..comma];
        if (StoredText.TryDecimal(text, out var credits)) return Math.Max(0, credits);
        Log.Warn("Parsing credits the old way.");
        return Math.Max(0, Prefs.GetInt(CreditsKey));
    }

    /// <summary>A secret that an older version left in the plain settings goes where it belongs.</summary>
    internal static void MoveToProtected(string key, Action<string> keep)
    {
        if (!Prefs.HasKey(key)) return;
        keep(Prefs.GetString(key));
        Prefs.DeleteKey(key);
    }
}
