/*
 * Checks the small helpers for prices, rounding, aiming, angles, box overlap and arrays at the
 * inputs where they change their behaviour. Most of the helpers get what they need as arguments.
 * The slot prices come from a game parameter, which has to be set before the call, and the boxes
 * must be components in a world, which GameTest provides.
 */
namespace Brinewake.Game.Tests.Tables;

public class RuleTests : GameTest
{
    /// <summary>
    /// One second of 3600 is a share of 0.03 at a full price of 100 and still costs 1, so shares
    /// round up. A full time of zero charges everything if time is left and nothing otherwise.
    /// </summary>
    [TestCase(1, 3600, 1), TestCase(0, 3600, 0), TestCase(1800, 3600, 50), TestCase(0, 0, 0), TestCase(5, 0, 100)]
    public void Ending_a_wait_at_once_costs_its_share(float left, float full, int price) =>
        Assert.That(Utils.CalculatePriceForInstantOperationEnd(left, full, 100), Is.EqualTo(price));

    [TestCase(0, 100), TestCase(2, 300), TestCase(7, 300)]
    public void Places_beyond_the_price_list_cost_the_last_price(int slot, int price)
    {
        TestTable.Set("shipyard_slot_prices", "100,200,300");
        Assert.That(Utils.GetShipyardSlotPrice(slot), Is.EqualTo(price));
    }

    /// <summary>
    /// 10 plus 25% is 12.5 and becomes 12; 10 plus 35% is 13.5 and becomes 14.
    /// </summary>
    [TestCase(25, 12), TestCase(35, 14)]
    public void A_percentage_is_added_and_halves_round_to_even(float percent, int result) =>
        Assert.That(Utils.AddValue(10, percent, true), Is.EqualTo(result));

    [TestCase(0.25f, 0.2f), TestCase(0.35f, 0.4f)]
    public void Rounding_keeps_the_even_digit(float value, float rounded) => Assert.That(Utils.RoundFloat(value, 1), Is.EqualTo(rounded));

    /// <summary>
    /// At 50% off, 4.99 was 9.98 before. The sign stays on its side of the number, and a leading
    /// sign gains a space.
    /// </summary>
    [TestCase("4.99 $", "9.98 $"), TestCase("$4.99", "$ 9.98"), TestCase("5 ¤", "10 ¤")]
    public void The_old_price_is_written_like_the_new(string price, string old) =>
        Assert.That(Utils.CalculateOldPrice(price, price.Contains('.') ? 4.99m : 5, "50%"), Is.EqualTo(old));

    /// <summary>
    /// A closing target meets the shot when 4t = 22.5 - 5t, at t = 2.5. A target at rest, or one
    /// that outruns the shot, gives 0.
    /// </summary>
    [TestCase(1, 0, 0), TestCase(2, 5, 0), TestCase(4, -5, 2.5f)]
    public void A_shot_is_aimed_at_where_the_target_will_be(float shotSpeed, float targetSpeed, float time) =>
        Assert.That(MathUtils.FirstOrderInterceptTime(shotSpeed, new(22.5f, 0, 0), new(targetSpeed, 0, 0)), Is.EqualTo(time));

    [Test]
    public void Angles_take_the_shorter_way_round()
    {
        // Half a turn is equally far both ways and comes out negative. Steering ignores 0.2 but
        // answers -0.3 with a full -1.
        Assert.That((MathUtils.ClosestRotation(0, MathUtils.PI), MathUtils.SteerToTarget(0.2f), MathUtils.SteerToTarget(-0.3f)),
            Is.EqualTo((-MathUtils.PI, 0, -1)));
        // The true sine of -0.5 degrees is about -0.009, so the exact 0 shows that these functions
        // are coarser than a degree's fraction.
        Assert.That((MathUtils.RADsin(-MathUtils.PI05), MathUtils.GRADcos(0), MathUtils.GRADsin(-0.5f)), Is.EqualTo((-1f, 1f, 0f)));
    }

    [TestCase(1f, false), TestCase(0.99f, true)]
    public void Boxes_that_only_touch_do_not_overlap(float distance, bool overlap)
    {
        var (one, other) = (Add<BoxVolume>(), Add<BoxVolume>());
        other.Object.Position = new(distance, 0, 0);
        Assert.That(BoxColliderHelper.IntersectsOBB(one, other), Is.EqualTo(overlap));
    }

    [Test]
    public void Arrays_grow_and_shrink_by_new_ones()
    {
        int[]? list = null;
        ArrayHelper.AddArrayElement(ref list, 2);
        ArrayHelper.AddArrayElement(ref list, 1, 0);
        // An index past the end appends, and a null array counts as empty.
        ArrayHelper.AddArrayElement(ref list, 3, 10);
        Assert.That(list, Is.EqualTo(new[] { 1, 2, 3 }));
        // Index 3 lies outside the three elements and is ignored, whereas DeleteElement below
        // throws for a bad index. Its argument is an index too: the value 2 is still in the list.
        ArrayHelper.DeleteAt(ref list!, 3);
        ArrayHelper.DeleteAt(ref list, 0);
        Assert.That(list, Is.EqualTo(new[] { 2, 3 }));
        Assert.That(() => ArrayHelper.DeleteElement(ref list, 2), Throws.Exception.With.Message.EqualTo("Invalid index: 2"));
    }
}
