using System.Globalization;

namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>The fields and lists around a build, with their values.</summary>
public abstract class AbstractBuildEditor : Component
{
    protected List<CustomOptionData<string>> builds = [];

    public required Dropdown buildsDropdown, shipsDropdown, rotationDropdown, captainsDropdown;
    public required TextInput captainLevel, captainSlot, equipmentTemplate;
    public required ShipEquipmentModel shipModel;
    public required ItemsUpgradesWindow itemsUpgradesWindow;

    protected EquipmentGrid Grid => shipModel.grid;
    protected string CaptainTemplateId => captainsDropdown.Caption.Value;
    /// <summary>An empty field means level 0.</summary>
    protected int CaptainLevel => string.IsNullOrWhiteSpace(captainLevel.Value) ? 0 : int.Parse(captainLevel.Value, CultureInfo.InvariantCulture);
    /// <summary>Empty if the build is not one of the list.</summary>
    protected string SelectedBuildId => builds.ElementAtOrDefault(buildsDropdown.Value)?.Data ?? "";
    protected string CurrentBuildRaw => equipmentTemplate.Value;
    protected virtual bool SortBuildsBeforePopulate => true;

    /// <param name="selected">Null for the first build.</param>
    protected void PopulateBuilds(string? selected)
    {
        var all = EquipmentTemplateList.Iterator.Select(build => build.id);
        builds = [.. (SortBuildsBeforePopulate ? all.Order(StringComparer.Ordinal) : all).Select(id => new CustomOptionData<string>(id, id))];
        buildsDropdown.Fill(builds.Select(build => build.text), selected == null ? 0 : builds.FindIndex(build => build.Data == selected));
    }
}
