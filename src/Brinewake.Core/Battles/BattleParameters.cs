namespace Brinewake.Core.Battles;

/// <summary>Set-up of the next battle.</summary>
public sealed class BattleParameters
{
    public int sceneNumber;
    /// <summary>If false, the battle stops once its end is announced, and no result is reported.</summary>
    public bool breakOnBattleEnd = true;
    public bool showResultScreen = true;
    /// <summary>Booster that a short event gives to both sides.</summary>
    public string eventBooster = "";
    public required ProfileData playerProfile, enemyProfile;
}
