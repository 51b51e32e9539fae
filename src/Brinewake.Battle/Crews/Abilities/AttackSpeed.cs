namespace Brinewake.Battle.Crews.Abilities;

static class AttackSpeed
{
    /// <summary>
    /// A speed-up of 2 takes half of the time away, one of 4 a quarter. At 1 the blow would take no time at all: then nothing changes.
    /// </summary>
    public static DataParameter Mod(float timeSpeedUp) => new($"-{(timeSpeedUp > 1 ? Math.Round(100.0 / timeSpeedUp) : 0)}%");
}
