/*
 * Lets the user pick both builds of a battle and writes each choice straight into the
 * BattleTemplate given to Init. The owner keeps the same object, so it sees changes without an
 * event; only deletion is announced.
 */
namespace Brinewake.Lobby.Developers.BattleSequence;

/// <summary>One battle in the list: two builds.</summary>
public sealed class BattleTemplatePanel : Component
{
    /// <summary>
    /// Filled in OnCreated, which must run before Init: a dropdown's choice is an index into this
    /// array.
    /// </summary>
    string[] buildDropdownOptions = [];

    public required Dropdown playerBuildDropdown, enemyBuildDropdown;

    public event Action<BattleTemplate>? onDelete;
    public BattleTemplate template { get; private set; } = new();

    protected override void OnCreated()
    {
        buildDropdownOptions = [.. EquipmentTemplateList.Iterator.Select(build => build.id)];
        // Reads the property when the choice changes, so it writes to the template that Init set
        // last.
        playerBuildDropdown.Changed += choice => template.playerBuildId = buildDropdownOptions[choice];
        enemyBuildDropdown.Changed += choice => template.enemyBuildId = buildDropdownOptions[choice];
    }

    public void Init(BattleTemplate template)
    {
        this.template = template;
        Show(playerBuildDropdown, template.playerBuildId);
        Show(enemyBuildDropdown, template.enemyBuildId);
    }

    /// <summary>The id of a missing build stays visible until another one is chosen.</summary>
    void Show(Dropdown dropdown, string build) => dropdown.Fill(buildDropdownOptions, Array.IndexOf(buildDropdownOptions, build), build);

    public void Delete()
    {
        Object.Destroy();
        onDelete?.Invoke(template);
    }
}
