namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires after a change of the equipment if the ship is no longer overloaded.</summary>
public sealed class CheckWeightTrigger : BaseTutorialStepTrigger
{
    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(LobbyEvents.ItemEquipped, Check);
        Hear(LobbyEvents.ItemUnequipped, Check);
    }

    void Check()
    {
        if ((LobbyUI.Instance.GetCurrentScreen() as EquipmentScreen)?.ShipObject?.Ship is { } ship && ship.EquipmentWeight <= ship.MaxWeight)
            Fire(staysArmed: true);
    }
}
