namespace Brinewake.Profile;

/// <summary>The player's own profile, and what the screens of one run hand to each other.</summary>
public static partial class UserProfile
{
    static readonly PerWorld<UserProfileState> state = new();

    /// <summary>None before the login.</summary>
    public static ProfileData Instance { get => state.Value.Instance!; set => state.Value.Instance = value; }
    public static BattleParameters? battleParameters { get => state.Value.battleParameters; set => state.Value.battleParameters = value; }
    public static BattleType currentBattleType { get => state.Value.currentBattleType; set => state.Value.currentBattleType = value; }
}
