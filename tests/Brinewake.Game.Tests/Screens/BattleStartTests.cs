/*
 * Starts battles through LobbyLogic from an open lobby and observes when the battle scene takes
 * over, what is handed to it and which sounds play. Game time is advanced by hand, so each test
 * decides how far the curtain has come.
 */
namespace Brinewake.Game.Tests.Screens;

public class BattleStartTests : LobbyTest
{
    LobbyLogic Logic => World.Root.Find<LobbyLogic>()!;
    /// <summary>
    /// The battle scene must be the first of the open ones. Others may follow it, and an empty list
    /// gives false.
    /// </summary>
    bool IsInBattle => World.Scenes.Open is [{ Name: "BattleScene0" }, ..];

    [SetUp] public void Prepare() => OpenLobby();

    [Test]
    public void The_battle_waits_for_the_curtain()
    {
        var parameters = new BattleParameters { playerProfile = UserProfile.Instance, enemyProfile = new() };
        Logic.StartShortEventBattle(parameters);
        Game.Seconds(0.2);
        // After 0.2 seconds the parameters are already set but the scene is still the old one.
        // After 0.7 seconds in all, the battle must be open.
        Assert.That((IsInBattle, UserProfile.battleParameters == parameters), Is.EqualTo((false, true)));
        Game.Seconds(0.5);
        Assert.That(IsInBattle);
    }

    [Test]
    public void Every_kind_of_battle_begins_with_the_same_signal([Values] bool isArmada)
    {
        World.Sounds.Known = new Dictionary<string, SoundInfo> { ["battle_start"] = new(10) };
        if (isArmada) Logic.StartArmadaBattle();
        else Logic.StartShortEventBattle(new() { playerProfile = UserProfile.Instance, enemyProfile = new() });
        Assert.That(World.Sounds.Playing, Has.Count.EqualTo(1));
    }

    [Test]
    public void The_curtain_waits_for_the_opponent()
    {
        UserProfile.ArmadaManager = null;
        Logic.StartArmadaBattle();
        // Far longer than the 0.7 seconds that are enough when the opponent is known, so only the
        // missing opponent can hold the curtain.
        Game.Seconds(2);
        Assert.That(IsInBattle, Is.False);
        UserProfile.ArmadaManager = new([]);
        UserProfile.ArmadaManager.MarkReadyForBattle();
        Game.Frames(5);
        Assert.That(IsInBattle);
    }
}
