namespace Brinewake.Core.Skirmish;

/// <summary>Names of computer opponents: a nickname and a name each, in unique combinations.</summary>
public static class RivalNames
{
    static Localization Texts => Localization.Instance;
    static int Count => Texts.EnemyNames1Count * Texts.EnemyNames2Count;

    public static string Draw() => Get(Utils.Random(0, Count));

    /// <summary>Consecutive numbers differ in both parts.</summary>
    public static string Get(int number)
    {
        var (round, nickname) = Math.DivRem(number, Texts.EnemyNames1Count);
        return Texts.GetEnemyName(nickname, (nickname + round) % Texts.EnemyNames2Count);
    }
}
