namespace Brinewake.Core.Skirmish;

/// <summary>The captains of this sea. Each has a nickname and a name, and no two share both.</summary>
public static class RivalNames
{
    static Localization Texts => Localization.Instance;
    static int Count => Texts.EnemyNames1Count * Texts.EnemyNames2Count;

    public static string Draw() => Get(Utils.Random(0, Count));

    /// <summary>Neighbours differ in both.</summary>
    public static string Get(int number)
    {
        var (round, nickname) = Math.DivRem(number, Texts.EnemyNames1Count);
        return Texts.GetEnemyName(nickname, (nickname + round) % Texts.EnemyNames2Count);
    }
}
