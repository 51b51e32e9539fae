namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires when a certain slot of the player's ship is occupied, or when it is empty.</summary>
public sealed class EquipTutorialStepTrigger : BaseTutorialStepTrigger
{
    LobbyLogic lobbyLogic = null!;
    Ship? ship;

    public int checkSlot;
    public bool waitToEquip;

    void Construct(LobbyLogic lobbyLogic) => this.lobbyLogic = lobbyLogic;

    public override void OnStart() => ship = lobbyLogic.CurrentShip;

    protected override void OnFrame(float seconds)
    {
        if (active && ship != null && ship.Equipment[checkSlot].Data != null == waitToEquip) Fire();
    }
}
