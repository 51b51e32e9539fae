/*
 * Lists ability pairs by level and records a choice between two abilities. Init adds the pairs, a
 * click opens the selection window, and choosing stores the answer and closes the window.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ItemUpgradeDialog : Dialog
{
    public required Text ItemName, ItemLevel, ItemDescription, NeedLevelToUnlock;
    public required Image ItemIcon, TypeImage;
    public required ItemType[] ItemTypes;
    public required ButtonWithPrice UpgradeButton, UnlockButton;
    public required Button AbilitySelectButton, FirstAbilityPanel, SecondAbilityPanel;
    public required Bar FragmentsSlider;
    public required Rect AbilityPairsContainer;
    public required Template<ItemAbilityPair> AbilityPairTemplate;
    public required SceneObject SelectAbilityWindow, UpgradeTab, InfoTab, LockObject;
    public required Colour LockItemIconColor;
    public bool? Chosen { get; private set; }

    public void Init(int levels)
    {
        // Starts at 2, so levels = 4 gives pairs for 2, 3 and 4, and a number below 2 gives none.
        for (var level = 2; level <= levels; level++) AbilityPairTemplate.Copy(AbilityPairsContainer.Object).LockText.Value = level.ToString();
        AbilitySelectButton.Object.Active = true;
    }
    public void OnSelectAbilityButtonClick() => SelectAbilityWindow.Active = true;
    public void OnAbilitySelect(bool first)
    {
        Chosen = first;
        SelectAbilityWindow.Active = false;
    }
}
