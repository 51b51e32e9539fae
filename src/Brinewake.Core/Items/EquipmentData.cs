/*
 * Initialises an item of a concrete template type. The subclass names the slot and finds the
 * template by templateId, which must therefore be set before Init.
 */
namespace Brinewake.Core.Items;

/// <summary>An item with the table row it was created from.</summary>
public abstract class EquipmentData<T> : AbstractEquipmentData where T : AbstractEquipmentTemplate
{
    public DataParameter hp = new();
    public T template = null!;

    protected abstract EquipmentType SlotType { get; }
    protected abstract T? FindTemplate();

    protected override void InitData()
    {
        slotType = SlotType;
        // An unknown id stops here, before any template values are copied.
        template = FindTemplate() ?? throw new KeyNotFoundException($"No {typeof(T).Name} has the id {templateId}");
        InitCommonData(template);
        hp.Init(template.hp);
    }
}
