namespace Brinewake.Battle.Spare;

/// <summary>Starts the trail where the projectile is launched, not where it was taken from the pool.</summary>
public sealed class ProjectileAlignedTrail : Component
{
    public required Trail trail;
    bool awaking;

    protected override void OnEnabled()
    {
        awaking = true;
        trail.Enabled = false;
    }

    protected override void OnLateFrame(float seconds)
    {
        if (!awaking) return;
        awaking = false;
        trail.Enabled = true;
    }
}
