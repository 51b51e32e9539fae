/*
 * Checks how text is measured, broken into lines, shortened and given a caret. Nearly every test
 * asks a single shared Typesetter, which is disposed after the last test; the Japanese names need
 * their own because the language belongs to the typesetter. Expected widths are measured with the
 * same typesetter rather than written down, so they hold for whatever font is in use. Breaking
 * points are also checked directly through LineBreaks, without any measuring.
 */
using Brinewake.Desktop.Lettering;
using Align = Brinewake.Engine.Interface.Align;

namespace Brinewake.Desktop.Tests;

public class LetteringTests
{
    readonly Typesetter letters = new();

    [OneTimeTearDown] public void End() => letters.Dispose();

    /// <summary>
    /// The size is fixed at 20, where a line is 24 high, so a height of 48 counts as 2 lines.
    /// Rounding absorbs small differences in the measured height.
    /// </summary>
    float Lines(string text, float width) => MathF.Round(letters.Measure(text, 20, width).Y / 24);

    /// <summary>
    /// An empty text still takes one line, and so does the empty line between two line ends:
    /// "a\nb\n\nc" makes 4.
    /// </summary>
    [TestCase("To the harbour", 400, 1)]
    [TestCase("To the harbour", 80, 2, TestName = "Breaks at blanks")]
    [TestCase("a\nb\n\nc", 400, 4)]
    [TestCase("Kapitänsmützenverleih", 60, 4, TestName = "Breaks a word that no line can hold")]
    [TestCase("one\u200Btwo\u200Bthree", 60, 3, TestName = "Breaks at invisible marks")]
    [TestCase("Kapitäns\u00ADmütze", 100, 2, TestName = "Parts a word where it may")]
    [TestCase("", 100, 1)]
    public void Wraps(string text, float width, int lines) => Assert.That(Lines(text, width), Is.EqualTo(lines));

    [Test]
    public void A_hyphen_is_seen_only_where_a_word_is_parted()
    {
        float Width(string text, float room) => letters.Measure(text, 20, room).X;
        // With a room of 100 the word is parted at its soft hyphen, so the widest line must be as
        // wide as "Kapitäns-" with a visible hyphen. With 400 the word stays whole and the mark
        // must add nothing.
        Assert.That(Width("Kapitäns\u00ADmütze", 100), Is.EqualTo(Width("Kapitäns-", 400)).Within(0.5f));
        Assert.That(Width("Kapitäns\u00ADmütze", 400), Is.EqualTo(Width("Kapitänsmütze", 400)).Within(0.5f));
    }

    [TestCase("战斗，开始。", "战|斗，|开|始。")]
    [TestCase("「出発」です", "「出|発」|で|す")]
    [TestCase("Lv 5戦", "Lv| |5|戦")]
    [TestCase("レベル9から、天気も加わります。", "レベル9から、|天気も|加わります。", true)]
    public void Keeps_together_what_a_line_must_not_part(string text, string pieces, bool wholeWords = false)
    {
        var found = new List<string>();
        for (var (at, end) = (0, 0); at < text.Length; at = end)
        {
            // A blank forms a piece of its own; otherwise Next returns where the piece that starts
            // here ends. "Lv 5戦" is thus cut at 2, 3, 4 and 5. Next has to return more than it was
            // given, or this loop would not end.
            end = LineBreaks.IsBlank(text[at]) ? at + 1 : LineBreaks.Next(text, at, wholeWords);
            found.Add(text[at..end]);
        }
        Assert.That(string.Join('|', found), Is.EqualTo(pieces));
    }

    [Test]
    public void A_text_fits_the_width_it_asked_for_at_every_size()
    {
        for (var size = 10f; size < 60; size += 3.7f)
        {
            var wanted = letters.Measure("Fires in a low arc", size, float.MaxValue);
            // The extra 0.01 allows for rounding. An equal height proves that no word has slipped
            // to a second line.
            Assert.That(letters.Measure("Fires in a low arc", size, wanted.X + 0.01f).Y, Is.EqualTo(wanted.Y), $"at {size}");
        }
    }

    [Test]
    public void What_is_too_long_ends_in_an_ellipsis_inside_its_room()
    {
        using var whole = letters.Set("Harbour League", 26, Weight.Black, 400, wrap: false, Align.Start);
        using var cut = letters.Set("Harbour League", 26, Weight.Black, 120, wrap: false, Align.Start);
        Assert.Multiple(() =>
        {
            // More than 121 shows that the text really is too long for the room of 120 in the
            // second case.
            Assert.That(whole.Width, Is.InRange(121, 400));
            // The lower bound makes sure that the shortened text still uses most of its room
            // instead of losing too much.
            Assert.That(cut.Width, Is.InRange(90, 121));
        });
    }

    [TestCase("The weather joins in from level 9.", 360, "The weather joins")]
    [TestCase("Kapitäns\u00ADmützenverleih am Kai", 340, "Kapitänsmützenverleih", TestName = "Parts no word to make lines equally long")]
    public void Centred_lines_are_about_equally_long(string text, float room, string longest)
    {
        using var plain = letters.Set(text, 26, Weight.Black, room, wrap: true, Align.Start);
        using var centred = letters.Set(text, 26, Weight.Black, room, wrap: true, Align.Center);
        Assert.Multiple(() =>
        {
            // Evening out the lines must not cost another line, so both blocks have to be equally
            // high.
            Assert.That(centred.Height, Is.EqualTo(plain.Height));
            Assert.That(centred.Width, Is.EqualTo(letters.Length(longest, 26, Weight.Black)).Within(1));
        });
    }

    [TestCase(false, "鼻歌まじりの"), TestCase(true, "鼻歌まじりのラ", Description = "The caret expects each line to be full.")]
    public void Japanese_names_are_broken_between_words_unless_they_are_typed(bool isTyped, string longest)
    {
        using var japanese = new Typesetter { Language = "ja" };
        // The room holds exactly seven characters. A typed name fills them all, while otherwise
        // the break comes one character earlier, so that ラシンバン stays whole.
        var room = japanese.Length("鼻歌まじりのラ", 28, Weight.Bold);
        using var name = japanese.Set("鼻歌まじりのラシンバン", 28, Weight.Bold, room, wrap: true, Align.Start, isTyped: isTyped);
        Assert.That(name.Width, Is.EqualTo(japanese.Length(longest, 28, Weight.Bold)).Within(1));
    }

    [Test]
    public void A_caret_stands_behind_blanks_too() =>
        Assert.That(letters.Length("Mara ", 25, Weight.Bold), Is.GreaterThan(letters.Length("Mara", 25, Weight.Bold) + 3));

    [TestCase(3, 0, "the"), TestCase(7, 1, "wid"), TestCase(9, 2, ""), TestCase(13, 3, ""), TestCase(17, 3, "and ")]
    public void A_caret_finds_its_line(int caret, int line, string before)
    {
        var at = letters.CaretIn("the wide sea\nand ", caret, 20, Weight.Bold, room: 60);
        Assert.That(at.X, Is.EqualTo(letters.Length(before, 20, Weight.Bold)).Within(0.1f));
        Assert.That((int)(at.Y / 24), Is.EqualTo(line));
    }

    [Test]
    public void Colours_inside_a_text_take_no_room()
    {
        const string marked = "costs <color=#FFCB45>250</color> coins";
        using var block = letters.Set(marked, 26, Weight.Black, 400, wrap: true, Align.Start);
        Assert.Multiple(() =>
        {
            Assert.That(letters.Measure(marked, 26, 400).X, Is.EqualTo(letters.Measure("costs 250 coins", 26, 400).X).Within(0.5f));
            // Only the middle part carries a colour, which is written back with its alpha first.
            Assert.That(block.Parts.Select(part => part.Colour?.ToString()), Is.EquivalentTo(new[] { null, "#ffffcb45", null }));
            // A lone "<" and a tag with an unknown colour are no markup and stay in the text as
            // they are.
            Assert.That(Markup.Read("a < b <color=no> c</color>").Plain, Is.EqualTo("a < b <color=no> c</color>"));
        });
    }
}
