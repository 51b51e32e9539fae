namespace Brinewake.Core.Skirmish;

/// <summary>Names of computer opponents: a nickname and a name each, in unique combinations.</summary>
public static class RivalNames
{
    static Localization Texts => Localization.Instance;
    static int Count => Texts.EnemyNames1Count * Texts.EnemyNames2Count;

    public static string Draw() => Get(Utils.Random(0, Count));

    public static string Get(int number)
    {
        var (nickname, name) = Parts(number);
        return Texts.GetEnemyName(nickname, name);
    }

    /// <summary>For opponents who are stored for players of all languages, see <see cref="ProfileData.GetLocalizedName"/>.</summary>
    public static string GetIndexes(int number)
    {
        var (nickname, name) = Parts(number);
        return ServerSimulator.GetEnemyName(nickname, name);
    }

    /// <summary>Consecutive numbers differ in both parts.</summary>
    static (int Nickname, int Name) Parts(int number)
    {
        var (round, nickname) = Math.DivRem(number, Texts.EnemyNames1Count);
        return (nickname, (nickname + round) % Texts.EnemyNames2Count);
    }
}
