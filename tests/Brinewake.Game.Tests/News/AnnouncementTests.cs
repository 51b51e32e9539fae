/*
 * Checks which dialog opens by itself in the lobby, when it does, and what the profile remembers
 * of it. A test may prepare a profile first; Arrive then sets the parameters, starts the services
 * and opens the lobby. From there the tests close dialogs, send events or reload the scene, and
 * run frames so that the next announcement can come. The last two tests need no lobby and look at
 * the comparison of versions and the layout of a news card.
 */
namespace Brinewake.Game.Tests.News;

/// <summary>Dialogs that open by themselves on the home screen.</summary>
public class AnnouncementTests : LobbyTest
{
    /// <summary>
    /// Built once and shared by the tests of this class.
    /// </summary>
    static readonly Content windows = Build("news", "rewards", "equipment/cell.xml", "dialogs/Dialog_announcement_patch_notes.xml",
        "dialogs/Dialog_announcement_battle_pass.xml");

    protected override Content Templates => windows;
    protected override Services Services() =>
        new Services().AddNow<InformationController>().AddNow<PatchNotesInformationProvider>().AddNow<BattlePassSeasonInformationProvider>()
            .Add<IStore, LocalStore>().Add<SalesController>();
    /// <summary>
    /// Note c belongs to version 4 while the parameters announce version 3, so it must not appear
    /// among the cards. The season runs from the first to the last day of the year, so the tests do
    /// not depend on the day they run.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("PatchNoteTemplateList", """
            {"id": "a", "news_version": 3, "localization_key": "first", "left_image": {"path": "coin", "width": 100, "height": 80}},
            {"id": "b", "news_version": 3, "localization_key": "second"}, {"id": "c", "news_version": 4, "localization_key": "later"}
            """),
        ("ShopContentList",
            """{"id": "bp_premium", "reward_tag": "level_reward", "name": "ticket", "image": "coin", "description": "", "category": "pass", "sale_label": "", "price_type": "inapp", "price": "5"}"""),
        ("BattlePassTemplateList",
            """{"id": "spring", "start_date": "01.01", "end_date": "31.12", "title": "storms", "reward_tag_prefix": "spring_", "icon": "coin"}"""),
    ];

    void Arrive(params (string Id, string Value)[] parameters)
    {
        // The test's own parameters come last so that they win over the defaults of the same name,
        // as "9.0" does over "1.0".
        Set([("news_version_android", "3"), ("news_min_app_version_android", "1.0"), .. parameters]);
        // Keeps a profile that the test has already set, so it must be set before this call.
        // Version 2 lies below the announced 3, which makes the news due.
        UserProfile.Instance ??= new() { level = 5, tutorialSequenceIndex = 1, lastNewsVersionShown = 2 };
        World.Services.Start();
        OpenLobby();
        Game.Seconds(1);
    }

    [Test]
    public void News_come_once_and_leave_the_way_free_for_the_next()
    {
        // The battle pass is announced only if its function is available, so this profile has both
        // the season and the function.
        UserProfile.Instance = new()
        {
            level = 5,
            tutorialSequenceIndex = 1,
            lastNewsVersionShown = 2,
            battlePass = new() { id = "spring" },
            availableFunctions = [Functions.BattlePass],
        };
        Arrive();
        var cards = World.Root.FindAll<NewsCard>().Select(card => card.text.GetTextId());
        Assert.That((Dialogs.CurrentDialogName, string.Join(' ', cards), TopPanel.IsEnabled),
            Is.EqualTo((Dialog.AnnouncementPatchNotes, "first second", false)));
        Dialogs.CloseCurrentDialog();
        // The next announcement opens some frames after the closing, not within the call.
        Game.Frames(3);
        // The version is now stored as 3, which keeps the same news from opening again and lets
        // the battle pass have its turn.
        Assert.That((Dialogs.CurrentDialogName, UserProfile.Instance.lastNewsVersionShown), Is.EqualTo((Dialog.AnnouncementBattlePass, 3)));
        Dialogs.CloseCurrentDialog();
        Game.Frames(3);
        Assert.That((Dialogs.CurrentDialogName, TopPanel.IsEnabled, UserProfile.Instance.lastBattlePassShown),
            Is.EqualTo((Dialog.None, true, "spring")));
    }

    [Test]
    public void News_come_right_after_the_answer_to_an_open_question()
    {
        // Version 3 counts as seen, so the lobby opens without news and the question can be asked
        // first.
        UserProfile.Instance = new() { level = 5, tutorialSequenceIndex = 1, lastNewsVersionShown = 3 };
        Arrive();
        LobbyUI.Instance.ShowExitDialog();
        // Makes the news due while the question is open. The event is an occasion for showing it,
        // so the None below means that it was held back. The question itself does not appear as
        // the current dialog.
        UserProfile.Instance.lastNewsVersionShown = 2;
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Game.Frames(3);
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.None));
        LobbyUI.Instance.DeclineExit();
        Game.Frames(5);
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.AnnouncementPatchNotes));
    }

    /// <summary>They would fly across the news.</summary>
    [Test]
    public void News_come_when_the_rewards_of_a_battle_have_arrived()
    {
        UserProfile.Instance = new() { level = 5, tutorialSequenceIndex = 1, lastNewsVersionShown = 2 };
        UserProfile.DeferredRecourcesReward.softCash = 300;
        var coins = 0;
        // Notes the coins at the moment a dialog opens. Read at the end, they would be 300 even if
        // the news had come too early.
        GlobalEventManager.Subscribe(GlobalEvents.DialogOpened, () => coins = UserProfile.Instance.softCash);
        Arrive();
        // The rewards arrive first, so this takes longer than the second that Arrive allows.
        Game.Seconds(5);
        Assert.That((Dialogs.CurrentDialogName, coins), Is.EqualTo((Dialog.AnnouncementPatchNotes, 300)));
    }

    /// <summary>
    /// The game is older than the required 9.0. The stored version stays at 2 even after the dialog
    /// has opened, so the notice is due again at the next visit.
    /// </summary>
    [TestCase("true", Dialog.AnnouncementPatchNotes), TestCase("false", Dialog.None)]
    public void An_old_game_is_told_again_and_again_if_at_all(string isToldOfUpdates, Dialog expected)
    {
        Arrive(("news_min_app_version_android", "9.0"), ("show_update_available", isToldOfUpdates));
        Assert.That((Dialogs.CurrentDialogName, UserProfile.Instance.lastNewsVersionShown), Is.EqualTo((expected, 2)));
    }

    [Test]
    public void News_that_a_restart_cut_off_do_not_silence_the_next()
    {
        Arrive(("news_min_app_version_android", "9.0"));
        // Loads the lobby again while the dialog is still open, so nobody closes it. If the wait
        // for its end outlived the scene, nothing more would open.
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        Game.Seconds(2);
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.AnnouncementPatchNotes));
    }

    /// <summary>
    /// Parts are compared as numbers, so 1.10 is newer than 1.9. If all shared parts are equal, the
    /// one with more parts is newer: 1.2 does not satisfy 1.2.0, since a missing part is not taken
    /// as 0. An empty requirement is met by any version, and the unreadable part in 1.b does not
    /// make it older than 1.0.
    /// </summary>
    [TestCase("2.3.1", "2.3", true), TestCase("2.3.1", "2.3.1.1", false), TestCase("1.2", "1.2.0", false), TestCase("1.10", "1.9", true), TestCase("1.0", "", true), TestCase("1.b", "1.0", true)]
    public void Versions_are_compared_part_by_part(string own, string required, bool isActual)
    {
        Device.Current.ApplicationVersion = own;
        Set(("news_min_app_version_android", required));
        Assert.That(DialogPatchNotes.IsCurrentVersionActual(), Is.EqualTo(isActual));
    }

    /// <summary>
    /// A picture without a size gets 150x150. Without text the picture keeps its size and the text
    /// object is switched off.
    /// </summary>
    [TestCase("text", 0, 0, "150x150 -"), TestCase("text", 100, 80, "100x80 -"), TestCase("", 100, 80, "100x80 -")]
    [TestCase("text", 1200, 100, "600x200 -", Description = "a picture too wide for its row")]
    public void Pictures_keep_their_place_beside_the_text(string text, float width, float height, string expected)
    {
        var block = Game.Open<NewsCard>("news/block");
        (block.maxWidth, block.minTextWidth) = (800, 400);
        // The last picture has no path, so the right place must be switched off, which Size prints
        // as "-".
        block.Setup(text, null, new() { path = "coin", width = width, height = height }, new());
        static string Size(Rect place) => place.Object.Active ? $"{place.Width:0}x{place.Height:0}" : "-";
        Assert.That((Size(block.leftImageLayoutElement) + " " + Size(block.rightImageLayoutElement), block.text.Object.Active),
            Is.EqualTo((expected, text.Length > 0)));
    }
}
