/*
 * Draws one level as gained, current or locked, depending on how its number compares with the
 * player's level. Configure must come first and only once per object, since it adds cards without
 * removing earlier ones; UpdateVisual can then be repeated at will.
 */
namespace Brinewake.Lobby.Levels;

/// <summary>One level of the road with its reward.</summary>
public sealed class RoadMapLevel : Component
{
    const int MostCards = 4;

    readonly List<RoadRewardCard> rewardCards = [];

    public required SceneObject rewardContainer, lockedPanel, highlight;
    public required Template<RoadRewardCard> rewardTemplate;
    public required Rect background;
    public required Text levelValue;
    public float currentLevelScale = 1.1f;
    public PaintKey gainedLevelBack = "disc.green", currentLevelBack = "disc.gold", lockedLevelBack = "disc.blue";
    public Colour currentLevelColor = Colour.White, lockedColor = Colour.White;

    public int Level { get; private set; }
    public IReadOnlyList<RoadRewardCard> RewardCards => rewardCards;

    public void Configure(int levelIndex, string rewardTag)
    {
        Level = levelIndex + 1;
        levelValue.Value = $"{Level}";
        foreach (var line in new RewardSummary(rewardTag, Level).items.Take(MostCards))
        {
            var card = rewardTemplate.Copy(rewardContainer);
            card.Setup(line, false);
            // Only a starting state; UpdateVisual sets the real one.
            card.ShowState(isReached: false);
            rewardCards.Add(card);
        }
    }

    /// <param name="isLevelUp">If true, the previous level is shown as current until the animation has reached this one. If null, the reward cards
    /// are not updated.</param>
    public void UpdateVisual(bool? isLevelUp)
    {
        // At player level 6, true gives 5, so level 5 looks current and level 6 still locked.
        // False and null both give 6, but null leaves the cards alone.
        var current = UserProfile.Instance.level - (isLevelUp == true ? 1 : 0);
        if (isLevelUp != null) UpdateRewardCards(current);
        var scale = Level == current ? currentLevelScale : 1;
        background.Object.Scale = new(scale, scale, 1);
        highlight.Active = Level == current;
        lockedPanel.Active = Level > current;
        background.Paint = Level < current ? gainedLevelBack : Level == current ? currentLevelBack : lockedLevelBack;
        levelValue.Colour = Level > current ? lockedColor : currentLevelColor;
    }

    public void UpdateRewardCards(int playerLevel)
    {
        // The current level counts as reached, so its own cards do too.
        foreach (var card in rewardCards) card.ShowState(isReached: playerLevel >= Level);
    }
}
