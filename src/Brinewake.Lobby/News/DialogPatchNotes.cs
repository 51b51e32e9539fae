/*
 * Fills a pool of cards with the notes of one news version, and sets the subheader, update hint,
 * compensation panel and link buttons around them. Init does this before it calls the base class.
 * IsCurrentVersionActual chooses between the version text and the update hint. It is static
 * because the patch notes provider also uses it, to decide whether to show the news and whether to
 * save them as shown.
 */
namespace Brinewake.Lobby.News;

/// <summary>Shows the news about this version.</summary>
public sealed class DialogPatchNotes : AbstractAnnouncementDialog
{
    readonly List<NewsCard> newsCards = [];

    /// <summary>Shown if the game is out of date.</summary>
    public required SceneObject updateVersionHint;
    public required Template<NewsCard> newsCardPrefab;
    public required SceneObject newsContainer;
    public required CompensationPanel compensationPanel;
    public required Button communityButton, socialPageButton;

    /// <param name="obj">The version of the news.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        RefreshNews((int)obj!);
        compensationPanel.Init();
        // The links come from the localization, so which buttons appear can depend on the
        // language.
        communityButton.Object.Active = Display.CanOpen(CommunityPage);
        socialPageButton.Object.Active = Display.CanOpen(SocialPage);
        base.Init(obj, onInitComplete);
    }

    public void RefreshNews(int newsVersion)
    {
        var isActual = IsCurrentVersionActual();
        subheaderLabel.Value = isActual ? string.Format(Localization.Instance.Get("patch_notes_version"), Device.Current.ApplicationVersion)
            : Localization.Instance.Get("update_available");
        updateVersionHint.Active = !isActual;
        // A version without notes counts as an empty list, which hides all cards.
        var notes = PatchNoteTemplateList.GetNotesByVersion(newsVersion) ?? [];
        while (newsCards.Count < notes.Count) newsCards.Add(newsCardPrefab.Copy(newsContainer));
        // The pool never shrinks. With 5 cards and 3 notes, cards 3 and 4 are hidden and kept for
        // a later refresh.
        for (var i = 0; i < newsCards.Count; i++)
        {
            newsCards[i].Object.Active = i < notes.Count;
            if (i < notes.Count) newsCards[i].Setup(notes[i].localizationKey, null, notes[i].leftImage, notes[i].rightImage);
        }
    }

    /// <summary>Whether this game is at least as new as the news require. Note that 1.2 counts as older than 1.2.0.</summary>
    public static bool IsCurrentVersionActual()
    {
        var (own, required) = (Parts(Device.Current.ApplicationVersion), Parts(GameParameters.NewsMinAppVersionAndroid));
        // The first differing part decides, compared as a number: 1.10 passes a required 1.9,
        // since 10 > 9. Extra parts of the own version are ignored, so 1.2.5 passes 1.2.
        for (var i = 0; i < required.Length; i++)
            if (i >= own.Length || own[i] != required[i]) return i < own.Length && own[i] > required[i];
        return true;
    }

    /// <summary>
    /// A part that is not a whole number counts as 0, so 1.2b becomes 1 and 0.
    /// </summary>
    static int[] Parts(string version) =>
        version.Length == 0 ? [] : [.. version.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];

    static string CommunityPage => Localization.Instance.Get("discord_server_link");
    static string SocialPage => Localization.Instance.Get("facebook_page_link");
    public void OnFacebookClick() => World.Display.Open(SocialPage);
    public void OnDiscordClick() => World.Display.Open(CommunityPage);
    public void OnUpdateButtonClick() => Utils.OpenStorePage();
}
