/*
 * Answers as the country lookup itself: a code is trimmed and put in capitals, while a web page
 * instead of a code leads to "US".
 */
namespace Brinewake.Game.Tests.PlatformServices;

public class GeolocationTests : GameTest, ICountryLookup
{
    string answer = "";

    public void Ask(int timeout, Action<string> found, Action<string, string> failed) => found(answer);

    [TestCase(" de\n", "DE")]
    [TestCase("<html>Please sign in</html>", "US")]
    public void Only_a_country_is_kept_with_the_player(string answer, string expected)
    {
        this.answer = answer;
        World.Services.Add<ICountryLookup>(this);
        Assert.That(Geolocation.Country, Is.EqualTo(expected));
    }
}
