/*
 * Plays the game at random in a small window and collects the texts that do not fit or are shrunk
 * below a readable size. After a deed that brings new texts onto the screen, Crowded switches
 * through the languages and measures what is shown. The findings are gathered in one sorted set,
 * so a failure lists them all at once.
 */
using Brinewake.Desktop.Lettering;

namespace Brinewake.Game.Tests.Texts;

/// <summary>Measures whatever a player meets in a small window, with the game's own fonts.</summary>
public class RoomForTextsTests
{
    const int Deeds = 250, Level = 37;
    static readonly GameLanguage[] languages = [.. Enum.GetValues<GameLanguage>().Where(language => TextFiles.Of(language).Any())];

    readonly HashSet<string> seen = [];

    static IEnumerable<int> Seeds => Enumerable.Range(1, Rounds.Or(1));

    [TestCaseSource(nameof(Seeds))]
    public void Every_text_can_be_read_in_every_language(int seed)
    {
        using var letters = new Typesetter();
        using var player = new Wanderer(seed, Level, new() { Letters = letters, Screen = new(1024, 768) });
        var crowded = new SortedSet<string>(StringComparer.Ordinal);
        for (var deed = 0; deed < Deeds; deed++)
        {
            player.Wander(1);
            // Count is needed where Any would seem enough: IsNew also records the text, and Any
            // would stop at the first new one and leave the rest unrecorded.
            if (Shown(player.Game.World).Count(IsNew) > 0) crowded.UnionWith(Crowded(player.Game));
        }
        Assert.That(crowded, Is.Empty);
    }

    /// <summary>Numbers change all the time.</summary>
    bool IsNew(Text text) => seen.Add(text.Object.Name + string.Concat(text.Value.Where(sign => !char.IsDigit(sign))));

    static IEnumerable<string> Crowded(PlayedGame game)
    {
        // English comes last, so that the player wanders on in English after the measuring.
        foreach (var language in languages.Append(GameLanguage.English))
        {
            Localization.Instance.ChangeLanguage(language);
            game.Pass(0.05);
            // Countdowns change their language within a second.
            if (Shown(game.World).Any(IsCrowded)) game.Pass(1.0);
            foreach (var text in Shown(game.World).Where(IsCrowded))
                yield return $"{language}: '{text.Written}' in {text.Object.Path}";
        }
    }

    static bool IsCrowded(Text text) => text.LacksRoom || text.FittedSize < Text.Readable;

    /// <summary>
    /// Texts on a surface with a camera, or on no surface at all, are left out.
    /// </summary>
    static IEnumerable<Text> Shown(World world) => world.Root.FindAll<Text>()
        .Where(text => text is { Running: true, Written.Length: > 0 } && text.Object.FindAbove<Surface>() is { Camera: null });
}
