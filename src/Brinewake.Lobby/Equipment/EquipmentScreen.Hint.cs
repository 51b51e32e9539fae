/*
 * Swaps the player's ship for an example that beats the enemy who won, and back again on the next
 * click. ShowHint keeps the player's ship in playerShipBackup, from which HideHint loads it. The
 * warnings are independent of this: their text keys go on a stack, and the save button is switched
 * along with them where saving must be prevented.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Shows an example of a winning ship after a defeat, and warnings of the tutorial.</summary>
public sealed partial class EquipmentScreen
{
    readonly Stack<string> warningKeys = [];
    bool isHintActive;
    EquipmentTemplate? hintEquipmentTemplate;
    Ship? playerShipBackup;

    public required SceneObject hintButton, unreadHint, hintBox, warningContainer;
    public required LocalizationKey hintKey, warningText;
    public SceneObject[] hintHideObjects = [];

    /// <summary>Clicking the button again returns to the player's own deck.</summary>
    public void ShowHint()
    {
        if (!isShipLoaded) return;
        if (isHintActive)
        {
            Run(HideHint());
            return;
        }
        // First throws if nothing matches, so there must be a tip for each enemy that can be
        // victorious here.
        var tip = SkirmishTipTemplateList.Iterator.First(one => one.enemyTemplate == UserProfile.GetVictoriousEnemy());
        SetHint(true);
        unreadHint.Active = false;
        hintBox.Active = tip.description.Length > 0;
        hintKey.SetTextId(tip.description);
        ResetSelection();
        (playerShipBackup, hintEquipmentTemplate) = (ship, EquipmentTemplateList.Get(tip.counterTemplate));
        var data = new ShipData(hintEquipmentTemplate.shipTemplateId);
        ServerDataConverter.PopulateClientShipWithItems(data, hintEquipmentTemplate.equipmentMap, Profile);
        var shown = new Ship(data, false, null);
        shown.CalculateWeightBonus(hintEquipmentTemplate.upgrades);
        // The player's ship is already in playerShipBackup at this point; storing it after loading
        // could keep the example instead.
        LoadShip(shown);
        playerShipCard.Init(new RaidShipData(hintEquipmentTemplate));
        UpdateShipInfo(shown);
    }

    void SetHint(bool value)
    {
        isHintActive = value;
        foreach (var hidden in hintHideObjects) hidden.Active = !value;
        // The captain button is not simply shown again after a hint: it returns only for a player
        // who has the captains function.
        captainButtonContainer.Active = !value && UserProfile.HasFunction(Functions.Captains);
        OfferNeighbours();
    }

    IEnumerator<Wait> HideHint()
    {
        // The player's deck returns a frame after the click, and isHintActive stays true until
        // then.
        yield return Wait.Frame;
        SetHint(false);
        hintBox.Active = false;
        LoadShip(playerShipBackup!);
        UpdateShipInfo(playerShipBackup!);
    }

    // ---- warnings that prevent saving

    public void ShowWarningText(string warning)
    {
        if (warning.Length == 0) return;
        warningText.SetTextId(warning);
        warningKeys.Push(warning);
        warningContainer.Active = true;
    }

    /// <summary>
    /// Unlike ShowWarningText, this also blocks saving. An empty key blocks it without any text,
    /// hiding a warning shown before, and is pushed on the stack like the others.
    /// </summary>
    public void DeactivateSaveButton(string warning)
    {
        warningKeys.Push(warning);
        if (warning.Length > 0) warningText.SetTextId(warning);
        warningContainer.Active = warning.Length > 0;
        saveButton.Interactable = false;
    }

    public void ActivateSaveButton(bool pop)
    {
        warningContainer.Active = false;
        saveButton.Interactable = true;
        if (pop && warningKeys.TryPop(out _) && warningKeys.TryPeek(out var below)) ShowWarningText(below);
    }
}
