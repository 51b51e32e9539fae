/*
 * Sets up a battle without the lobby, so that tests can try single rules on known ships. The
 * constructor makes the tables current, lets two built profiles meet and runs frames until the
 * rules exist, then slows the ships and rules out critical hits. Tests next add abilities with
 * Give, begin the fight with Start, let time go by with Pass and measure damage with Hurt. The
 * short properties read the current battle, so they follow BattleLogic.Instance and not a stored
 * copy.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests;

/// <summary>
/// Two sloops side by side with the same deck: two deckhands, a cannon, a shield and a barrel each. The battle has not started yet.
/// </summary>
public sealed class Arena : IDisposable
{
    /// <summary>
    /// The shortcuts below, such as Gun, Mate, Cover and Barrel, rely on these items. With a deck
    /// that lacks one of them, its shortcut throws.
    /// </summary>
    public const string Deck =
        "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-4-utility_plank_shield-1,1-1-utility_powder_barrel-1,1-3-weapon_iron_cannon-1";

    /// <summary>The usual items always have the same numbers here, so that a change of the balance breaks no tests of rules.</summary>
    static readonly Lazy<ITemplateList[]> tables = new(() =>
        [.. JObject.Parse(File.ReadAllText(Path.Combine(Folders.Repository!, "tests", "Brinewake.Game.Tests", "arena.json"))).Properties()
            .Select(table => Read(table.Name, table.Value))]);

    readonly BattleRunner game;

    /// <param name="captain">Placed at the end of the player's deck.</param>
    /// <param name="choices">The upgrades of the player's items, such as "weapon_iron_cannon:9-3/0-6/1".</param>
    public Arena(string? captain = null, string playerDeck = Deck, string enemyDeck = Deck, string ship = "ship_sloop_gull", int captainLevel = 1,
        string choices = "")
    {
        game = new(() =>
        {
            // The tables are read once and used by each arena, but have to be made current in
            // every new game.
            foreach (var table in tables.Value) table.MakeCurrent();
            BuildProfiles.Meet(Profile("player", ship, playerDeck, captain, captainLevel, choices),
                Profile("enemy", "ship_sloop_gull", enemyDeck, null, 1));
        }, 1);
        while (!BattleLogic.DoesInstanceExist() || BattleLogic.Instance.Rules == null) Pass(0.02);
        // Ships with so little on deck would meet within seconds.
        foreach (var slowed in new[] { Ship, FoeShip }) slowed.IncreaseSpeed(new DataParameter("-70%"));
        // Critical hits would make the damage in tests a matter of luck.
        foreach (var gun in Ship.Weapons.Concat(FoeShip.Weapons)) gun.ModifyParameter(Parameter.CritChance, new DataParameter("-100%"));
    }

    /// <summary>
    /// Lays the rows of arena.json over those of the game's data file, matched by id. Properties
    /// that arena.json does not name keep the game's value.
    /// </summary>
    static ITemplateList Read(string name, JToken usual)
    {
        using var file = new StreamReader(Utils.OpenDataFile(name));
        var rows = JArray.Parse(file.ReadToEnd());
        // Single throws when an id is missing from the data file or stands there twice. Merge
        // appends arrays by default, so an array in arena.json extends the one in the row and does
        // not replace it.
        foreach (var item in usual) ((JObject)rows.Single(row => (string?)row["id"] == (string?)item["id"])).Merge(item);
        var table = GameDataLoader.NewTables().Single(other => other.GetFileName() == name);
        table.MakeCurrent();
        table.Load(TestTable.Stream(rows.ToString()));
        return table;
    }

    static ProfileData Profile(string name, string ship, string deck, string? captain, int captainLevel, string choices = "")
    {
        var build = new EquipmentTemplate { id = name, shipTemplateId = ship };
        // A captain needs a slot of his own, so a deck used with one must leave 1-5 free. Without
        // a captain the deck stays as given and the captain entry reads "captain_default,1" at
        // level 1.
        build.ReadData(new Dictionary<string, string>
        {
            [EquipmentTemplate.EQUIPMENT_MAP] = captain == null ? deck : deck + ",1-5-captain_slot-0",
            [EquipmentTemplate.UPGRADES] = "",
            [EquipmentTemplate.CAPTAIN] = (captain ?? "captain_default") + "," + captainLevel,
            [EquipmentTemplate.ITEM_UPGRADES] = choices,
        });
        return BuildProfiles.Create(build, name);
    }

    public World World => game.World;
    public SimpleBattleLogic Rules => BattleLogic.Instance.Rules!;
    public BattleGraph Graph => Rules.graph;
    public Ship Ship => Rules.playerShip;
    public Ship FoeShip => Rules.enemyShip;
    public Crew Sailor => Ship.Crew[0];
    public Crew Mate => Ship.Crew[1];
    public Crew Foe => FoeShip.Crew[0];
    public Crew FoeMate => FoeShip.Crew[1];
    public Captain Captain => (Captain)Ship.captainUnit!;
    public Weapon Gun => Ship.Weapons[0];
    public Weapon FoeGun => FoeShip.Weapons[0];
    public Shield Cover => Ship.Equipment.OfType<Shield>().First();
    public ExplosiveBarrel Barrel => Ship.Equipment.OfType<ExplosiveBarrel>().First();

    /// <summary>
    /// Runs whole frames, rounded to the nearest number. A time of less than half a step runs none,
    /// and the loops that wait with Pass(0.02) would then never end.
    /// </summary>
    public void Pass(double seconds)
    {
        for (var steps = (int)Math.Round(seconds / World.StepSeconds); steps > 0; steps--)
        {
            World.Frame(World.StepSeconds);
            // An error that the game merely logs would otherwise go unnoticed, so the first one
            // stops the test.
            if (World.Log.Errors.Count > 0) throw new InvalidOperationException(World.Log.Errors[0]);
        }
    }

    /// <summary>
    /// Ends when BattleStarted is sent after the subscription. Once that event has gone by, another
    /// call would wait for a new one.
    /// </summary>
    public void Start()
    {
        var started = false;
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true);
        while (!started) Pass(0.02);
    }

    public void Board() => BattleEventManager.SendEvent(BattleEvents.BoardingStarted);

    /// <summary>Gives an item an ability as if its row in the tables named it.</summary>
    public T Give<T>(AbstractEquipment item, string value1 = "", string value2 = "", string filter = "") where T : AbstractBattleAbility
    {
        var ability = Make<T>(item, value1, value2, filter);
        item.battleAbilities.Add(ability);
        // The ability needs the rules and its side first, then the item it belongs to. The checks
        // do not exclude each other, so a type with several of these bases gets each matching
        // call. A crew ability on a weapon fails at the cast.
        ability.Init(Rules, item.GraphNode.isPlayer);
        if (ability is CrewBattleAbility crew) crew.SetCrew((Crew)item);
        if (ability is WeaponBattleAbility weapon) weapon.SetWeapon((Weapon)item);
        if (ability is ShieldBattleAbility shield) shield.SetShield((Shield)item);
        if (ability is AbstractItemBattleAbility owned) owned.SetOwner(item);
        return ability;
    }

    /// <summary>
    /// Builds the row from the kind of item, with null standing for a ship, and names it after the
    /// type T. The filter "a,b" becomes two entries and an empty one becomes none. T must have a
    /// public constructor that accepts the row chosen here, or CreateInstance throws.
    /// </summary>
    public static T Make<T>(AbstractEquipment? item, string value1, string value2 = "", string filter = "") where T : IAbility
    {
        AbstractBaseAbilityTemplate row = item switch
        {
            Weapon => new WeaponAbilityTemplate(),
            Shield => new ShieldAbilityTemplate(),
            Crew => new CrewAbilityTemplate(),
            null => new ShipAbilityTemplate(),
            _ => new UtilityAbilityTemplate(),
        };
        (row.id, row.value1, row.value2, row.filter) = (typeof(T).Name, value1, value2, filter.Split(',', StringSplitOptions.RemoveEmptyEntries));
        return (T)Activator.CreateInstance(typeof(T), row)!;
    }

    public T Give<T>(Ship ship, string value1 = "", string value2 = "", string filter = "") where T : AbstractShipBattleAbility
    {
        var ability = Make<T>(null, value1, value2, filter);
        ship.Abilities.Add(ability);
        ability.Init(Rules, !ship.IsEnemy);
        return ability;
    }

    /// <summary>Damages an item and returns the health that it has lost.</summary>
    public float Hurt(AbstractEquipment item, float damage, DamageType type = DamageType.Cannonball, AbstractEquipment? damager = null)
    {
        // Compares the health before and after, so whatever softens the blow is already taken into
        // account.
        var before = item.CurrentHp;
        item.ApplyDamage(new DamageInfo(damage, type, damager));
        return before - item.CurrentHp;
    }

    public void Dispose() => game.Dispose();
}
