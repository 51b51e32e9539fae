using System.Globalization;

namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>The controls around a build, and what they say.</summary>
public abstract class AbstractBuildEditor : Component
{
    protected List<CustomOptionData<string>> builds = [];

    public required Dropdown buildsDropdown, shipsDropdown, rotationDropdown, captainsDropdown;
    public required TextInput captainLevel, captainSlot, equipmentTemplate;
    public required ShipEquipmentModel shipModel;
    public required ItemsUpgradesWindow itemsUpgradesWindow;

    protected EquipmentGrid Grid => shipModel.grid;
    protected string CaptainTemplateId => captainsDropdown.Caption.Value;
    /// <summary>A blank field is level 0.</summary>
    protected int CaptainLevel => string.IsNullOrWhiteSpace(captainLevel.Value) ? 0 : int.Parse(captainLevel.Value, CultureInfo.InvariantCulture);
    protected string SelectedBuildId => builds[buildsDropdown.Value].Data;
    protected string CurrentBuildRaw => equipmentTemplate.Value;
    protected virtual bool SortBuildsBeforePopulate => true;

    protected void PopulateBuilds(string selected)
    {
        var all = EquipmentTemplateList.Iterator.Select(build => build.id);
        builds = [.. (SortBuildsBeforePopulate ? all.Order(StringComparer.Ordinal) : all).Select(id => new CustomOptionData<string>(id, id))];
        buildsDropdown.Fill(builds.Select(build => build.text), Math.Max(0, builds.FindIndex(build => build.Data == selected)));
    }
}
