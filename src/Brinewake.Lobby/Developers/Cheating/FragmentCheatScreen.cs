/*
 * Lets a developer pick a kind and a template, then requests fragments of it and shows the reward.
 * Enabling the screen starts with the first kind; each change of kind reloads templateList, whose
 * order matches the second dropdown, so Submit can use the dropdown's value as an index.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Grants fragments of any kind.</summary>
public sealed class FragmentCheatScreen : Component
{
    /// <summary>
    /// The names fill the dropdown and the chosen position is cast back, so the values must run
    /// from 0 without gaps: position 3 is Captain.
    /// </summary>
    public enum ListType { Weapon, Crew, Utility, Captain, Ship }

    DialogController? dialogController;
    string[] templateList = [];

    public required Dropdown typeDropdown, templateDropdown;

    void Construct(DialogController? dialogController) => this.dialogController = dialogController;

    protected override void OnCreated() => typeDropdown.Changed += OnTypeChanged;

    protected override void OnEnabled()
    {
        typeDropdown.Fill(Enum.GetNames<ListType>(), 0);
        OnTypeChanged(0);
    }

    public void OnTypeChanged(int index)
    {
        templateList = [.. Rows((ListType)index).Select(row => row.id)];
        // A kind without templates shows one blank option, while templateList stays empty.
        templateDropdown.Fill(templateList.DefaultIfEmpty(""), 0);
    }

    static IEnumerable<AbstractTemplate> Rows(ListType type) => type switch
    {
        ListType.Weapon => WeaponTemplateList.Iterator,
        ListType.Crew => CrewTemplateList.Iterator,
        ListType.Utility => UtilityEquipmentTemplateList.Iterator,
        ListType.Captain => CaptainTemplateList.Iterator,
        _ => ShipTemplateList.Iterator,
    };

    public void Close() => Object.Active = false;

    public void Submit()
    {
        // The length check keeps that blank option from being used as an index. The screen closes
        // either way, and the reward opens when the reply arrives.
        if (templateList.Length > 0) ServerConnection.CheatFragments(templateList[templateDropdown.Value], CheatHandle);
        Close();
    }

    public void CheatHandle(Reward? reward)
    {
        if (reward != null) dialogController?.OpenReward(reward);
    }
}
