/*
 * Carries a share of a pack's amount to the pack's counter as one icon. Initialize draws the
 * random values and starts Fly, which fades the icon in, waits, flies, fades it out, reports the
 * amount through the callback and destroys the object. Fly reads IsHurried from the settings again
 * at each wait, so setting it during the flight cuts the remaining steps short.
 */
namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>One flying icon. It appears near the centre, waits for its turn and flies to its counter in a curve.</summary>
public sealed class PartRewardResourceUI : Component
{
    PackResourceSettings packSettings = null!;
    Action<PackResourceSettings, int> onPartDestroyCallback = null!;
    int amountInPart;
    float delayBetweenParts, enableTime, disableTime, movingTime, parabolicPower;

    public bool autoSetIcon = true;
    public Colour flatIconColour;
    public required Rect iconRectTransform;
    public required Image iconImage;
    public required Group fade;
    /// <summary>Effects at the start and the end of the flight.</summary>
    public required Template<Sparks> startUiParticles, finishUiParticles;

    public float movingDelay { get; private set; }

    public void Initialize(PackResourceSettings pack, PartRewardAnimationSettings settings, int amount, float delay,
        Action<PackResourceSettings, int> onDestroy)
    {
        (packSettings, amountInPart, delayBetweenParts, onPartDestroyCallback) = (pack, amount, delay, onDestroy);
        if (autoSetIcon) iconImage.Show(RewardItemSpritesData.GetItemSprite(pack.resourceType), flatIconColour);
        var random = World.Random.Effects;
        // The random point is scaled by 90 to 150 with the default settings, so the icon starts up
        // to 150 away from its place.
        Rect.Offset += Way(random) * Between(settings.StartPositionOffset);
        (enableTime, disableTime) = (settings.EnableTime, settings.DisableTime);
        (movingTime, movingDelay) = (Between(settings.MovingTime), Between(settings.MovingDelay));
        // The random sign decides to which side the curve bends.
        parabolicPower = Between(settings.ParabolicPower) * (random.Range(0, 2) == 0 ? -1 : 1);
        fade.Alpha = 0;
        Run(Fly(settings));

        float Between(Vector2 range) => random.Range(range.X, range.Y);
    }

    /// <summary>A random point in the unit circle.</summary>
    static Vector2 Way(Dice dice)
    {
        // The square root spreads the points evenly over the circle's area. Without it half of
        // them would crowd into the inner quarter.
        var (angle, far) = (dice.Range(0, MathF.Tau), MathF.Sqrt(dice.Range(0f, 1f)));
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far;
    }

    IEnumerator<Wait> Fly(PartRewardAnimationSettings settings)
    {
        Tween(0, 1, enableTime, alpha => fade.Alpha = alpha);
        var start = World.Time + delayBetweenParts + movingDelay;
        yield return Wait.Until(() => settings.IsHurried || World.Time >= start);
        Play(startUiParticles);
        // Looked up only after the wait, since the counter may have vanished by then. Without one
        // the icon flies to offset zero.
        var target = packSettings.resourceContainer is { } counter && counter.Exists() ? counter.TargetTransform : null;
        var (from, to) = (Rect.Offset, target == null ? Vector2.Zero : PlaceOf(target));
        var flight = Tween(0, 1, movingTime, way =>
        {
            // The outer rectangle follows the straight line while the icon inside it is pushed
            // sideways. At half time MoveCurve gives 0.375 and the sideways push is at its
            // largest.
            Rect.Offset = Vector2.Lerp(from, to, PartRewardAnimationSettings.MoveCurve(way));
            iconRectTransform.Offset = new(parabolicPower * PartRewardAnimationSettings.ParabolicCurve(way), 0);
        }).Sparing();
        // Also ends the flight when the counter is destroyed on the way.
        if (!settings.IsHurried) yield return Wait.Until(() => flight.Done || settings.IsHurried || target != null && !target.Exists());
        flight.Stop();
        Play(finishUiParticles);
        var fading = Tween(1, 0, disableTime, alpha => fade.Alpha = alpha);
        if (!settings.IsHurried) yield return Wait.Until(() => fading.Done || settings.IsHurried);
        // Hurrying skips only the waits, so the amount is still reported.
        onPartDestroyCallback(packSettings, amountInPart);
        Object.Destroy();
    }

    void Play(Template<Sparks> template)
    {
        // Placed beside the icon and not inside it, so that the sparks outlast it; they remove
        // themselves when they end.
        var sparks = template.Copy(Object.Parent!);
        sparks.Rect.Offset = Rect.Offset;
        sparks.Ended += sparks.Object.Destroy;
        sparks.Play();
    }

    Vector2 PlaceOf(SceneObject target)
    {
        var corners = target.Rect!.Corners;
        // The middle of two opposite corners is the counter's centre, converted to the parent's
        // space, in which the icon moves.
        var local = Object.Parent!.ToLocal((corners.BottomLeft + corners.TopRight) / 2);
        return new(local.X, local.Y);
    }
}
