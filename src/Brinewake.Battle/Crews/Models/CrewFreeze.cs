/*
 * Grows ice around its object and later shrinks it away. Enable starts a countdown that OnFrame
 * turns into a scale. Melt stops the countdown and leaves the scale to a tween, which ends by
 * destroying the object.
 */
namespace Brinewake.Battle.Crews.Models;

/// <summary>The ice that grows around a frozen sailor or gun.</summary>
public sealed class CrewFreeze : Component
{
    const float MeltSeconds = 0.2f;

    public required SceneObject iceObject;
    public float appearTimeMin = 0.2f, appearTimeMax = 0.4f;

    float appearTime = 1, appearTimer = -1;

    protected override void OnCreated() => iceObject.Active = false;

    public void Enable()
    {
        appearTime = appearTimer = World.Random.Effects.Range(appearTimeMin, appearTimeMax);
        iceObject.Scale = Vector3.Zero;
        iceObject.Active = true;
    }

    /// <summary>Lets the ice melt, and then removes itself.</summary>
    public void Melt()
    {
        // Otherwise OnFrame would go on setting the scale against the tween.
        appearTimer = -1;
        Tween(iceObject.Scale.X, 0, MeltSeconds, size => iceObject.Scale = new(size)).Then(Object.Destroy);
    }

    protected override void OnFrame(float seconds)
    {
        if (appearTimer <= 0) return;
        appearTimer -= seconds;
        // With an appearTime of 0.4 and 0.1 left, the scale is 1 - 0.25 = 0.75.
        iceObject.Scale = new(Math.Clamp(1 - appearTimer / appearTime, 0, 1));
    }
}
