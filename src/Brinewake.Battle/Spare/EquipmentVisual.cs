/*
 * Switches an item between its side and top models and directs firing, animation and pin lookups
 * to the right one. SetTopSlot must come first: until it has chosen a variant, GetFirePoint throws
 * and the animation methods do nothing. The pin points are available earlier, because they fall
 * back to the side variant.
 */
namespace Brinewake.Battle.Spare;

/// <summary>An item with different models at the side of the deck and above it.</summary>
public sealed class EquipmentVisual : Component
{
    public sealed class Variant
    {
        public required SceneObject model, firePoint;
        public Animator? attackAnimation;
        public Effect? attackEffect;
        public SceneObject? leftPin, rightPin, rayMergePoint;
    }

    public Variant? side, top;

    Variant? active;
    Animator? animator;

    public SceneObject? LeftPinPoint => Pins?.leftPin;
    public SceneObject? RightPinPoint => Pins?.rightPin;
    public SceneObject? RayMergePoint => Pins?.rayMergePoint;
    /// <summary>
    /// The null check matters for items without a top variant: before placement, active and top
    /// would both be null and count as equal, hiding the side's pins.
    /// </summary>
    Variant? Pins => active != null && active == top ? top : side;

    /// <summary>
    /// If the requested variant is missing, active becomes null and the other model is still
    /// hidden.
    /// </summary>
    public void SetTopSlot(bool isTopSlot)
    {
        if (side != null) side.model.Active = !isTopSlot;
        if (top != null) top.model.Active = isTopSlot;
        active = isTopSlot ? top : side;
        animator = active?.model.Get<Animator>();
    }

    public void SetReloading(bool isReloading) => animator?.Show(isReloading ? "Reloading" : "Idle");

    public SceneObject GetFirePoint() =>
        active?.firePoint ?? throw new InvalidOperationException("The gun does not stand on the deck yet");

    /// <summary>
    /// Can be called repeatedly: a running animation is left alone and a playing effect is not
    /// restarted.
    /// </summary>
    public void PlayAttackAnimation()
    {
        if (active?.attackAnimation is { Enabled: false } animation) animation.Enabled = true;
        if (active?.attackEffect is not { Playing: false } effect) return;
        effect.Object.Active = true;
        effect.Play();
    }

    public void StopAttackAnimation()
    {
        if (active?.attackAnimation is { } animation) animation.Enabled = false;
        active?.attackEffect?.Stop();
    }
}
