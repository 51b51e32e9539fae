/*
 * Checks the numbers of the game: how parameters are read from text, changed, rounded and drawn at
 * random, and how numbers are written for the player. The expected values tell apart rules that
 * are easily confused, such as adding percents or compounding them.
 */
namespace Brinewake.Game.Tests.Values;

public class ValueTests : GameTest
{
    /// <summary>
    /// A single number gives both ends. One percent sign at either end holds for the whole range,
    /// and a comma is read as a decimal point.
    /// </summary>
    [TestCase("10", 10, 10, false), TestCase("5/15%", 5, 15, true), TestCase("5%/15", 5, 15, true), TestCase("0,5/1.5", 0.5f, 1.5f, false)]
    public void A_template_parameter_is_a_number_or_a_range(string text, float from, float to, bool isPercent)
    {
        var parameter = new TemplateParameter(text);
        Assert.That((parameter.valueFrom, parameter.valueTo, parameter.isValuePercent), Is.EqualTo((from, to, isPercent)));
    }

    /// <summary>
    /// The percent says how far to go from the first end to the second: 5/15 at 25 is 5 + 10 * 0.25
    /// = 7.5, which rounds to 8. 2.5 goes to 2 and 3.5 to 4, as both halves go to the even
    /// neighbour.
    /// </summary>
    [TestCase("5/15", 50, 10, 10), TestCase("5/15", 25, 7.5f, 8), TestCase("2.5", 0, 2.5f, 2), TestCase("3.5", 0, 3.5f, 4), TestCase("-2.5", 0, -2.5f, -2)]
    public void A_value_is_taken_between_the_ends_and_halves_round_to_even(string text, int percent, float value, int rounded)
    {
        var parameter = new DataParameter();
        parameter.Init(new TemplateParameter(text), percent);
        Assert.That((parameter.value, parameter.roundedValue), Is.EqualTo((value, rounded)));
    }

    [Test]
    public void Percents_are_kept_in_points_and_answered_as_fractions()
    {
        var quarter = new DataParameter("25%");
        Assert.That((quarter.Get(), quarter.GetString()), Is.EqualTo((0.25f, "25%")));
        var grown = new DataParameter("200");
        grown.LevelUp(new DataParameter("10%"), 3);
        // Three levels of 10% add up to 30% of 200, which makes 260. Compounded they would make
        // 266.2.
        Assert.That(grown.value, Is.EqualTo(260));
        Assert.That(() => grown.Add(quarter), Throws.Exception.With.Message.EqualTo("Different value format."));
    }

    [Test]
    public void Percent_changes_add_up_and_can_be_taken_back()
    {
        var health = new DynamicParameter(10);
        var quarter = new DataParameter("25%");
        health.Add(quarter);
        Assert.That(health.Get(), Is.EqualTo(12), "12.5 rounds to even");
        health.Add(quarter);
        // Both quarters are taken from the original 10, so 50% makes 15.
        Assert.That(health.Get(), Is.EqualTo(15), "not 15.625");
        health.Remove(quarter);
        health.Remove(quarter);
        health.AddFactor(2);
        // With both quarters removed the value is 10 again, and only the factor is left: 10 * 2 =
        // 20.
        Assert.That(health.Get(), Is.EqualTo(20));
    }

    [Test]
    public void A_percent_parameter_answers_a_fraction()
    {
        var chance = new DynamicParameter(25, isUsedAsPercent: true);
        chance.Add(new DataParameter("10%"));
        // Here 10% adds ten points to the 25. It does not raise them by a tenth, which would give
        // 0.275.
        Assert.That(chance.Get(), Is.EqualTo(0.35f).Within(1e-6));
        Assert.That(() => chance.GetRounded(), Throws.Exception.With.Message.EqualTo("Invalid usage"));
    }

    [Test]
    public void A_range_is_drawn_within_its_bounds()
    {
        var whole = new DynamicParameter(new FloatRange(2, 4));
        var drawn = Enumerable.Range(0, 200).Select(_ => whole.GetRandom()).Distinct().Order();
        // The original value is the middle of the range. The upper end is never drawn, and 200
        // draws are enough to meet both 2 and 3 with near certainty.
        Assert.That((whole.GetOriginal(), drawn), Is.EqualTo((3f, new[] { 2f, 3f })));
    }

    [Test]
    public void An_area_zone_holds_values_for_each_side()
    {
        var zone = new AOEZone("search_limit:2,N:1/0.5,C:1");
        // Only N and C count as sides; search_limit goes into its own field.
        Assert.That((zone.nodeSearchLimit, zone.damageInfo[Side.North], zone.damageInfo.Count), Is.EqualTo((2, new[] { 1f, 0.5f }, 2)));
        Assert.That(() => new AOEZone(""), Throws.Exception.With.Message.EqualTo("Bad data string"));
    }

    /// <summary>
    /// Shortening begins at 10000 and leaves negative numbers whole. 999999 stays in thousands.
    /// </summary>
    [TestCase(9999, "9999"), TestCase(10000, "10K"), TestCase(15500, "15.5K"), TestCase(1250000, "1.2M"), TestCase(999999, "1000K"), TestCase(-50000, "-50000")]
    public void Large_numbers_are_shown_short(int number, string text) => Assert.That(number.FormatNumber(), Is.EqualTo(text));

    /// <summary>
    /// 2.04 loses its decimal, but 2.96 keeps one after rounding up.
    /// </summary>
    [TestCase(2.04f, "2"), TestCase(2.56f, "2.6"), TestCase(2.96f, "3.0")]
    public void Small_numbers_keep_a_decimal_that_counts(float number, string text) => Assert.That(number.FormatNumber(), Is.EqualTo(text));

    [TestCase(4, "IV"), TestCase(1994, "MCMXCIV"), TestCase(0, "")]
    public void Levels_are_shown_in_roman_numerals(int number, string text) => Assert.That(number.ToRoman(), Is.EqualTo(text));
}
