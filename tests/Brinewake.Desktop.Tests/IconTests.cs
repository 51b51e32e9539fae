/*
 * Checks, with a small abilities.txt in a temporary folder, which pictures IconSet has an icon
 * for.
 */
using Brinewake.Desktop.Icons;

namespace Brinewake.Desktop.Tests;

public class IconTests
{
    [TestCase("Ability/leap", true), TestCase("Ability/bite", true)]
    [TestCase("Ability/left_out", false), TestCase("Ability/misspelt", false)]
    public void A_picture_has_an_icon_if_its_line_names_one_that_exists(string picture, bool expected)
    {
        var folder = Directory.CreateTempSubdirectory("brinewake");
        try
        {
            // "bite" uses the tooth drawn in the same list and "leap" an icon of the library.
            // "run-fasst" is in neither, and "left_out" has no line at all.
            File.WriteAllLines(Path.Combine(folder.FullName, "abilities.txt"),
                ["# our own icon, and one from the library", "tooth M0 0h24v24z", "Ability/bite tooth", "Ability/leap run-fast", "Ability/misspelt run-fasst"]);
            using var icons = new IconSet(folder.FullName);
            Assert.That(icons.HasIconFor(picture), Is.EqualTo(expected));
        }
        finally { folder.Delete(recursive: true); }
    }
}
