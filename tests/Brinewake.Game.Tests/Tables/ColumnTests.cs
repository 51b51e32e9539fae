/*
 * Checks the readers in Utils that turn the text columns of a table into typed fields. Read wraps
 * a reader so that its ref field becomes a result that fits into one assertion. Good values,
 * missing optional columns and bad values are tested in turn, the last with the exact messages
 * listed by Faults.
 */
namespace Brinewake.Game.Tests.Tables;

public class ColumnTests
{
    /// <summary>
    /// No entry is called "none"; tests use that key for a column that is missing altogether.
    /// </summary>
    static readonly Dictionary<string, string> row = new()
    {
        ["int"] = " 25% ",
        ["comma"] = "2,5",
        ["list"] = "a,,b",
        ["blank"] = "  ",
        ["empty"] = "",
        ["map"] = "a:1,,b:2",
        ["span"] = "1:30",
        ["days"] = "2",
        ["date"] = "24.12.2026 18:30:00",
        ["range"] = "1,5;3",
        ["wrong order"] = "5;3",
        ["three"] = "1;2;3",
        ["yes"] = "yes",
        ["True"] = "True",
        ["word"] = "abc",
        ["zone"] = "N-1|C-0.5",
        ["colour"] = "#0f08",
    };

    /// <summary>
    /// A delegate of its own is needed because Func and Action cannot pass a field by ref.
    /// </summary>
    delegate bool Reader<T>(IReadOnlyDictionary<string, string> data, string key, ref T field, bool isOptional = false);

    /// <summary>
    /// Returns start unchanged if the reader does not touch it, which is how tests tell a kept
    /// field from an emptied one. The reader's own bool result is dropped.
    /// </summary>
    static T Read<T>(Reader<T> read, string key, T start, bool isOptional = false)
    {
        read(row, key, ref start, isOptional);
        return start;
    }

    [Test]
    public void Each_kind_of_column_is_read()
    {
        Assert.Multiple(() =>
        {
            // Blanks and the percent sign are dropped without dividing: " 25% " is 25, not 0.25.
            Assert.That(Read<int>(Utils.ReadInt, "int", 0), Is.EqualTo(25));
            Assert.That(Read<float>(Utils.ReadFloat, "comma", 0), Is.EqualTo(2.5f));
            // An array keeps the empty entry between two commas, whereas the dictionary below
            // skips it.
            Assert.That(Read<string[]>(Utils.ReadStringArray, "list", []), Is.EqualTo(new[] { "a", "", "b" }));
            Assert.That(Read<Dictionary<string, string>>(Utils.ReadStringDictionary, "map", []),
                Is.EqualTo(new Dictionary<string, string> { ["a"] = "1", ["b"] = "2" }));
            // With a colon the text is hours and minutes, so "1:30" is 90 minutes; a plain "2" is
            // two days.
            Assert.That(Read<TimeSpan>(Utils.ReadTimeSpan, "span", default), Is.EqualTo(TimeSpan.FromMinutes(90)));
            Assert.That(Read<TimeSpan>(Utils.ReadTimeSpan, "days", default), Is.EqualTo(TimeSpan.FromDays(2)));
            // The semicolon parts the two numbers and the comma is the decimal sign, so "1,5;3"
            // runs from 1.5 to 3.
            Assert.That(Read<FloatRange>(Utils.ReadFloatRange, "range", new(0, 0)), Is.EqualTo(new FloatRange(1.5f, 3)));
            Assert.That(Read<bool>(Utils.ReadBool, "yes", false), Is.True);
            // The text is only rewritten, not parsed: "-" becomes ":" and "|" becomes ",".
            Assert.That(Read<string>(Utils.ReadAOEZoneRaw, "zone", ""), Is.EqualTo("N:1,C:0.5"));
            // Each digit of the short form is doubled: 00, ff, 00 and 88, which is 0, 255, 0 and
            // an alpha of 136.
            Assert.That(Read<Colour>(Utils.ReadColor, "colour", default), Is.EqualTo(new Colour(0, 255, 0, 136)));
        });
        var date = default(DateTime);
        Utils.ReadDateTime(row, "date", ref date);
        Assert.That(date, Is.EqualTo(new DateTime(2026, 12, 24, 18, 30, 0)));
    }

    [Test]
    public void An_optional_column_that_is_missing_keeps_or_empties_its_field()
    {
        Assert.Multiple(() =>
        {
            // A missing column keeps the 7, but one that is present and empty sets the number to
            // zero.
            Assert.That(Read<int>(Utils.ReadInt, "none", 7, isOptional: true), Is.EqualTo(7));
            Assert.That(Read<int>(Utils.ReadInt, "empty", 7, isOptional: true), Is.Zero);
            // A blank column leaves a bool as it was, but empties an array. A string is emptied
            // even if its column is missing.
            Assert.That(Read<bool>(Utils.ReadBool, "blank", true, isOptional: true), Is.True);
            Assert.That(Read<string[]>(Utils.ReadStringArray, "blank", ["x"], isOptional: true), Is.Empty);
            Assert.That(Read<string>(Utils.ReadString, "none", "x", isOptional: true), Is.Empty);
        });
    }

    /// <summary>
    /// The read is wrapped, not run, so that its exception is thrown inside the test and not while
    /// the cases are being collected.
    /// </summary>
    static TestCaseData Fault<T>(Func<T> read, string message) => new((Action)(() => read()), message);

    static IEnumerable<TestCaseData> Faults()
    {
        yield return Fault(() => Read<int>(Utils.ReadInt, "none", 0), "Key none not present in data");
        // For an array a blank value counts as a missing key, although the row has it; an empty
        // int gets a message of its own.
        yield return Fault(() => Read<string[]>(Utils.ReadStringArray, "blank", []), "Key blank not present in data");
        yield return Fault(() => Read<int>(Utils.ReadInt, "empty", 0), "Value not specified for required field: empty");
        yield return Fault(() => Read<int>(Utils.ReadInt, "word", 0), "Invalid int value for field: key=word, value=abc");
        yield return Fault(() => Read<float>(Utils.ReadFloat, "word", 0), "Invalid float value for field: word, value=abc");
        // Upper case matters or the word itself: "True" is refused, while "yes" is read as true.
        yield return Fault(() => Read<bool>(Utils.ReadBool, "True", false), "Invalid boolean value for field: key=True, value=True");
        yield return Fault(() => Read<TimeSpan>(Utils.ReadTimeSpan, "word", default), "Bad Formatabc");
        // A range has to rise, so "5;3" is refused, and so are three numbers.
        yield return Fault(() => Read<IntRange>(Utils.ReadIntRange, "wrong order", new(0, 0)), "Wrong number order");
        yield return Fault(() => Read<IntRange>(Utils.ReadIntRange, "three", new(0, 0)),
            "Wrong range format. Too many numbers or no numbers for three");
        yield return Fault(() => Read<Colour>(Utils.ReadColor, "word", default), "Can't parse color: abc");
    }

    /// <summary>
    /// The whole message is compared, so changing its wording in a reader breaks the case.
    /// </summary>
    [TestCaseSource(nameof(Faults))]
    public void A_bad_value_is_told_with_its_column(Action read, string message) =>
        Assert.That(() => read(), Throws.Exception.With.Message.EqualTo(message));
}
