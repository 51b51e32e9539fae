/*
 * Joins an item's own state with values copied from its template. InitNew or a caller of Init
 * leads to the subclass's InitData, which is expected to pass the template to InitCommonData.
 * Until then Template is null and the rating properties throw.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>An item as it is placed in a deck slot and taken into battle.</summary>
public abstract class AbstractEquipmentData : AbstractData
{
    public int level = 1;
    public int purchaseSoftPrice, purchaseHardPrice;
    /// <summary>The deck cells that the item covers, relative to its own slot.</summary>
    public Vector2Int[] offsets = [];
    /// <summary>
    /// The fields marked JsonIgnore are not stored, so model, names, shape and cost come back only
    /// through Init.
    /// </summary>
    [JsonIgnore] public EquipmentType slotType;
    [JsonIgnore] public string model = "", iconName = "", name = "";
    [JsonIgnore] public bool isEquipped, isNewItem;
    [JsonIgnore] public int sortingOrder;
    [JsonIgnore] public Shape shape;
    [JsonIgnore] public int costSoft;
    /// <summary>The same cells as nodes of the battle graph.</summary>
    public Vector2[] nodeOffsets = [];
    public int weight;

    public int TargetLayer { get; private set; }
    public AbstractEquipmentTemplate Template { get; private set; } = null!;
    public float CannonRating => Template.CannonRating;
    public float ShootingRating => Template.ShootingRating;
    public float BoardingRating => Template.BoardingRating;
    public float DefenseRating => Template.DefenseRating;

    public virtual ItemType Type => ItemType.Weapon;
    public virtual bool IgnoreDamageMods => false;
    public virtual float NodeRadius => 0.2f;

    /// <summary>
    /// The template id must be set before Init, because EquipmentData looks up the template by it.
    /// </summary>
    protected void InitNew(string newTemplateId)
    {
        id = Utils.Random(1, int.MaxValue).ToString(System.Globalization.CultureInfo.InvariantCulture);
        templateId = newTemplateId;
        Init();
    }

    /// <summary>
    /// Overwrites weight and both offset arrays even if they were read from JSON, so the template
    /// decides them.
    /// </summary>
    protected void InitCommonData(AbstractEquipmentTemplate template)
    {
        Template = template;
        (model, iconName, name) = (template.model, template.iconName, template.name);
        (sortingOrder, shape, weight, costSoft) = (template.sortingOrder, template.shape, template.weight, template.costSoft);
        // Both arrays come from the same shape and must be renewed together if it changes.
        offsets = ShapeHelper.ToEquipSlotOffsets(shape);
        nodeOffsets = ShapeHelper.ToGraphNodeOffsets(shape);
        TargetLayer = template.TargetLayer;
    }

    public override string ToString() => $"{{ Name: {name}, Level: {level} }}";
}
