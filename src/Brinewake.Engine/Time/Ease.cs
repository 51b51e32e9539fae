/*
 * Maps progress t from 0 to 1 onto an eased share of the way, with most Out forms made by
 * mirroring their In form.
 */
namespace Brinewake.Engine.Time;

public static class Ease
{
    public static float Linear(float t) => t;
    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => 1 - InQuad(1 - t);
    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => 1 - InCubic(1 - t);
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    /// <summary>
    /// Dips below 0 first: t = 0.5 gives about -0.088.
    /// </summary>
    public static float InBack(float t) => t * t * (2.70158f * t - 1.70158f);
    public static float OutBack(float t) => 1 - InBack(1 - t);
    public static float InOutBack(float t) => t < 0.5f ? InBack(2 * t) / 2 : 1 - InBack(2 - 2 * t) / 2;
    public static float OutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));
    /// <summary>
    /// With InQuad, 0.25 gives 0.125 and 0.75 gives 0.875.
    /// </summary>
    public static Func<float, float> InOut(Func<float, float> into) => t => t < 0.5f ? into(2 * t) / 2 : 1 - into(2 - 2 * t) / 2;
}
