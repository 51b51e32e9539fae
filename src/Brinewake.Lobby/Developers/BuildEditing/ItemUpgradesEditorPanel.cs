/*
 * Edits the level of one item and the ability chosen at each level that offers a pair. Init
 * creates the item, adds one pair editor per such upgrade and connects it to onLevelChanged, so
 * that a change in the level list locks or unlocks the pairs. GetUpgradeInfo then turns the
 * current state back into an ItemUpgradeInfo.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

public sealed class ItemUpgradesEditorPanel : Component
{
    readonly List<ItemAbilityPairEditor> abilityPairs = [];
    AbstractEquipment item = null!;
    int level;

    public required Text name;
    public required Dropdown levelsList;
    public required Template<ItemAbilityPairEditor> pairTemplate;
    public required SceneObject pairsContainer;

    public event Action<int>? onLevelChanged;
    public string TemplateId => item.TemplateId;

    /// <summary>
    /// Meant for one call per panel, because it adds pairs and subscriptions without removing
    /// earlier ones.
    /// </summary>
    public void Init(string templateId, ItemUpgradeInfo upgradesInfo)
    {
        var template = (AbstractEquipmentTemplate)Utils.GetTemplateById(templateId);
        item = ItemFactory.CreateItem(Utils.CreateEquipment(template), upgradesInfo);
        foreach (var upgrade in ItemUpgradeTemplateList.GetAll(templateId).Where(upgrade => upgrade.HasAbilities))
        {
            var pair = pairTemplate.Copy(pairsContainer);
            pair.Init(item, upgrade.level, upgradesInfo.abilities.GetValueOrDefault(upgrade.level, ItemAbilityPairEditor.None));
            onLevelChanged += pair.OnItemLevelChanged;
            abilityPairs.Add(pair);
        }
        name.Show(template.GetLocalizationNameKey());
        var highest = ItemUpgradeTemplateList.GetMaxLevelForItem(templateId);
        // Levels count from 1 and options from 0. With a highest level of 10, a saved level of 12
        // becomes 10 and selects option 9, while 0 becomes 1 and selects option 0. The highest
        // level must be at least 1, or Clamp throws.
        levelsList.Fill(Enumerable.Range(1, highest).Select(number => $"{number}"), Math.Clamp(upgradesInfo.level, 1, highest) - 1);
        levelsList.Changed += OnLevelChanged;
        // Must follow the loop above: it sets the level and gives the pairs their first locked
        // state, which also clears saved choices above that level.
        OnLevelChanged(levelsList.Value);
    }

    /// <summary>The list starts at level 1.</summary>
    public void OnLevelChanged(int optionIndex)
    {
        level = optionIndex + 1;
        onLevelChanged?.Invoke(level);
    }

    /// <summary>
    /// Pairs without a choice get no entry. Locked pairs are among them, since locking resets their
    /// choice.
    /// </summary>
    public ItemUpgradeInfo GetUpgradeInfo() =>
        new()
        {
            level = level,
            abilities = abilityPairs.Where(pair => pair.SelectedAbility >= 0).ToDictionary(pair => pair.Level, pair => pair.SelectedAbility),
        };
}
