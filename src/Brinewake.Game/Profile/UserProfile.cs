namespace Brinewake.Profile;

/// <summary>The player's own profile, and what the screens of one run hand to each other.</summary>
public static partial class UserProfile
{
    static readonly PerWorld<UserProfileState> state = new();

    /// <summary>None before the login.</summary>
    public static ProfileData Instance { get => state.Value.Instance!; set => state.Value.Instance = value; }
    public static BattleParameters? battleParameters { get => state.Value.battleParameters; set => state.Value.battleParameters = value; }
    /// <summary>The server has sent design tables: they go before the built-in ones.</summary>
    public static bool TablesLoaded { get => state.Value.TablesLoaded; set => state.Value.TablesLoaded = value; }
    public static BattleType currentBattleType { get => state.Value.currentBattleType; set => state.Value.currentBattleType = value; }
}
