/*
 * Sends player names through a chain of rules and checks the error code and extra data of the
 * first rule that fails, so the order of the chain decides which fault is reported. A name without
 * fault gives null for both.
 */
namespace Brinewake.Game.Tests.Core;

public class TextTests : GameTest
{
    /// <summary>
    /// The limit is inclusive: 17 letters fail and 16 pass. Three blanks are not empty and pass
    /// too.
    /// </summary>
    [TestCase("", "empty", null)]
    [TestCase("ABCDEFGHIJKLMNOPQ", "too_long", "16")]
    [TestCase("Jean-Luc", "invalid_characters", null)]
    [TestCase("Big BITCHes", "is_abusive", null)]
    [TestCase("Капитан Ёж_7", null, null)]
    [TestCase("   ", null, null)]
    [TestCase("ABCDEFGHIJKLMNOP", null, null)]
    public void A_name_fails_by_its_first_fault(string name, string? code, string? data)
    {
        IValidationRule<string>[] chain = [new StringNotEmpty(), new StringMaxLength(16), new StringInvalidCharactersRegExp(StringInvalidCharactersRegExp.Preset_PlayerName), new StringIsAbusive()];
        var failed = chain.FirstOrDefault(rule => !rule.Validate(name));
        Assert.That((failed?.GetErrorCode(), failed?.GetErrorAdditionalData()?.Single()), Is.EqualTo((code, data)));
    }
}
