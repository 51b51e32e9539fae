/*
 * Lists the achievements held in the user profile and requests them from the server if they are
 * not there yet. Activate leads to Reload, which either shows the known records or asks and runs
 * again with the answer. The first Show creates headings and cards; later ones update the same
 * cards. A claimed reward comes back from its card to Reload, so the list follows the profile.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>One card per achievement, grouped by category.</summary>
public sealed class AchievementsList : Component, IMissionList
{
    const string CategoryPrefix = "achievements_category_";

    readonly List<AchievementCard> cards = [];
    Action<MissionTargetScreen, Dialog> goTo = (_, _) => { };

    public required SceneObject loader, cardsContainer;
    public required Scroll contentContainer;
    public required Template<AchievementCard> cardTemplate;
    public required Template<LocalizationKey> categoryPanelTemplate;
    /// <summary>Categories not listed here come first.</summary>
    public AchievementCategory[] categoryShowOrder = [];
    public bool showCategoryHeader = true;

    public void Activate(Action<MissionTargetScreen, Dialog> goTo)
    {
        // Stored before Reload, which may create the cards and hand this callback to them.
        this.goTo = goTo;
        Reload();
    }

    /// <summary>Cards visible from the top of the list need no scrolling, which keeps the first heading in view.</summary>
    void LeadTo(Rect card)
    {
        contentContainer.At = Vector2.Zero;
        if (!contentContainer.Shows(card)) contentContainer.Reveal(card);
    }

    public void Deactivate() { }

    void Reload()
    {
        // Null means not loaded yet, which is different from an empty list.
        var known = UserProfile.achievements;
        loader.Active = known == null;
        contentContainer.Object.Active = known != null;
        if (known != null) Show(known);
        else ServerConnection.GetAchievementsData(achievements =>
        {
            UserProfile.OnGetAchievements(achievements);
            if (this.Exists()) Reload();
        });
    }

    /// <summary>The list scrolls to the next reward, or the same card shows its next stage.</summary>
    void OnRewardClaimed()
    {
        Reload();
        // All cards are marked, since scrolling can bring any of them under the pointer.
        foreach (var card in cards) card.ExpectHaste();
    }

    void Show(MissionData[] achievements)
    {
        if (cards.Count == 0) CreateCards(achievements);
        else foreach (var achievement in achievements) cards.Find(card => card.BaseTemplateId == BaseIdOf(achievement))?.SetData(achievement);
        // Cards are kept in display order, so this finds the topmost reward.
        var waiting = cards.Find(card => card.IsRewardAvailable);
        if (waiting != null) LeadTo(waiting.Rect);
        LobbyEventManager.SendEvent(waiting != null ? LobbyEvents.ShowAchievementsNotification : LobbyEvents.HideAchievementsNotification);
    }

    /// <summary>
    /// Stages of one achievement share a base id, which lets a record find its card after moving to
    /// another stage.
    /// </summary>
    static string BaseIdOf(MissionData achievement) => AchievementTemplateList.Get(achievement.templateId).BaseId;

    void CreateCards(MissionData[] achievements)
    {
        var category = AchievementCategory.None;
        // IndexOf gives -1 for categories that are not listed, which puts them first. Comparing
        // lengths before text sorts numbered ids naturally: "a2" comes before "a10".
        foreach (var chain in AchievementTemplateList.GetBaseAchievements().OrderBy(row => Array.IndexOf(categoryShowOrder, row.category))
            .ThenBy(row => row.id.Length).ThenBy(row => row.id, StringComparer.Ordinal))
        {
            // Tested before the heading is made, so a category without records leaves no empty
            // heading.
            if (Array.Find(achievements, achievement => BaseIdOf(achievement) == chain.id) is not { } record) continue;
            if (showCategoryHeader && chain.category != category)
            {
                category = chain.category;
                categoryPanelTemplate.Copy(cardsContainer).SetTextId(CategoryPrefix + Utils.WriteEnum(category));
            }
            var card = cardTemplate.Copy(cardsContainer);
            card.Init(record, goTo, OnRewardClaimed, () => { });
            cards.Add(card);
        }
    }
}
