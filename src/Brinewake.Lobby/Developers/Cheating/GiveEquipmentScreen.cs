/*
 * Builds a form for one item and asks the server to grant the result. A filter click starts a new
 * createdItem and, at the end of the frame, adds the template dropdown. That dropdown reports its
 * first option at once, which sets the template id and, for weapons, creates the ability
 * dropdowns. Later changes also arrive in OnDropDownChanged, so createdItem follows the form
 * without being collected at the end. The filters get their callback in OnStarted.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Creates an item with chosen properties and grants it to the player.</summary>
public sealed class GiveEquipmentScreen : Component
{
    const string TemplateLabel = "Шаблон", AbilityLabel = "Способность {0}";

    /// <summary>
    /// Holds the dropdowns of the current form, so it must be cleaned whenever their objects are
    /// destroyed.
    /// </summary>
    readonly List<EquipmentStatDropdown> dropdowns = [];
    Workshop? workshop;
    DialogController? dialogController;
    CreateItemType selectedItemType = CreateItemType.None;
    CheatItemData createdItem = new(CreateItemType.None);

    public required Template<EquipmentStatDropdown> dropdownTemplate;
    public CreateEquipmentFilter[] filters = [];
    public required SceneObject dropdownsHolder;

    public CheatItemData CreatedItem => createdItem;

    void Construct(Workshop? workshop, DialogController? dialogController) => (this.workshop, this.dialogController) = (workshop, dialogController);

    protected override void OnStarted()
    {
        foreach (var filter in filters) filter.onClickAction = OnFilterClick;
    }

    // ---- the form

    public void OnFilterClick(CreateItemType type)
    {
        // Clicking the selected filter again keeps the form and what was entered in it.
        if (type == selectedItemType) return;
        selectedItemType = type;
        createdItem = new(type);
        foreach (var filter in filters) filter.DisableSelection();
        dropdownsHolder.DestroyChildren();
        dropdowns.Clear();
        Run(BuildForm());
    }

    IEnumerator<Wait> BuildForm()
    {
        yield return Wait.FrameEnd;
        var options = OptionsOf(selectedItemType).ToList();
        // Types without options get no form, though createdItem already has the new type.
        if (options.Count > 0) CreateDropdown(TemplateLabel, EquipStatType.Template, options, isFixed: false);
    }

    /// <summary>
    /// Weapons are listed by name, the other types by id; in both cases the key is the id sent to
    /// the server.
    /// </summary>
    static IEnumerable<KeyValuePair<string, string>> OptionsOf(CreateItemType type) => type switch
    {
        CreateItemType.Weapon => WeaponTemplateList.Iterator.Select(row => KeyValuePair.Create(row.id, row.name ?? "")),
        CreateItemType.Ship => Ids(ShipTemplateList.Iterator),
        CreateItemType.Shield => Ids(UtilityEquipmentTemplateList.GetCollection<ShieldTemplate>()),
        CreateItemType.Crew => Ids(CrewTemplateList.Iterator),
        _ => [],
    };

    static IEnumerable<KeyValuePair<string, string>> Ids(IEnumerable<AbstractTemplate> rows) =>
        rows.Select(row => KeyValuePair.Create(row.id, row.id));

    void CreateDropdown(string label, EquipStatType type, IReadOnlyCollection<KeyValuePair<string, string>> options, bool isFixed)
    {
        var dropdown = dropdownTemplate.Copy(dropdownsHolder);
        dropdowns.Add(dropdown);
        // A fixed dropdown gets no callback, so whoever creates it must put its value into
        // createdItem.
        dropdown.Init(label, type, options, isFixed ? null : OnDropDownChanged);
    }

    public void OnDropDownChanged(EquipStatType statType, string oldValue, string newValue)
    {
        if (statType == EquipStatType.Ability)
        {
            // Replaces the old ability with the new one. On the first report both are equal, so
            // the value is removed if present and added once. "None" puts an empty string in the
            // list, which is filtered out before sending.
            createdItem.abilities.Remove(oldValue);
            createdItem.abilities.Add(newValue);
            return;
        }
        // A new template starts the item afresh. The id must be set before RebuildAbilities, which
        // looks the weapon up by it.
        createdItem.Reset();
        createdItem.templateId = newValue;
        RebuildAbilities();
    }

    /// <summary>A weapon's list contains abilities, and tags from which an ability can be chosen.</summary>
    void RebuildAbilities()
    {
        // Destroys the objects first, while the list still names them. The template dropdown is
        // kept, since its own change led here.
        foreach (var dropdown in dropdowns.Where(dropdown => dropdown.statType == EquipStatType.Ability)) dropdown.Object.Destroy();
        dropdowns.RemoveAll(dropdown => dropdown.statType == EquipStatType.Ability);
        if (selectedItemType != CreateItemType.Weapon) return;
        // Numbering starts at 0, so the first ability is labelled "Способность 0".
        foreach (var (number, entry) in WeaponTemplateList.Get(createdItem.templateId).abilities.Index())
        {
            var label = string.Format(AbilityLabel, number);
            if (WeaponAbilityTemplateList.Contains(entry))
            {
                // This entry is an ability itself, so there is nothing to choose: it is added here
                // and shown in a fixed dropdown. Any other entry is treated as a tag, whose
                // dropdown starts at "None".
                createdItem.abilities.Add(entry);
                CreateDropdown(label, EquipStatType.Ability, [KeyValuePair.Create(entry, entry)], isFixed: true);
            }
            else
                CreateDropdown(label, EquipStatType.Ability,
                    [KeyValuePair.Create("", "None"), .. Ids(WeaponAbilityTemplateList.GetAllByTag(entry))], isFixed: false);
        }
    }

    // ---- granting

    public void OnGiveClick()
    {
        // Without a selected type nothing is sent and the screen just closes.
        if (selectedItemType != CreateItemType.None)
        {
            createdItem.abilities.RemoveAll(string.IsNullOrEmpty);
            World.Log.Info(createdItem.ToString());
            ServerConnection.CheatEquipment([createdItem], OnCheatResponse);
        }
        OnCloseClick();
    }

    /// <summary>
    /// Sends only the template id, not the chosen abilities, and leaves the screen open for further
    /// requests.
    /// </summary>
    public void OnGiveTemplateClick()
    {
        if (selectedItemType == CreateItemType.None) return;
        createdItem.abilities.RemoveAll(string.IsNullOrEmpty);
        ServerConnection.CheatCraftTemlate(createdItem.templateId, OnCheatResponse);
    }

    public void OnCheatResponse(Reward? reward)
    {
        // A missing reward and an empty one are treated alike: the developer gets a message
        // instead of a reward dialog.
        if (reward?.ThereAreRewards() == true) dialogController?.OpenReward(reward);
        else workshop?.Bar.Tell("Nothing new was given. Ships are given whole; of all else only the kind is unlocked, and only once.");
    }

    public void OnCloseClick() => Object.Active = false;
}
