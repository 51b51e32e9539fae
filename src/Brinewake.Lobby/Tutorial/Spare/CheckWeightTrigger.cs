namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>The deck is light enough, after the player has changed something.</summary>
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
