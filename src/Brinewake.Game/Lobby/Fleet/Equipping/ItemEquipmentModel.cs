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

    /// <param name="cells">Where it stands: dust rises from each of them.</param>
    public void OnEquip(EquipmentSlot[] cells)
    {
        if (Object.Position.Y == 0) Raise(Lift);
        MoveTo(0, FallSeconds).Ease(Ease.InQuad).Then(() => OnGroundReached(cells));
    }

    void OnGroundReached(EquipmentSlot[] cells)
    {
        audioPlayer?.Play(equipSound);
        foreach (var cell in cells) if (cell.Exists()) Leave("item_equip", cell.Object.WorldPosition);
    }

    public void OnDrop()
    {
        audioPlayer?.Play(dropSound);
        Leave("item_drop", Object.WorldPosition);
    }

    /// <summary>The effect outlives the item.</summary>
    void Leave(string effect, Vector3 place) =>
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(effect, template => ObjectPool.Spawn(template, place, Quaternion.Identity, World.Root));

    Tween MoveTo(float height, float seconds)
    {
        moving?.Stop();
        return moving = Tween(Object.Position.Y, height, seconds, Raise);
    }

    void Raise(float height) => Object.Position = Object.Position with { Y = height };
}
