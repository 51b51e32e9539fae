/*
 * Moves the object up or down each frame by a random step scaled with the sine of time, so it
 * rises for about 3.14 seconds and sinks for as long, while turning by random steps in one
 * direction.
 */
namespace Brinewake.Battle.Spare;

/// <summary>A gull that circles at a changing height.</summary>
public sealed class RandomHeightBird : Component
{
    float time;

    protected override void OnFrame(float seconds)
    {
        time += seconds;
        var chance = World.Random.Effects;
        Object.WorldPosition += Vector3.UnitY * (MathF.Sin(time) * chance.Range(0.01f, 0.1f));
        Object.Rotation *= Turning.FromYaw(chance.Range(0.1f, 0.6f));
    }
}
