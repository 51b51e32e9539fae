/*
 * Checks how enum members are turned into the names of their Name attributes and back, with a
 * small enum that has a shared name and gaps between its numbers.
 */
namespace Brinewake.Game.Tests.Values;

public class EnumTests
{
    /// <summary>
    /// Gale and Storm share a name on purpose, and 5 belongs to no member.
    /// </summary>
    public enum Wind { [Name("")] None, [Name("trade")] TradeWind, [Name("gale")] Gale = 7, [Name("gale")] Storm = 9 }

    [Test]
    public void Names_are_read_and_written()
    {
        Assert.That(Utils.ParseEnum<Wind>("trade"), Is.EqualTo(Wind.TradeWind));
        Assert.That(Utils.ParseEnum<Wind>("gale"), Is.EqualTo(Wind.Storm), "the last of those that share a name");
        Assert.That(Utils.ParseEnum<Wind>(""), Is.EqualTo(Wind.None));
        Assert.That(Utils.GetEnumNames<Wind>(), Is.EqualTo(new[] { "", "trade", "gale", "gale" }));
        // An unknown name in a list is left out, where ParseEnum would throw: "calm" has no entry
        // in the result.
        Assert.That(Utils.TryReadEnumArray<Wind>("trade,calm,gale", ','), Is.EqualTo(new[] { Wind.TradeWind, Wind.Storm }));
    }

    /// <summary>
    /// The member's own identifier, a leading space and another case are each refused.
    /// </summary>
    [TestCase("TradeWind"), TestCase(" trade"), TestCase("Trade")]
    public void Only_the_exact_name_counts(string text) =>
        Assert.That(() => Utils.ParseEnum<Wind>(text), Throws.Exception.With.Message.EqualTo("Invalid Wind: data=" + text));

    [Test]
    public void A_number_without_member_has_no_name() =>
        Assert.That(() => Utils.WriteEnum((Wind)5), Throws.Exception.With.Message.EqualTo("Enum value Wind.5 has no name"));
}
