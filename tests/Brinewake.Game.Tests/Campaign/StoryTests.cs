/*
 * Tests the story dialogs that open over the campaign map: how presses lead through the phrases,
 * who is shown, and what is left behind when the story ends, is skipped or does not exist. The
 * setup opens the map first and then forgets the seen dialogs, so no story starts by itself and a
 * test can tell whether its own was marked as seen. Tests count calls of the end callback and
 * compare the top panel, which is disabled during a story and must come back as it was.
 */
namespace Brinewake.Game.Tests.Campaign;

public class StoryTests : CampaignTest
{
    const string Talk = "campaign_1_2_boss";

    TopDataPanel Panel => World.Root.Find<TopDataPanel>()!;
    string Said => Story.message.GetTextId();

    [SetUp]
    public void GoToMap()
    {
        OpenMap(1, 0, 0);
        UserProfile.localData.viewedDialogs.Clear();
    }

    [Test]
    public void A_press_ends_the_fading_and_the_next_one_goes_on()
    {
        var (ended, state) = (0, Panel.SaveState());
        Story.ShowDialogOnBlur(Talk, () => ended++, true);
        // After three frames the phrase is still fading in, so the first press only completes it
        // and the second one moves on.
        Game.Frames(3);
        Assert.That((Said, Panel.IsEnabled), Is.EqualTo(("dialog_text_campaign_1_2_boss_1", false)));
        Game.Click("nextButton");
        Assert.That((Said, Story.messageCanvasGroup.Alpha), Is.EqualTo(("dialog_text_campaign_1_2_boss_1", 1f)));
        Game.Click("nextButton");
        Assert.That(Said, Is.EqualTo("dialog_text_campaign_1_2_boss_2"));
        Game.Seconds(2);
        Game.Click("nextButton");
        Game.Seconds(2);
        // Time alone does not end the story: the third and last phrase waits for a press.
        Assert.That((ended, Story.IsDialogShown), Is.EqualTo((0, true)));
        Game.Click("nextButton");
        Assert.That((ended, Story.IsDialogShown, UserProfile.SeenDialog(Talk), Panel.SaveState()), Is.EqualTo((1, false, true, state)));
    }

    [Test]
    public void Both_are_seen_and_the_speaker_is_the_brighter_one()
    {
        // A row with an empty side, or with no speaker or two, would break the picture, so the
        // whole table is checked.
        foreach (var phrase in DialogsTemplateList.Iterator)
            Assert.That(phrase.leftCharacters.Count == 1 && phrase.rightCharacters.Count == 1
                && phrase.leftCharacters.Concat(phrase.rightCharacters).Count(one => one.Value.isActive) == 1, phrase.id);
        Story.ShowDialog(Talk, null, false);
        Game.Frames(3);
        Assert.That(Story.characterHolders.Select(side =>
            (side.defaultCharacterContainer.portraitImage.Sprite!.Key, side.defaultCharacterContainer.glowEffect.Active)),
            Is.EqualTo(new[] { ("DialogPortraits/pip", false), ("DialogPortraits/stamp", true) }));
    }

    [Test]
    public void What_nobody_has_written_keeps_nobody_waiting()
    {
        var ended = 0;
        Story.ShowDialogOnBlur("nothing", () => ended++, true);
        // The callback still has to run, or whoever waits for the end of the story would be stuck.
        // A story that was not shown is not marked as seen.
        Assert.That((ended, UserProfile.SeenDialog("nothing"), Panel.IsEnabled), Is.EqualTo((1, false, true)));
    }

    [Test]
    public void Escape_skips_and_leaves_an_open_dialog_as_it_was()
    {
        LobbyUI.Instance.OpenCampaignList();
        Game.Seconds(1);
        Story.ShowDialogOnBlur(Talk, null, true);
        Game.Seconds(1);
        var clicks = 0;
        World.Ui.Clicked += _ => clicks++;
        // The back button must reach the story alone. If the event also went to the list of
        // regions below, that would close as well, and more than one click might be counted.
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Game.Seconds(1);
        Assert.That((Story.IsDialogShown, LobbyUI.Instance.DialogController.CurrentDialogName, CanPress("backButton"), clicks),
            Is.EqualTo((false, Dialog.Campaign, true, 1)));
    }
}
