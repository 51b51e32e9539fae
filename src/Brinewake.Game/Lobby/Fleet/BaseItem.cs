namespace Brinewake.Lobby.Fleet;

/// <summary>A view of one item in the lobby.</summary>
public abstract class BaseItem : Component
{
    public AbstractEquipment? EquipmentModel { get; protected set; }
}
