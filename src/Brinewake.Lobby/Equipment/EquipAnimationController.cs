/*
 * Moves its object along Y with one tween at a time: up to Lift for a drag, down to 0 for placing,
 * and to 0 at once for Idle. A completed fall raises onGroundReached and then
 * onEquipAnimationDone.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Animates an item's model while it is dragged and when it is placed on the deck.</summary>
public sealed class EquipAnimationController : Component
{
    public enum Animation { Idle, Equip, Drag }

    const float Lift = 0.45f, LiftSeconds = 0.12f, FallSeconds = 0.16f;

    Tween? moving;

    public event Action? onGroundReached, onEquipAnimationDone;

    public EquipAnimationController() => Enabled = false;

    public void Enable() => Enabled = true;

    public void PlayAnimation(Animation animation)
    {
        moving?.Stop();
        if (animation == Animation.Drag) MoveTo(Lift, LiftSeconds);
        else if (animation == Animation.Equip) Fall();
        else Raise(0);
    }

    void Fall()
    {
        // An item at 0 has no height to fall from, so it starts at 0.45. One released during its
        // lift, say at 0.2, falls from there.
        if (Object.Position.Y == 0) Raise(Lift);
        MoveTo(0, FallSeconds).Ease(Ease.InQuad).Then(() =>
        {
            OnGroundReached();
            OnEquipAnimationDone();
        });
    }

    public void OnGroundReached() => onGroundReached?.Invoke();
    public void OnEquipAnimationDone() => onEquipAnimationDone?.Invoke();

    Tween MoveTo(float height, float seconds) => moving = Tween(Object.Position.Y, height, seconds, Raise);
    void Raise(float height) => Object.Position = Object.Position with { Y = height };
}
