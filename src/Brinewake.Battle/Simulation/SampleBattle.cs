/*
 * Starts a skirmish between two named builds, with names, avatars and ratings taken from the
 * component's fields. ShowSample lets BuildProfiles create the sides, changes them through
 * UserProfile.battleParameters, sets the weather and only then loads the battle scene.
 */
namespace Brinewake.Battle.Simulation;

/// <summary>Shows a battle between two builds.</summary>
public sealed class SampleBattle : Component, ISample
{
    public string player = "SkirmishEnemy2", enemy = "SkirmishEnemy2";
    public string playerName = "", enemyName = "", playerAvatar = "", enemyAvatar = "";
    /// <summary>For the player's ship.</summary>
    public string amulet = "";
    public int playerRating, enemyRating;
    public EnvironmentEffectsManager.EnvironmentName weather;

    public void ShowSample()
    {
        BuildProfiles.Meet(player, enemy);
        // Must follow Meet, which sets the type to FakeEditor.
        UserProfile.currentBattleType = BattleType.Skirmish;
        // Create named each profile after its build; the assignments below replace that.
        var sides = UserProfile.battleParameters!;
        (sides.playerProfile.name, sides.playerProfile.avatarId, sides.playerProfile.skirmishRating) = (playerName, playerAvatar, playerRating);
        (sides.enemyProfile.name, sides.enemyProfile.avatarId, sides.enemyProfile.skirmishRating) = (enemyName, enemyAvatar, enemyRating);
        sides.playerProfile.level = 14;
        // Amulets are stored per ship, so the list is filed under the id of the active ship, which
        // Meet made "player".
        if (amulet.Length > 0) sides.playerProfile.amuletsStorage.equippedAmuletsDefault[sides.playerProfile.activeShip] = [amulet];
        EnvironmentEffectsManager.Instance.SetEnvironmentEffects(weather);
        BattleLogic.LoadBattleScene();
    }
}
