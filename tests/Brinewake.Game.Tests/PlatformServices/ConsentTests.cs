/*
 * Acts as the consent form itself: it keeps the callbacks that UMPBridge hands over and answers
 * through them.
 */
namespace Brinewake.Game.Tests.PlatformServices;

public class ConsentTests : GameTest, IConsentForm
{
    Action<string> result = null!, canRequest = null!;

    public void GetConsent(Action<string> consentResult, Action<string> canRequestAds) => (result, canRequest) = (consentResult, canRequestAds);
    public void ResetConsent() { }

    /// <summary>
    /// The text before the first comma must be a Boolean, and the second part is the message; a
    /// third is ignored. A missing message or an unreadable Boolean logs one error and calls
    /// nobody.
    /// </summary>
    [TestCase("True,fine", "True fine", 0)]
    [TestCase("false,no,more", "False no", 0)]
    [TestCase("True", "", 1)]
    [TestCase("perhaps,later", "", 1)]
    public void Who_asked_last_gets_the_answer_if_it_means_anything(string answer, string expected, int errors)
    {
        var (bridge, heard) = (new UMPBridge(this), "");
        bridge.GetConsent((_, _) => Assert.Fail("the first one has been replaced"), null);
        bridge.GetConsent((isGiven, message) => heard = $"{isGiven} {message}", null);
        result(answer);
        canRequest("true");
        Assert.That((heard, Game.TakeErrors().Count()), Is.EqualTo((expected, errors)));
    }
}
