namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>How the pictures of a reward fly. Pairs are the least and the most.</summary>
public sealed class PartRewardAnimationSettings
{
    public int PartsInPack = 7;
    /// <summary>How many of a pack's parts must be under way before the next pack starts.</summary>
    public int PercentsBetweenCreatePacks = 100;
    public int PercentsBetweenMoveParts = 100;
    public float EnableTime = 0.2f, DisableTime = 0.1f;
    public Vector2 MovingDelay = new(0.05f, 0.2f), MovingTime = new(0.55f, 0.7f), ParabolicPower = new(5, 55), StartPositionOffset = new(90, 150);

    /// <summary>The way out to the side and back.</summary>
    public static float ParabolicCurve(float way) => 4 * way * (1 - way);
    public static float MoveCurve(float way) => way * way * (2 - way);
}
