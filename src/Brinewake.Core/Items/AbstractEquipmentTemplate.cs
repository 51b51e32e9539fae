/*
 * Describes what items of one kind have in common: look, price, durability, resistances and
 * ratings. AbstractEquipmentData copies the display values, shape, weight and cost during
 * initialisation, but reads the ratings through its template each time. Subclasses supply the
 * model folder and icon type, and override the limits and layer where the defaults do not fit.
 */
namespace Brinewake.Core.Items;

/// <summary>Base of all table rows for things that can stand on a deck.</summary>
public abstract class AbstractEquipmentTemplate : AbstractTemplate, IUIHelper
{
    [Column("name")] public string name = "";
    [Column("model")] public string model = "";
    [Column("icon")] public string iconName = "";
    [Column("price_soft")] public int costSoft;
    [Column("sorting_order")] public int sortingOrder;
    [Column("visible_stats")] public Parameter[] visibleStats = [];
    [Column("is_unavailable_for_user")] public bool isUnavailableForUser;
    [Column("shape")] public Shape shape;
    [Column("power")] public int power;
    /// <summary>
    /// EquipmentData passes this to its own hp when an item is initialised.
    /// </summary>
    [Column("health")] public TemplateParameter hp = new();
    [Column("weight")] public int weight;
    [Column("damage_resist_mult")] public Dictionary<DamageType, float> damageResistMult = [];
    [Column("damage_resist_fixed")] public Dictionary<DamageType, float> damageResistFixed = [];
    /// <summary>The share of each damage type that ignores resistances.</summary>
    [Column("damage_resist_ignored")] public Dictionary<DamageType, float> damageResistIgnored = [];
    /// <summary>Ratings for cannon, shooting, boarding and defence.</summary>
    [Column("battle_rating")] public float[] battleRating = new float[4];
    [Column("ap_per_hit_mult")] public float apPerHitMult = 1;
    [Column("ap_per_death_mult")] public float apPerDeathMult = 1;
    [Column("filter_tags")] public string[] filterTags = [];
    /// <summary>Null for items that do not choose targets.</summary>
    [Column("weight_functions_new")] public WeightTargetSelectData? weightTargetSelectData;
    [Column("far_weight")] public float farWeight;
    [Column("near_weight")] public float nearWeight;
    [Column("mm_base_power")] public float mmBasePower = 5;
    [Column("mm_upgrade_power")] public float mmUpgradePower = 0.5f;

    /// <summary>
    /// The four ratings are read by position, so the array needs four entries in this order; a
    /// shorter one makes the later properties throw.
    /// </summary>
    public float CannonRating => battleRating[0];
    public float ShootingRating => battleRating[1];
    public float BoardingRating => battleRating[2];
    public float DefenseRating => battleRating[3];

    public virtual int AttackersLimit => 0;
    public virtual int AttackersLimitBoarding => 0;
    /// <summary>The layer of a deck cell: 0 for crew, 1 for everything else.</summary>
    public virtual int TargetLayer => 1;

    /// <summary>
    /// The flag wins over the level: a flagged item stays unavailable however high the player's
    /// level is.
    /// </summary>
    public override bool IsAvailableForUser(int userLevel) => !isUnavailableForUser && base.IsAvailableForUser(userLevel);
    public bool IsUnavailableForUser() => isUnavailableForUser;
    public int GetCostSoft() => costSoft;
    /// <summary>
    /// A folder "guns" and a model "small" give "guns/small".
    /// </summary>
    public string GetBattleModelPath() => GetBattleModelFolderName() + "/" + model;
    public abstract string GetBattleModelFolderName();

    public string GetIconName() => iconName;
    public abstract string GetIconType();
    /// <summary>
    /// Subclasses can replace the name key, but the description key is built from the name: "saber"
    /// gives "item_description_saber".
    /// </summary>
    public virtual string GetLocalizationNameKey() => "item_name_" + name;
    public string GetLocalizationDescriptionKey() => "item_description_" + name;
}
