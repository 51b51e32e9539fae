namespace Brinewake.Battle.Crews.Abilities;

static class AttackSpeed
{
    /// <summary>
    /// Converts a speed-up to a reduction of the attack time: 2 reduces it by half, 4 only by a quarter. At 1 nothing would be left of it, so values
    /// up to 1 are ignored.
    /// </summary>
    public static DataParameter Mod(float timeSpeedUp) => new($"-{(timeSpeedUp > 1 ? Math.Round(100.0 / timeSpeedUp) : 0)}%");
}
