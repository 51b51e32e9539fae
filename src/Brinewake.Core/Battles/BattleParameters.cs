namespace Brinewake.Core.Battles;

/// <summary>The next battle.</summary>
public sealed class BattleParameters
{
    public int sceneNumber;
    /// <summary>False: the battle stops once its end is announced, and nothing is reported.</summary>
    public bool breakOnBattleEnd = true;
    public bool showResultScreen = true;
    /// <summary>The booster that a short event gives to both sides.</summary>
    public string eventBooster = "";
    public required ProfileData playerProfile, enemyProfile;
}
