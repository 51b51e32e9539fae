/*
 * Shows one editor panel per item and hands the edited upgrades back through a callback. Show
 * stores the callback and creates the panels; applying collects their results into a new
 * dictionary, and closing without applying drops the edits. Both ways end in Close, which must run
 * before the next Show, because Show only adds panels.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>Edits the levels and abilities of all items of a build.</summary>
public sealed class ItemsUpgradesWindow : Component, IToolWindow
{
    readonly List<ItemUpgradesEditorPanel> itemCards = [];
    Action<Dictionary<string, ItemUpgradeInfo>>? onChangesApply;

    public required Template<ItemUpgradesEditorPanel> itemPanelTemplate;
    public required SceneObject container;

    public void Show(IReadOnlyDictionary<string, ItemUpgradeInfo> itemUpgrades, Action<Dictionary<string, ItemUpgradeInfo>> onChangesApply)
    {
        this.onChangesApply = onChangesApply;
        Object.Active = true;
        foreach (var (id, upgrades) in itemUpgrades)
        {
            var panel = itemPanelTemplate.Copy(container);
            panel.Init(id, upgrades);
            itemCards.Add(panel);
        }
    }

    public void OnApplyClick()
    {
        // The results have to be read before Close, which destroys the panels and empties the
        // list. Template ids must be distinct, or ToDictionary throws.
        onChangesApply?.Invoke(itemCards.ToDictionary(card => card.TemplateId, card => card.GetUpgradeInfo()));
        Close();
    }

    public void OnCloseClick() => Close();

    public void Close()
    {
        Object.Active = false;
        foreach (var card in itemCards) card.Object.Destroy();
        itemCards.Clear();
    }
}
