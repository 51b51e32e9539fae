/*
 * Shows an item card whose availability is set from outside through ChangeLockPanelStatus instead
 * of being read from the player's profile. Init leaves it unlocked and deselected. The first click
 * chooses the card; a click on the chosen card releases it and then passes its data to the
 * optional callback.
 */
namespace Brinewake.Lobby.Items;

/// <summary>An item card for developers: nothing needs to be bought, and a second click deselects it.</summary>
public sealed class EquipmentItemForEditor : AbstractEquipmentCard
{
    Action<AbstractEquipmentData>? onClick;

    public required Group canvasGroup;
    public required LocalizationKey name;
    /// <summary>Shown for items that players cannot get.</summary>
    public required SceneObject unavailableIcon;
    public required SceneObject infoIcon, lockPanel;
    public required Text levelToUnlock;

    /// <summary>
    /// The lock panel's visibility is itself the lock state, so hiding the panel by other means
    /// would also make the card placeable.
    /// </summary>
    protected override bool CanBePlaced => !lockPanel.Active;

    public void Init(AbstractEquipmentData data, Scroll redirectScrollRect, EquipmentPaletteSettings palette, EquipmentGrid equipmentGrid,
        Action<AbstractEquipmentData>? onClick)
    {
        Setup(data, redirectScrollRect, palette, equipmentGrid);
        this.onClick = onClick;
        name.SetTextId(data.Template.GetLocalizationNameKey());
        unavailableIcon.Active = data.Template.isUnavailableForUser;
        ChangeLockPanelStatus(false);
        SelectCard(false);
        LoadIcon(null);
    }

    public void ChangeLockPanelStatus(bool status)
    {
        lockPanel.Active = status;
        canvasGroup.Blocks = !status;
    }

    public void SetUnlockLevel(int level) => levelToUnlock.Value = $"{level}";

    public override BaseItem InstantiateItem() =>
        BaseItemFactory.Create(ItemFactory.CreateItem(ProfileData.GetEquipment(Data.templateId), null), Grid, ItemViewType.TwoDimensional);

    public override void SelectCard(bool value)
    {
        base.SelectCard(value);
        infoIcon.Active = value;
    }

    public void OnClick()
    {
        if (!Selected)
        {
            Choose();
            return;
        }
        // Released before the callback runs, so the receiver already finds the card deselected.
        Unchoose();
        onClick?.Invoke(Data);
    }
}
