namespace Brinewake.Core.Wiring;

/// <summary>Turns an empty world into this game.</summary>
public static class GameStart
{
    /// <summary>What every game needs, also a test or a battle without a lobby.</summary>
    public static void Prepare(World world) => world.Translate = key => Localization.Instance.Get(key);
}
