/*
 * Plays written frames through a KeyQueue into a game without a window, and checks which shortcuts
 * are clicked and what a text field receives. In each frame Play adds the keys, reports them with
 * the characters that arrived, runs the game once and moves the clock on. Begin gives each test
 * its own game, queue and clock.
 */
using Brinewake.Desktop.Windowing;

namespace Brinewake.Desktop.Tests;

/// <summary>
/// Each word of a case is a frame: the keys pressed, a colon, and the characters that arrived. The signs &lt; and ! are Backspace and Enter.
/// </summary>
public class KeyQueueTests
{
    const double FrameSeconds = 0.04;
    Easel easel = null!;
    KeyQueue keys = null!;
    double now;
    Headless Game => easel.Game;

    [SetUp]
    public void Begin()
    {
        easel = new Easel(1920, 1080);
        (keys, now) = (new KeyQueue(), 1);
        Game.World.Templates.Copy("samples/components_interface", Game.Screen);
        Game.Find<TextInput>("field").Value = "";
    }
    [TearDown] public void End() => easel.Dispose();

    /// <summary>
    /// A Latin letter that arrives counts more than the key: in "N:b B:x" the key N clicks B, and
    /// the key B clicks nothing. For "и" and "&amp;" the key itself decides. A letter that comes
    /// too late must not click a second time.
    /// </summary>
    [TestCase("B:b", "B")]
    [TestCase("B: : :b", "B", Description = "an input method answers late")]
    [TestCase("B:и 1:&", "B1", Description = "Russian, French")]
    [TestCase("N:b B:x", "B", Description = "another order of Latin letters")]
    [TestCase("B: : : : : :b", "B", Description = "too late")]
    [TestCase("B1:b1", "B1")]
    [TestCase("B: 1:b :1", "B1")]
    [TestCase("B:b :b :b", "B", Description = "held")]
    public void A_key_is_one_shortcut(string frames, string shortcuts) => Assert.That(Play(frames), Is.EqualTo(shortcuts));

    [TestCase("AB<:ab", "a")]
    [TestCase("A: <: :a B:b", "b", Description = "an input method answers late")]
    [TestCase("ABCD<: :a :b :c :d", "abc", Description = "an input method answers one by one after a pause")]
    [TestCase("AB!:ab", "ab")]
    [TestCase("AB: !:a :b", "ab")]
    [TestCase("A:a :a :a", "aaa", Description = "held")]
    [TestCase("A:a N: I: : : : <: <:", "a", Description = "a Chinese word is begun and deleted again")]
    [TestCase("A:a N: I: : : : <: <: <:", "")]
    [TestCase("N: I: : : : !: :ni <:", "n", Description = "Enter takes over its letters")]
    [TestCase("N: I: : : : !:ni <:", "n", Description = "the same on macOS")]
    [TestCase("^E:ê : : : : <:", "", Description = "an accent")]
    [TestCase("S:하 !: :나", "하나", Description = "Enter completes a Korean syllable")]
    [TestCase(":하 !:나", "하나", false, Description = "the same on Windows")]
    public void A_field_receives_what_is_typed(string frames, string text, bool hasMethod = true)
    {
        // Clicking the field first makes the keys text instead of shortcuts.
        Game.Click("field");
        Assert.That(Play(frames, hasMethod), Is.Empty, "no shortcut");
        Assert.That(Game.Find<TextInput>("field").Value, Is.EqualTo(text));
    }

    [Test]
    public void Shortcuts_pressed_before_are_no_word()
    {
        Game.Find<TextInput>("field").Value = "a";
        Play("N: I:");
        Game.Click("field");
        Play("<:");
        Assert.That(Game.Find<TextInput>("field").Value, Is.Empty);
    }

    [Test]
    public void Another_program_ends_the_word()
    {
        Game.Click("field");
        Play("A:a N: I:");
        Play(":", hasMethod: false);
        Play("<:");
        Assert.That(Game.Find<TextInput>("field").Value, Is.Empty);
    }

    /// <summary>The shortcuts that were clicked.</summary>
    string Play(string frames, bool hasMethod = true)
    {
        var clicked = "";
        // Zip stops after two buttons, which get B and 1. Handlers of an earlier call remain, but
        // add to that call's own text.
        foreach (var (button, shortcut) in Game.Screen.FindAll<Button>().Zip(["B", "1"]))
        {
            button.Shortcut = shortcut;
            button.Clicked += () => clicked += shortcut;
        }
        // Four empty frames follow, 0.16 seconds in all, so that keys still waiting for their
        // characters are settled before the result is read.
        foreach (var frame in $"{frames} : : : :".Split(' '))
        {
            var (struck, characters) = (frame.Split(':')[0], frame.Split(':')[1]);
            foreach (var key in struck)
                if (key is '<' or '!') keys.Add(key == '<' ? Key.Backspace : Key.Enter, now);
                else keys.Add(key == '^' ? "" : $"{key}", now);
            keys.Report(Game.World.Ui, new(characters.Select(character => $"{character}")), now, hasMethod);
            Game.Frames(1);
            now += FrameSeconds;
        }
        return clicked;
    }
}
