using System.Text;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server;

/// <summary>The game rules service, which runs on the device but answers like a server. Only it changes the player's document.</summary>
/// <remarks>Its state is read from the player's slot at login, and every change is written back there.</remarks>
/// <param name="saveProfile">Sends a document to the slot and calls back once the server has it.</param>
public sealed partial class ServerSimulator(Action<string, Action> saveProfile)
{
    const string LocalCopy = "ServerUserProfile.txt";
    const int OldestConvertible = 3;

    static readonly PerWorld<Shared> shared = new();

    /// <summary>Hard currency granted for a lost or converted profile.</summary>
    public static int HardCompensation { get => shared.Value.hardCompensation; set => shared.Value.hardCompensation = value; }
    public static int ConversionVariableCompensation
    {
        get => shared.Value.conversionVariableCompensation;
        set => shared.Value.conversionVariableCompensation = value;
    }
    public static bool PlayerWasCompensated { get => shared.Value.playerWasCompensated; private set => shared.Value.playerWasCompensated = value; }
    public static bool profileWasConverted { get => shared.Value.profileWasConverted; private set => shared.Value.profileWasConverted = value; }
    public static int RealServerPlayerId { get => shared.Value.realServerPlayerId; private set => shared.Value.realServerPlayerId = value; }
    public static void SetRealServerProfileId(int playerId) => RealServerPlayerId = playerId;

    sealed class Shared
    {
        public int hardCompensation, conversionVariableCompensation, realServerPlayerId;
        public string serverName = "local";
        public AbstractShipGenerator? shipGenerator;
        public bool playerWasCompensated, profileWasConverted;
    }

    readonly string profileLocalPath = Path.Combine(Device.Current.SavedFolder, LocalCopy);
    /// <summary>The document as it was at login.</summary>
    string? loginState;

    /// <summary>The document in memory; null before the login.</summary>
    public SimulatorProfileContainer userData { get; private set; } = null!;

    /// <summary>Handles the login: reads the text of the player's slot and returns a copy of its profile.</summary>
    public ServerProfileData InitProfile(string? profileData)
    {
        IsSavingBlocked = false;
        profileData = pending.NewerThan(profileData);
        var isWiped = TryWipe(profileData);
        var owed = 0;
        if (isWiped || string.IsNullOrEmpty(profileData)) (profileData, owed) = ("", Math.Max(0, HardCompensation));
        KeepLoginState(profileData);
        InitProfileAndData();
        if (profileWasConverted) owed += GameParameters.profileConversionCompensation + ConversionVariableCompensation;
        PlayerWasCompensated = owed > 0;
        HardCompensation = owed;
        if (profileData != "" && userData.profile.WinAllPredefinedSkirmishEnemies())
            userData.unreportedAbsence = Math.Max(0, Utils.GetCurrentTime() - userData.modifyTime);
        userData.profile.sessionsNum++;
        userData.profile.hardCash += owed;
        userData.Modified();
        SaveProfileData(userData);
        return ServerDataConverter.Deserialize<ServerProfileData>(ServerDataConverter.Serialize(userData.profile))!;
    }

    /// <summary>The file is only needed for the next start, so a full disk must not prevent this one.</summary>
    void KeepLoginState(string text)
    {
        loginState = text;
        try
        {
            if (text == "") SafeFile.Delete(profileLocalPath);
            else SafeFile.Write(profileLocalPath, Encoding.UTF8.GetBytes(text));
        }
        catch (IOException fault) { World.Current.Log.Warn("The profile cannot be kept on this device: " + fault.Message); }
    }

    public void InitProfileAndData()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        InitProfile();
    }

    /// <summary>Returns to the state of the login.</summary>
    public void InitProfile()
    {
        userData = LoadProfile(loginState ??= File.Exists(profileLocalPath) ? File.ReadAllText(profileLocalPath) : "");
        LeftArmada.End(userData);
        StoredMoments.Correct(userData);
        userData.CreateLeagueData();
        ServerEventsManager.SetupPlayerContainer(userData);
        MissionsManager.CheckDailyTasks(userData);
        MissionsManager.CheckAchievements(userData);
        MissionsManager.CheckFactionMissions(userData);
        InitBattlePass();
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.Login);
        // The client receives the whole profile.
        MissionsManager.ClearComplitedTasks();
    }

    /// <summary>After a crash, the battle counts as never begun.</summary>
    static void EndBrokenBattle(SimulatorProfileContainer container)
    {
        if (container.battleStake is not { } taken) return;
        taken.Return(container.profile);
        (container.battleStake, container.ArmadaManager) = (null, null);
    }

    /// <summary>Whether the document was written by a newer version of the game. It is then left unchanged.</summary>
    public bool IsTooNew(string? slotText)
    {
        var newest = pending.NewerThan(slotText);
        if (string.IsNullOrEmpty(newest) || ReadVersion(JToken.Parse(newest)) is var version && version <= SimulatorProfileContainer.CurrentVersion)
            return false;
        World.Current.Log.Warn($"The stored profile has version {version}; this game reads up to {SimulatorProfileContainer.CurrentVersion}");
        return true;
    }

    static int ReadVersion(JToken document) =>
        (int?)document.SelectToken("$.version") ?? throw new InvalidDataException("The stored profile has no version");

    /// <summary>Documents older than the third format are not converted: the player starts again and is compensated.</summary>
    public static bool TryWipe(string? profileData)
    {
        if (string.IsNullOrEmpty(profileData)) return false;
        var document = JToken.Parse(profileData);
        if (ReadVersion(document) >= OldestConvertible) return false;
        int Read(string key) => (int?)document.SelectToken("$.profile." + key) ?? 0;
        HardCompensation = Read("soft_cash") / 1000 + Read("level") * 10 + Read("hard_cash");
        return true;
    }

    SimulatorProfileContainer LoadProfile(string text)
    {
        profileWasConverted = false;
        if (text == "") return CreateFirstState();
        var container = GetProfileFromString(text);
        if (ProfileConverter.NeedDeleteProfile(container))
        {
            World.Current.Log.Warn(" -- Profile reset. Reason: old version, tutorial not completed.");
            return CreateFirstState();
        }
        EndBrokenBattle(container);
        ConversionVariableCompensation = 0;
        profileWasConverted = ProfileConverter.TryConvert(container, text, WithdrawnContent.SetAside);
        if (profileWasConverted) SaveProfileData(container);
        UpdateShipsEquipment(container);
        return container;
    }

    /// <summary>Stored at once, so that a failed operation restores the same new player instead of creating another.</summary>
    SimulatorProfileContainer CreateFirstState()
    {
        var container = CreateNewUser();
        loginState = ServerDataConverter.Serialize(container);
        return container;
    }

    /// <summary>An empty text means a new player. An unreadable one does not: it may be all that is left of an old one.</summary>
    public static SimulatorProfileContainer GetProfileFromString(string json)
    {
        if (string.IsNullOrEmpty(json)) return CreateNewUser();
        var container = ServerDataConverter.Deserialize<SimulatorProfileContainer>(json)
            ?? throw new InvalidDataException("The stored text holds no profile");
        container.profile.CheckFields();
        return container;
    }

    /// <summary>Starts a new player.</summary>
    public void ResetProfile()
    {
        userData = CreateNewUser();
        SaveProfileData(userData);
        KeepLoginState(ServerDataConverter.Serialize(userData));
        InitProfile();
    }
}
