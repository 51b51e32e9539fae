namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>How the icons of a reward fly to their counters. Vectors hold a minimum and a maximum.</summary>
public sealed class PartRewardAnimationSettings
{
    public int PartsInPack = 7;
    /// <summary>The percentage of a pack's icons that must have started before the next pack starts.</summary>
    public int PercentsBetweenCreatePacks = 100;
    public int PercentsBetweenMoveParts = 100;
    public float EnableTime = 0.2f, DisableTime = 0.1f;
    public Vector2 MovingDelay = new(0.05f, 0.2f), MovingTime = new(0.55f, 0.7f), ParabolicPower = new(5, 55), StartPositionOffset = new(90, 150);

    /// <summary>Set when all icons shall arrive at once.</summary>
    public bool IsHurried { get; set; }

    /// <summary>How far the icon is off the straight line: 0 at both ends, 1 in the middle.</summary>
    public static float ParabolicCurve(float way) => 4 * way * (1 - way);
    public static float MoveCurve(float way) => way * way * (2 - way);
}
