namespace Brinewake.Lobby.BattleScreen;

/// <summary>One ship of a sequence: fighting, waiting or defeated.</summary>
public sealed class SequenceFightResultSlot : Component
{
    public required Image icon;
    public required SceneObject selector, loseMark;

    public void Init(ShipTemplate shipTemplate, bool isLose, bool isSelected)
    {
        (selector.Active, loseMark.Active) = (isSelected, isLose);
        icon.ShowIcon(shipTemplate);
    }
}
