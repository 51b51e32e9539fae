/*
 * Wraps a dropdown so that its listener receives ids instead of option positions, along with the
 * id that was selected before. Init sets the options and reports the first one at once, so the
 * listener needs no separate step for the initial value.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>One property of the thing to create. Changes are reported with the previous value.</summary>
public sealed class EquipmentStatDropdown : Component
{
    string[] optionsId = [];
    int lastSelection;
    Action<EquipStatType, string, string>? onValueChanged;

    public required Text label;
    public required Dropdown dropdown;

    public EquipStatType statType { get; private set; }

    protected override void OnCreated() => dropdown.Changed += OnChanged;

    /// <param name="options">Ids with the texts shown for them.</param>
    public void Init(string label, EquipStatType statType, IReadOnlyCollection<KeyValuePair<string, string>> options,
        Action<EquipStatType, string, string>? onValueChanged)
    {
        (this.label.Value, this.statType, this.onValueChanged, lastSelection) = (label, statType, onValueChanged, 0);
        optionsId = [.. options.Select(option => option.Key)];
        dropdown.Fill(options.Select(option => option.Value), 0);
        // Old and new value are the same here, as nothing was selected before. There must be at
        // least one option.
        onValueChanged?.Invoke(statType, optionsId[0], optionsId[0]);
    }

    void OnChanged(int selection)
    {
        // With the ids "", "a" and "b", choosing "b" reports ("", "b"), and choosing "a" next
        // reports ("b", "a").
        var before = lastSelection;
        lastSelection = selection;
        onValueChanged?.Invoke(statType, optionsId[before], optionsId[selection]);
    }
}
