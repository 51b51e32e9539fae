using Brinewake.GameServer.Storage;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Rivals;

/// <summary>A captain in the pool of league opponents: one row of sheets/Rivals.tsv.</summary>
/// <param name="Name">Usually the indexes of a nickname and a name, which players then read in their language.</param>
/// <param name="Upgrades">Hull upgrades, such as "1,2".</param>
/// <param name="Captain">With his level, such as "captain_quill,3".</param>
/// <param name="ItemLevel">The level of all items on deck.</param>
/// <param name="Plan">The plan behind the deck, from which the next search continues.</param>
/// <param name="Fleet">The rating at which his fleet is an even match, or 0 if he leads none.</param>
sealed record Rival(string Id, string Name, string Avatar, int Rating, int Power, string Style, string Ship, string Upgrades, string Captain,
    int ShipLevel, int ItemLevel, string Deck, string Plan, int Fleet = 0)
{
    const string Columns = "id\tname\tavatar\trating\tpower\t*idea\tship\tupgrades\tcaptain\tship_level\titem_level\tequipment_map\t*plan\tfleet";

    public const string Sheet = "Rivals";
    public static string File => Path.Combine(Workbook.Folder, Sheet + ".tsv");

    public static IEnumerable<Rival> Read() =>
        new Workbook().Read(Sheet).Select(row => new Rival(row.Id, row.Get("name"), row.Get("avatar"), row.Number("rating"), row.Number("power"),
            row.Get("*idea"), row.Get("ship"), row.Get("upgrades"), row.Get("captain"), row.Number("ship_level"), row.Number("item_level"),
            row.Get("equipment_map"), row.Get("*plan"), row.Number("fleet")));

    /// <summary>
    /// Those whom players meet in the leagues. In the last ones, the rules service creates the opponents, and these captains only lead fleets.
    /// </summary>
    public static IEnumerable<Build> InLeagues(IEnumerable<Rival> pool)
    {
        var lastLeagues = new Workbook().Read(nameof(SkirmishLeagueTemplateList)).First(league => league.Get("even_matches") == "true").Number("from_rating");
        var threats = Rivals.Style.All.ToDictionary(style => style.Name, style => style.Threat);
        return pool.Where(rival => rival.Rating < lastLeagues)
            .Select(rival => rival.Build with { Rating = (int)(rival.Rating * threats[rival.Style]) })
            .Where(build => build.Rating < lastLeagues);
    }

    public static void Write(IEnumerable<Rival> rivals) => System.IO.File.WriteAllLines(File, rivals.Select(rival => rival.Line).Prepend(Columns));

    string Line =>
        string.Join('\t', Id, Name, Avatar, Rating, Power, Style, Ship, Upgrades, Captain, ShipLevel, ItemLevel, Deck, Plan, Fleet > 0 ? Fleet : "");

    string Items =>
        string.Join(',', Deck.Split(',').Select(entry => entry.Split('-')[2]).Where(item => item != EquipmentTemplate.CAPTAIN_SLOT).Distinct()
            .Select(item => $"{item}:{ItemLevel}"));

    /// <summary>In the format in which players' ships are sent to the server, see <see cref="MMBuildsPacker"/>.</summary>
    public string Packed => string.Join('|', Ship, Deck, Upgrades, Items, Captain, ShipLevel, "");

    public Build Build =>
        new("rival_" + Id, Utils.WriteEnum(MMGamemode.Skirmish), Build.Nobody, Name,
            ServerDataConverter.Serialize(new ServerPlayerInfo { name = Name, avatar = Avatar }), Packed, Rating, Power);

    public EquipmentTemplate Template
    {
        get
        {
            var build = new EquipmentTemplate { id = Id, shipTemplateId = Ship };
            build.ReadData(new Dictionary<string, string>
            {
                [EquipmentTemplate.EQUIPMENT_MAP] = Deck,
                [EquipmentTemplate.UPGRADES] = Upgrades,
                [EquipmentTemplate.CAPTAIN] = Captain,
                [EquipmentTemplate.ITEM_UPGRADES] = Items,
            });
            return build;
        }
    }

    public ProfileData Profile(string shipId)
    {
        var profile = BuildProfiles.Create(Template, shipId);
        profile.shipParameterUpgrades = [new(Ship, ShipLevel, 0)];
        return profile;
    }

    /// <summary>Calculates the power again, which depends on the tables.</summary>
    public Rival Weighed() => this with { Power = Template.CalcMMPower(MMGamemode.Skirmish) };
}
