/*
 * Listens for equipment changes while the step is armed and compares the saved ship with
 * requiredItems. The lobby's top buttons stay locked from OnStart until Clear.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires when the saved equipment contains all of certain items. Until then the player cannot go back.</summary>
public sealed class EquipmentStepTutorialTrigger : BaseTutorialStepTrigger
{
    TopDataPanel topDataPanel = null!;

    public string[] requiredItems = [];

    void Construct(TopDataPanel topDataPanel) => this.topDataPanel = topDataPanel;

    public override void OnStart()
    {
        Hear(LobbyEvents.EquipmentChanged, Check);
        topDataPanel.SetAllButtonsInteractable(false);
    }

    void Check()
    {
        // Remove takes out one copy per match, so an item listed twice must also be placed twice.
        var placed = UserProfile.Instance.GetCurrentShip()!.slots.SelectMany(slot => slot.EquipmentId).ToList();
        if (Array.TrueForAll(requiredItems, item => placed.Remove(item))) Fire();
    }

    public override void Clear()
    {
        base.Clear();
        topDataPanel.SetAllButtonsInteractable(true);
        // The lobby may already be gone when Clear runs from OnDestroyed.
        if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.UpdateBackButton();
    }
}
