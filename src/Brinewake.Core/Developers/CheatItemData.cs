/*
 * An editable choice of item, which ToServerData turns into the form that CheatEquipmentRequest
 * sends.
 */
namespace Brinewake.Core.Developers;

/// <summary>An item to create, as chosen by a developer.</summary>
public sealed class CheatItemData(CreateItemType type)
{
    public readonly CreateItemType type = type;
    public string templateId = "";
    public List<string> abilities = [];

    public void Reset()
    {
        templateId = "";
        // Empties the list in place, so anyone holding a reference to it sees it empty too.
        abilities.Clear();
    }

    /// <summary>
    /// Copies the ability list as well, so a later Reset of either object leaves the other alone.
    /// </summary>
    public CheatItemData DeepCopy() => new(type) { templateId = templateId, abilities = [.. abilities] };
    public override string ToString() => string.Format("{0} [ Template: {1}, Abilities: [ ", type, templateId) + string.Join(", ", abilities) + " ]";

    public ServerCheatItemData ToServerData() =>
        new() { type = ServerDataConverter.WriteServerEnum(type), templateId = templateId, abilities = [.. abilities] };
}
