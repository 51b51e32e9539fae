/*
 * Checks in which order an InformationController lets its providers speak. The Tellers registered
 * here write their names into one shared list, and ShownBy empties it, sends an event, runs a
 * frame and returns the names that were added. The tests change who has something to say between
 * such calls, and so see the effects of order, blocking and failure.
 */
namespace Brinewake.Game.Tests.News;

public class InformationQueueTests : ProfileTest
{
    /// <summary>
    /// The Tellers hold a reference to this very list, so it is cleared and not replaced.
    /// </summary>
    readonly List<string> shown = [];
    InformationController queue = null!;

    /// <param name="fault">Where it throws an exception: "ask" or "show".</param>
    sealed class Teller(List<string> shown, string name, InformationType kind, bool blocks = false, string fault = "") : IInformationProvider
    {
        public bool IsSilent { get; set; }
        public InformationType InfoType => kind;
        public bool BlockController => blocks;
        public bool HasInfoToShow() => fault == "ask" ? throw new InvalidOperationException(fault) : !IsSilent;

        public void ShowInfo()
        {
            // Noted before the exception, so a provider that fails while showing still appears in
            // the result.
            shown.Add(name);
            if (fault == "show") throw new InvalidOperationException(fault);
        }
    }

    Teller Register(string name, InformationType kind, bool blocks = false, string fault = "")
    {
        var teller = new Teller(shown, name, kind, blocks, fault);
        queue.RegisterProvider(teller);
        return teller;
    }

    [SetUp] public void Begin() => queue = new();

    string ShownBy(GlobalEvents happening)
    {
        shown.Clear();
        GlobalEventManager.SendEvent(happening);
        // Gives the queue a frame to react to the event before the list is read.
        World.Frame(0);
        return string.Join(' ', shown);
    }

    /// <summary>
    /// Without an order the sale comes first. With one, the kind named first wins, and within a
    /// kind the provider registered earlier: "season" before "notes".
    /// </summary>
    [TestCase("", "sale"), TestCase("patch_notes,offer", "season"), TestCase("offer,patch_notes", "offer")]
    public void One_speaks_at_a_time_and_the_designers_say_who(string order, string first)
    {
        if (order.Length > 0) Set(("info_order", order));
        Teller[] all = [Register("sale", InformationType.SalesAnnouncement), Register("season", InformationType.PatchNotes),
            Register("notes", InformationType.PatchNotes), Register("offer", InformationType.Offer)];
        Assert.That(ShownBy(GlobalEvents.DialogClosed), Is.EqualTo(first));
        foreach (var teller in all) teller.IsSilent = true;
        // This is "notes", the second of its kind. It gets its turn once "season" is silent.
        all[^2].IsSilent = false;
        // A change of cash is no occasion for information, so nothing comes although "notes" still
        // has something to show.
        Assert.That((ShownBy(GlobalEvents.ScreenFadeOut), ShownBy(GlobalEvents.CashChanged)), Is.EqualTo(("notes", "")));
        // "notes" is not silent even now, so the empty result below is due to the removal.
        foreach (var teller in all) queue.UnregisterProvider(teller);
        Assert.That(ShownBy(GlobalEvents.DialogClosed), Is.Empty);
    }

    [Test]
    public void Who_blocks_is_alone_until_he_has_ended()
    {
        var first = Register("first", InformationType.Offer, blocks: true);
        var second = Register("second", InformationType.Offer);
        ShownBy(GlobalEvents.DialogClosed);
        first.IsSilent = true;
        // Neither the silence of the blocking provider nor a forced check of another lifts the
        // block; that takes Unblock.
        queue.ForceProviderCheck(second);
        Assert.That(ShownBy(GlobalEvents.DialogClosed), Is.Empty);
        queue.Unblock();
        Assert.That(ShownBy(GlobalEvents.DialogClosed), Is.EqualTo("second"));
    }

    [TestCase("ask", "second"), TestCase("show", "first second")]
    public void Who_fails_does_not_silence_the_others(string fault, string expected)
    {
        // The failing provider is one that blocks. Its block must not remain after the exception,
        // or "second" would not be heard.
        Register("first", InformationType.Offer, blocks: true, fault);
        Register("second", InformationType.Offer);
        Assert.That((ShownBy(GlobalEvents.DialogClosed), Game.TakeErrors().Count), Is.EqualTo((expected, 1)));
        // The second round shows that a provider that failed is asked again, with one error more.
        Assert.That((ShownBy(GlobalEvents.DialogClosed), Game.TakeErrors().Count), Is.EqualTo((expected, 1)));
    }
}
