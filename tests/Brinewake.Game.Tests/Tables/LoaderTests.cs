/*
 * Checks how the game's tables are loaded on demand, shared between worlds, reset, and replaced by
 * tables from the saved folder. The tests drive GameDataLoader.Instance and then read the static
 * lists, whose contents depend on the world that is current. Services() hands in a gateway that
 * counts its Init calls, which tells whether a load got that far. A test that supplies its own
 * table writes it under Templates and sets SavedFolder and TablesLoaded before it calls
 * CheckDataIsLoaded.
 */
namespace Brinewake.Game.Tests.Tables;

public class LoaderTests : GameTest
{
    sealed class Gateway : IServerGateway
    {
        public int Inits;
        public void Init() => Inits++;
    }

    Gateway gateway = null!;
    protected override Services Services() => new Services().Add<IServerGateway>(gateway = new());

    [Test]
    public void The_games_own_tables_load_once_and_serve_every_game()
    {
        var loaded = 0;
        GameDataLoader.Instance.OnTablesLoaded += () => loaded++;
        GameDataLoader.Instance.CheckDataIsLoaded();
        GameDataLoader.Instance.CheckDataIsLoaded();
        var cannon = WeaponTemplateList.Get("weapon_iron_cannon");
        // The second check must change nothing: both the event and Init still stand at one.
        Assert.That((loaded, gateway.Inits, GameParameters.shipGeneratorType), Is.EqualTo((1, 1, ShipGeneratorType.Power)));
        // The new world starts with empty lists. Its check brings back the very same row objects,
        // so rows are shared and not parsed again.
        using (new World(2))
        {
            Assert.That(WeaponTemplateList.Count, Is.Zero);
            GameDataLoader.Instance.CheckDataIsLoaded();
            Assert.That(WeaponTemplateList.Get("weapon_iron_cannon"), Is.SameAs(cannon));
            GameDataLoader.Instance.Reset();
            Assert.That(WeaponTemplateList.Count, Is.Zero);
        }
        Assert.That(WeaponTemplateList.Get("weapon_iron_cannon"), Is.SameAs(cannon), "a reset concerns one game only");
    }

    [Test]
    public void A_look_up_by_id_allocates_nothing()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var health = 0f;
        // The first round may allocate while things are set up for the first time; the second one
        // is measured.
        for (var round = 0; round < 2; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++) health += WeaponTemplateList.Get("weapon_iron_cannon").hp.valueFrom;
            if (round == 1) Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
        }
        Assert.That(health, Is.Positive);
    }

    [Test]
    public void A_failed_load_fails_again_until_a_reset()
    {
        using var folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        folder.Write("Templates/ShipTemplateList.json", """[{},{"id":"raft","slot_array":"s3|s2"}]""");
        // The fault has to reach the caller as an exception, without an entry of kind Error in the
        // log.
        World.Log.Written += (kind, _) => Assert.That(kind, Is.Not.EqualTo(LogKind.Error));
        UserProfile.TablesLoaded = true;
        var loader = GameDataLoader.Instance;
        for (var attempt = 0; attempt < 2; attempt++)
            Assert.That(loader.CheckDataIsLoaded,
                Throws.Exception.With.Message.StartsWith("Error reading data file ShipTemplateList Error: Разное количество слотов"));
        // Weapons are read before the broken ship table and captains after it, so one list is
        // filled and the other empty. Init is not reached, yet IsLoaded is already true.
        Assert.That((loader.IsLoaded, WeaponTemplateList.Count > 0, CaptainTemplateList.Count, gateway.Inits), Is.EqualTo((true, true, 0, 0)),
            "what came before the fault stays");
        // With the flag still set, the reload would meet the same bad file again.
        UserProfile.TablesLoaded = false;
        loader.Reset();
        loader.CheckDataIsLoaded();
        Assert.That(CaptainTemplateList.Count, Is.Positive);
    }

    [Test]
    public void A_servers_table_goes_before_the_games_own()
    {
        using var folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        // The empty first element is not taken as a row, so "admiral" is the first one. The 60
        // levels below come from the game's own table, because the folder holds none.
        folder.Write("Templates/LevelRankList.json", """[{},{"id":"admiral","count":"9","name":"n","color":"#fff"}]""");
        UserProfile.TablesLoaded = true;
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.That((LevelRankList.First().id, LevelTemplateList.Count), Is.EqualTo(("admiral", 60)));
    }
}
