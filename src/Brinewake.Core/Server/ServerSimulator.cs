using System.Text;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server;

/// <summary>
/// The game rules service: the only writer of the player's document. It runs on the device and answers as a server would.
/// Its state counts from the slot text read at login; every change goes back into the slot.
/// </summary>
/// <param name="saveProfile">Sends a document to the slot and calls back once the server has it.</param>
public sealed partial class ServerSimulator(Action<string, Action> saveProfile)
{
    const string LocalCopy = "ServerUserProfile.txt";
    const int OldestConvertible = 3;

    static readonly PerWorld<Shared> shared = new();

    /// <summary>Hard currency that a lost or converted profile is worth.</summary>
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
    /// <summary>The document as the login found it; empty for a new player.</summary>
    string? loginState;

    /// <summary>The document in memory; none before the login.</summary>
    public SimulatorProfileContainer userData { get; private set; } = null!;

    /// <summary>The login: takes the text of the player's slot and gives back a copy of the profile in it.</summary>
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
        userData.profile.sessionsNum++;
        userData.profile.hardCash += owed;
        userData.Modified();
        SaveProfileData(userData);
        return ServerDataConverter.Deserialize<ServerProfileData>(ServerDataConverter.Serialize(userData.profile))!;
    }

    /// <summary>The file is for the next start; a full disk must not keep the player out of this one.</summary>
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

    /// <summary>Starts again from the state of the login.</summary>
    public void InitProfile()
    {
        userData = LoadProfile(loginState ??= File.Exists(profileLocalPath) ? File.ReadAllText(profileLocalPath) : "");
        StoredMoments.Correct(userData);
        userData.CreateLeagueData();
        ServerEventsManager.SetupPlayerContainer(userData);
        MissionsManager.CheckDailyTasks(userData);
        MissionsManager.CheckAchievements(userData);
        MissionsManager.CheckFactionMissions(userData);
        InitBattlePass();
        LeftArmada.End(userData);
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.Login);
    }

    /// <summary>The player went back to an older edition of the game. His document stays as it is.</summary>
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

    /// <summary>Documents from before the third format are not converted: the player starts anew and is paid for it.</summary>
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
        ConversionVariableCompensation = 0;
        if (ProfileConverter.TryConvert(container, text))
        {
            SaveProfileData(container);
            profileWasConverted = true;
        }
        UpdateShipsEquipment(container);
        return container;
    }

    /// <summary>Should an operation fail, the same new player comes back and not another one.</summary>
    SimulatorProfileContainer CreateFirstState()
    {
        var container = CreateNewUser();
        loginState = ServerDataConverter.Serialize(container);
        return container;
    }

    /// <summary>An empty text is a new player. One that cannot be read never is: it may be all that is left of an old one.</summary>
    public static SimulatorProfileContainer GetProfileFromString(string json)
    {
        if (string.IsNullOrEmpty(json)) return CreateNewUser();
        var container = ServerDataConverter.Deserialize<SimulatorProfileContainer>(json)
            ?? throw new InvalidDataException("The stored text holds no profile");
        container.profile.CheckFields();
        return container;
    }

    /// <summary>The player starts anew.</summary>
    public void ResetProfile()
    {
        userData = CreateNewUser();
        SaveProfileData(userData);
        KeepLoginState(ServerDataConverter.Serialize(userData));
        InitProfile();
    }
}
