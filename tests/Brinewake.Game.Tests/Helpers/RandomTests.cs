/*
 * Checks the weighted and plain random draws in Utils, by counting many results or by cases whose
 * outcome is certain.
 */
namespace Brinewake.Game.Tests.Helpers;

public class RandomTests : GameTest
{
    [Test]
    public void Options_come_as_often_as_their_chances_say()
    {
        // The weights add up to 4, so index 1 is due 2500 times in 10000. The tolerance of 0.03
        // allows 2200 to 2800, far more than chance will stray.
        var drawn = new int[3];
        for (var i = 0; i < 10000; i++) drawn[Utils.RandomRangeWithChances([0, 1, 3])]++;
        Assert.That((drawn[0], drawn[1] / 10000f), Is.EqualTo((0, 0.25f)).Within(0.03f));
        Assert.Throws<InvalidOperationException>(() => Utils.RandomRangeWithChances([0, 0]));
    }

    [Test]
    public void Distinct_draws_pass_over_entries_without_weight()
    {
        Assert.That(Utils.GetRandomDistinctObjectsAccordingProbability(new() { [1] = 5, [2] = 1, [3] = 2 }, -1, 5),
            Is.EquivalentTo(new[] { 1, 2, 3 }));
        // Once only entries without positive weight remain, the given -1 comes out once and the
        // drawing ends, though three were asked for.
        Assert.That(Utils.GetRandomDistinctObjectsAccordingProbability(new() { [1] = 5, [2] = 0, [3] = -2 }, -1, 3), Is.EqualTo(new[] { 1, -1 }));
    }

    [Test]
    public void Empty_lists_give_nothing()
    {
        Assert.That((Utils.Random(Array.Empty<int>()), Utils.Random(Array.Empty<string>())), Is.EqualTo((0, (string?)null)));
        Assert.Throws<ArgumentOutOfRangeException>(() => Utils.Random(2, 1));
    }
}
