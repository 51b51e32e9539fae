/*
 * Shows a trail behind a projectile and fades it out once the projectile reports its finish.
 * Enabling the component hides the trail until the next OnLateFrame, which restores the colour and
 * shows it. OnFinish then starts a timer that later frames count down.
 */
namespace Brinewake.Battle.Spare;

/// <summary>The thin trail of a bullet, which fades after the hit.</summary>
public sealed class CrewProjectileTrail : Component
{
    public required AbstractProjectile projectile;
    public required Trail trail;
    public float fadeOutTime = 0.25f;

    Colour trailColor;
    bool awaking, fadeOut;
    float fadeOutTimer;

    /// <summary>
    /// Keeps the initial colour, since fading overwrites the trail's own and the component can be
    /// enabled again.
    /// </summary>
    protected override void OnCreated() => trailColor = trail.Colour;

    protected override void OnEnabled()
    {
        (awaking, fadeOut) = (true, false);
        trail.Enabled = false;
        projectile.onFinish += OnFinish;
    }

    protected override void OnDisabled() => projectile.onFinish -= OnFinish;

    void OnFinish(AbstractProjectile finished)
    {
        (fadeOut, fadeOutTimer) = (true, fadeOutTime);
        // OnDisabled unsubscribes once more, which does nothing if the handler is already gone.
        projectile.onFinish -= OnFinish;
    }

    protected override void OnLateFrame(float seconds)
    {
        if (awaking)
        {
            awaking = false;
            trail.Colour = trailColor;
            trail.Enabled = true;
        }
        if (!fadeOut) return;
        fadeOutTimer -= seconds;
        // With a fadeOutTime of 0.25, the factor 0.1 seconds after the finish is 0.15 / 0.25 =
        // 0.6. The clamp keeps it from going below 0 in the last frame.
        trail.Colour = trail.Colour.Faded(Math.Clamp(fadeOutTimer / fadeOutTime, 0, 1));
        if (fadeOutTimer <= 0) trail.Enabled = false;
    }
}
