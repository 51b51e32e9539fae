namespace Brinewake.Lobby.Fleet.Equipping;

/// <summary>How an item's model behaves in the player's hand: lifted while it is dragged, and with a thud when it lands.</summary>
public sealed class ItemEquipmentModel : Component
{
    const float Lift = 0.45f, LiftSeconds = 0.12f, FallSeconds = 0.16f;

    IAudioService? audioPlayer;
    Tween? moving;

    public string equipSound = "item_create", dropSound = "window_close";

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    public void OnStartDrag() => MoveTo(Lift, LiftSeconds);

    public void OnEquip()
    {
        if (Object.Position.Y == 0) Raise(Lift);
        MoveTo(0, FallSeconds).Ease(Ease.InQuad).Then(OnGroundReached);
    }

    void OnGroundReached()
    {
        audioPlayer?.Play(equipSound);
        Leave("item_equip");
    }

    public void OnDrop()
    {
        audioPlayer?.Play(dropSound);
        Leave("item_drop");
    }

    /// <summary>The effect outlives the item.</summary>
    void Leave(string effect)
    {
        var place = Object.WorldPosition;
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(effect, template => ObjectPool.Spawn(template, place, Quaternion.Identity, World.Root));
    }

    Tween MoveTo(float height, float seconds)
    {
        moving?.Stop();
        return moving = Tween(Object.Position.Y, height, seconds, Raise);
    }

    void Raise(float height) => Object.Position = Object.Position with { Y = height };
}
