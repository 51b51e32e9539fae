/*
 * Shows the two abilities an item offers at one level and keeps the player's choice between them.
 * OnCreated groups the separate scene references into two cards, so that selection and locking can
 * loop over them. Init fills the cards from the upgrade template and applies the saved choice;
 * after that, clicks and level changes alter SelectedAbility, which the owning panel reads when it
 * collects its result.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>The two abilities offered by an item at one level, of which at most one can be chosen.</summary>
public sealed class ItemAbilityPairEditor : Component
{
    /// <summary>
    /// Matches no card index, so the comparison in SelectedAbilityChanged switches both selectors
    /// off.
    /// </summary>
    public const int None = -1;

    public sealed class AbilityCard
    {
        public required Text description;
        public required SceneObject selector, blocker;
        public required Button button;
    }

    public required Text levelText;
    public required Text firstDescription, secondDescription;
    public required SceneObject firstSelector, secondSelector, firstBlocker, secondBlocker;
    public required Button firstButton, secondButton;

    AbilityCard[] cards = [];

    public int SelectedAbility { get; private set; } = None;
    public int Level { get; private set; }

    protected override void OnCreated() => cards =
    [
        new() { description = firstDescription, selector = firstSelector, blocker = firstBlocker, button = firstButton },
        new() { description = secondDescription, selector = secondSelector, blocker = secondBlocker, button = secondButton },
    ];

    /// <summary>
    /// Needs the cards built by OnCreated and expects a fresh editor: the saved choice goes through
    /// the same toggle as a click, so it is kept only while SelectedAbility differs from it.
    /// </summary>
    public void Init(AbstractEquipment item, int level, int selectedAbility)
    {
        Level = level;
        levelText.Value = $"{level}";
        var upgrade = ItemUpgradeTemplateList.Get(item.TemplateId, level);
        Show(cards[0], item.CreateAbilityFromTemplate(upgrade.firstAbilityTemplateId));
        Show(cards[1], item.CreateAbilityFromTemplate(upgrade.secondAbilityTemplateId));
        SelectedAbilityChanged(selectedAbility);
    }

    static void Show(AbilityCard card, IAbility ability) =>
        card.description.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());

    /// <summary>Clicking the chosen ability again deselects it.</summary>
    public void SelectedAbilityChanged(int index)
    {
        // With card 0 chosen, index 1 moves the choice to 1; index 1 once more gives None.
        SelectedAbility = index == SelectedAbility ? None : index;
        for (var i = 0; i < cards.Length; i++) cards[i].selector.Active = i == SelectedAbility;
    }

    public void OnAbilityCardClick(int index) => SelectedAbilityChanged(index);

    public void OnItemLevelChanged(int level)
    {
        // A pair for level 5 is locked at level 4 and open from level 5 on.
        if (level < Level) Lock();
        else Unlock();
    }

    public void Lock()
    {
        // Locking drops the choice, and Unlock does not bring it back, so lowering the level and
        // raising it again leaves the pair without a selection.
        SelectedAbility = None;
        foreach (var card in cards)
        {
            card.selector.Active = false;
            SetLocked(card, true);
        }
    }

    public void Unlock()
    {
        foreach (var card in cards) SetLocked(card, false);
    }

    static void SetLocked(AbilityCard card, bool isLocked) => (card.blocker.Active, card.button.Interactable) = (isLocked, !isLocked);
}
