/*
 * Holds the values behind UserProfile's static properties, which reach it through PerWorld.
 */
namespace Brinewake.Profile;

sealed class UserProfileState
{
    public ProfileData? Instance;
    public BattleParameters? battleParameters;
    public BattleType currentBattleType;
    public bool TablesLoaded;
}
