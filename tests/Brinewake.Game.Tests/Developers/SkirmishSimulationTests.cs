/*
 * Checks the matchmaking simulation from its parts up to the whole. The first three tests use
 * plain builds, groups and players without opening the tool; the last opens it and lets 400 days
 * go by. Builds and groups work together through needDelete: five defeats in a row set it, and a
 * full group gives away only the place of a build that has it.
 */
using Brinewake.Lobby.Developers.SkirmishSimulation;

namespace Brinewake.Game.Tests.Developers;

public class SkirmishSimulationTests : ToolTest
{
    /// <summary>
    /// In the last case a win starts a new streak at 1, but the mark left by the five defeats
    /// stays.
    /// </summary>
    [TestCase("WWW", 4, false)]
    [TestCase("WWL", -1, false)]
    [TestCase("LLLLL", -5, true)]
    [TestCase("LLLLLW", 1, true)]
    public void A_build_counts_its_wins_and_defeats_in_a_row(string fights, int streak, bool isReplaceable)
    {
        var build = new SkirmishBuild(0, 0, 1);
        foreach (var fight in fights)
            if (fight == 'W') build.Win();
            else build.Lose();
        Assert.That((build.streakCounter, build.needDelete), Is.EqualTo((streak, isReplaceable)));
    }

    [Test]
    public void A_full_group_takes_a_new_build_only_for_one_that_keeps_losing()
    {
        var group = new SkirmishBuildsGroup(0, 100);
        for (var player = 0; player < 10; player++) Assert.That(group.TryAddBuild(new(player, 0, 1)), Is.True);
        Assert.That(group.TryAddBuild(new(11, 0, 1)), Is.False);
        // Build 7 is marked before build 3, yet the new one takes place 3: the order in the group
        // decides, not the order of the marks.
        foreach (var marked in new[] { 7, 3 }) for (var i = 0; i < 5; i++) group.Builds[marked].Lose();
        Assert.That((group.TryAddBuild(new(11, 0, 1)), group.Builds[3].playerId, group.Builds[7].playerId), Is.EqualTo((true, 11, 7)));
        // Build 7 is still marked, so there would be a place. The refusal comes from player 11
        // already being in the group.
        Assert.That(group.TryAddBuild(new(11, 50, 1)), Is.False, "the same player is no stronger");
        // Nine wins in a row take a build out of the group, which leaves nine of ten and moves
        // player 1 to the front.
        for (var i = 0; i < 9; i++) group.Builds[0].Win();
        Assert.That((group.Builds.Count, group.Builds[0].playerId), Is.EqualTo((9, 1)), "nobody beat it");
    }

    [Test]
    public void Power_comes_with_every_third_win_and_nobody_falls_below_zero()
    {
        var player = new PlayerData(0);
        var told = 0;
        player.onRatingChanged += () => told++;
        player.LoseFight();
        for (var i = 0; i < 3; i++) player.WinFight();
        // The defeat at rating 0 changes nothing and is not reported, so only the three wins are
        // told. The third one brings the power to 2.
        Assert.That((told, player.Rating, player.Power), Is.EqualTo((3, 3, 2)));
    }

    [Test]
    public void Years_pass_and_every_panel_follows()
    {
        var simulation = Open<Simulation>("matchmaking");
        while (simulation.Days < 400) Game.Frames(1, 0.05f);
        // Each build needs its panel. The lower bound keeps two nearly empty counts from passing
        // as equal.
        Assert.That(simulation.Groups.Sum(group => group.Builds.Count),
            Is.EqualTo(World.Root.FindAll<SkirmishBuildPanel>().Count()).And.GreaterThan(20));
        Assert.That(simulation.Groups.All(group => group.Builds.All(build => group.Holds(build.rating))), Is.True);
    }
}
