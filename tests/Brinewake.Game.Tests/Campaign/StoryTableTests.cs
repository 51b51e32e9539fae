/*
 * Tests the tables of campaign stages and of story phrases: how a stage is found and named, how
 * rows inherit the smallest ship class, and how a conversation is read and played. Some tests look
 * at the game's real rows, loaded before each test, to catch mistakes in the data. Others give
 * TestTable.Read a few rows of their own, so that a rule can be followed row by row.
 */
namespace Brinewake.Game.Tests.Campaign;

public class StoryTableTests : GameTest
{
    [SetUp]
    public void LoadTables() => GameDataLoader.Instance.CheckDataIsLoaded();

    [Test]
    public void A_battle_finds_its_row_its_name_and_its_conversation()
    {
        var stage = CampaignTemplateList.GetTemplateByParameters(1, 0, 2)!;
        // The boss of a region has a conversation named after map and region, the boss of a whole
        // map one named after the map alone. An id that belongs to no stage, such as "x", must not
        // throw.
        Assert.That((stage.id, Localization.Instance.Get(stage.GetName()), Utils.CampaignIdToDialogId(stage.id)),
            Is.EqualTo(("camp_1_0_2", "Purser Pennyweight", "campaign_1_0_boss")));
        Assert.That((CampaignTemplateList.Get("camp_2_3_0").GetIconName(), Utils.CampaignIdToDialogId("camp_2_3_0"), Utils.CampaignIdToDialogId("x")),
            Is.EqualTo(("blackwick_portrait", "campaign_2_superboss", "")));
        Assert.That((CampaignTemplateList.GetFirstEnemyIndex(), CampaignTemplateList.GetMaxRegion(2), CampaignTemplateList.GetMapsCount(),
            CampaignTemplateList.IsSuperBossRegion(1, 3), CampaignTemplateList.IsSuperBossRegion(1, 2)), Is.EqualTo(((1, 0), 3, 3, true, false)));
    }

    [Test]
    public void The_map_shows_the_captain_who_waits_there()
    {
        // The icon on the map and the captain in the battle come from different tables, so they
        // can drift apart. A stage with the icon "quill" needs equipment with "captain_quill";
        // equipment without a captain fails too.
        foreach (var stage in CampaignTemplateList.Iterator.Where(stage => stage.type is CampaignType.MiniBoss or CampaignType.SuperBoss))
            Assert.That(EquipmentTemplateList.Get(stage.equipmentTemplateId).captain?.templateId, Is.EqualTo("captain_" + stage.icon), stage.id);
    }

    [Test]
    public void The_smallest_ship_class_holds_for_the_map_or_for_the_region()
    {
        static string Stage(int region, int waypoint, string more = "") =>
            $$"""{"id":"{{region}}_{{waypoint}}","map":"1","region":"{{region}}","waypoint":"{{waypoint}}","type":"enemy","reward_point_lootbox_icon":"","equipment_template_id":"","reward":""{{more}}}""";
        const string frigate = ",\"ship_class_restrictions\":\"frigate\"", fort = ",\"ship_class_restrictions\":\"fort\"";
        // The first row of the map sets frigate, which 0_1 and 1_0 inherit. The first row of
        // region 2 sets fort for that region, and this also overrules the frigate written in 2_1.
        TestTable.Read<CampaignTemplateList>(Stage(0, 0, frigate), Stage(0, 1), Stage(1, 0), Stage(2, 0, fort), Stage(2, 1, frigate));
        Assert.That(CampaignTemplateList.Iterator.Select(row => row.shipClassRestrictions),
            Is.EqualTo(new[] { ShipClass.Frigate, ShipClass.Frigate, ShipClass.Frigate, ShipClass.Fort, ShipClass.Fort }));
        // Waypoint 1 comes without the first row of its region, so there is nothing to inherit
        // from and reading has to fail.
        Assert.That(() => TestTable.Read<CampaignTemplateList>(Stage(1, 1)), Throws.Exception.With.Message.Contains("must stand before"));
    }

    [TestCase(GameLanguage.English, "These waters call for a brig or larger.")]
    [TestCase(GameLanguage.German, "In dieses Gewässer dürfen nur Schiffe der Klasse Brigg oder größer.")]
    public void The_smallest_ship_class_is_written_as_within_a_sentence(GameLanguage language, string told)
    {
        Localization.Instance.ChangeLanguage(language);
        // The row is looked up after the change of language, so the name of the class is written
        // in the language of the sentence around it.
        var stage = CampaignTemplateList.Iterator.First(row => row is { HasShipRestrictions: true, shipClassRestrictions: ShipClass.Brig });
        Assert.That(string.Format(Localization.Instance.Get("campaign_ship_class_restrictions"), stage.NameOfSmallestClass), Is.EqualTo(told));
    }

    [Test]
    public void A_conversation_is_played_phrase_by_phrase()
    {
        // A slash parts the character from the variant. "a/b/c" has one part too many and is
        // dropped without using up a position, so pip stands at 1. He names no variant and gets
        // "default", and he is active because he is the speaker.
        TestTable.Read<DialogsTemplateList>("""{"id":"1","dialog_id":"d","speaking_character":"pip","characters_right":"quill/hurt,a/b/c,pip"}""",
            """{"id":"2","dialog_id":"d"}""");
        var dialog = DialogsTemplateList.Instance.GetDialog("d")!;
        var first = dialog.GetNextPhrase()!;
        Assert.That(first.GetRightCharacters().Values.Select(one => (one.id, one.variant, one.position, one.isActive)),
            Is.EqualTo(new[] { ("quill", "hurt", 0, false), ("pip", "default", 1, true) }));
        // The tuple is evaluated from left to right: the first call gives the second phrase, the
        // next one finds the end and gives null. Only Reset lets the dialog begin again.
        Assert.That((dialog.GetNextPhrase()!.id, dialog.GetNextPhrase()), Is.EqualTo(("2", (DialogPhraseTemplate?)null)));
        dialog.Reset();
        Assert.That((dialog.GetNextPhrase(), DialogsTemplateList.Instance.GetDialog("x")), Is.EqualTo((first, (StoryDialog?)null)));
    }
}
