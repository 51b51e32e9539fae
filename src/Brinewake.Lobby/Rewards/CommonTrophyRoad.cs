/*
 * Lays out one card per rating step and shows the player's progress with a bar, a number and a
 * moving light. Init has to run first, because it builds the cards from which ProgressOf,
 * UpdateCardsState and SnapToCurrentRating read their ratings. It leaves the cards unclaimed, so
 * UpdateCardsState has to follow it. Animate then moves the bar between two ratings, and the light
 * takes its place from the bar. The steps must come in rising order of rating, as the searches
 * stop at the first card that fits.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>Rewards for reaching certain ratings, in a scrolling strip.</summary>
public sealed class CommonTrophyRoad : Component, ISample
{
    readonly List<CommonTrophyRoadReward> rewardCards = [];
    /// <summary>
    /// Kept so that a new Animate can stop the running one; otherwise both would write to the bar.
    /// </summary>
    Tween? progressTween;

    public required Template<CommonTrophyRoadReward> rewardTemplate;
    public required SceneObject cardsContainer;
    public required Bar progressSlider;
    public required Text ratingText;
    public required Scroll scrollView;
    public required Group viewObject;
    public required Image resourceIcon;
    /// <summary>A light that moves along with the progress.</summary>
    public Rect? progressTrailContainer;
    public int trailSize = 200;
    public float progressAnimationTime = 1;

    public float ProgressAnimationTime => progressAnimationTime;

    public void Init(int rating, IEnumerable<CommonTrophyRoadData> steps, RewardItemType resource)
    {
        ShowRewards(steps);
        progressSlider.Value = ProgressOf(rating);
        ratingText.Value = $"{rating}";
        resourceIcon.Sprite = RewardItemSpritesData.GetItemSprite(resource);
        ShowTrail(0);
    }

    /// <summary>Rebuilds all cards, as the player's level may have changed the rewards.</summary>
    void ShowRewards(IEnumerable<CommonTrophyRoadData> steps)
    {
        rewardCards.Clear();
        cardsContainer.DestroyChildren();
        foreach (var step in steps)
        {
            var card = rewardTemplate.Copy(cardsContainer);
            card.Init(step);
            rewardCards.Add(card);
        }
    }

    /// <summary>All cards have the same width, however far apart their ratings are.</summary>
    public float ProgressOf(int rating)
    {
        // Each passed card counts as one full share, and the way to the next one is added as a
        // fraction. With cards at 100 and 300, a rating of 200 gives (1 + 100 / 200) / 2 = 0.75.
        var (count, passed) = (0, 0);
        foreach (var card in rewardCards)
        {
            // The check for equal ratings avoids a division by zero, for example with a first card
            // at 0 and a negative rating.
            if (rating < card.Rating)
                return (count + (card.Rating == passed ? 0 : (float)(rating - passed) / (card.Rating - passed))) / rewardCards.Count;
            count++;
            passed = card.Rating;
        }
        return rewardCards.Count == 0 ? 0 : 1;
    }

    public void UpdateCardsState(int rating)
    {
        foreach (var card in rewardCards) card.MarkAsClaimed(rating >= card.Rating);
    }

    public void SnapToCurrentRating(int rating)
    {
        // Reveals the first card at or above the rating, or the last card once all are passed.
        // Without cards nothing scrolls.
        if ((rewardCards.Find(card => card.Rating >= rating) ?? rewardCards.LastOrDefault()) is { } next) scrollView.Reveal(next.Rect);
    }

    public void EnableContainer(bool value) => viewObject.Alpha = value ? 1 : 0;

    public void Animate(int fromRating, int toRating)
    {
        progressTween?.Stop();
        SnapToCurrentRating(toRating);
        ratingText.Value = $"{toRating}";
        var (from, to) = (ProgressOf(fromRating), ProgressOf(toRating));
        progressSlider.Value = from;
        if (fromRating == toRating) return;
        // The light trails behind the bar's end: a rising rating pins its right edge there, a
        // falling one its left edge.
        if (progressTrailContainer != null) progressTrailContainer.Pivot = new(fromRating < toRating ? 1 : 0, 0.5f);
        progressTween = Tween(0, 1, progressAnimationTime, way =>
        {
            progressSlider.Value = float.Lerp(from, to, way);
            // The width grows from 0 to trailSize at half time and shrinks back to 0; with 200 it
            // is 100 at a quarter of the way. The bar is set first, because ShowTrail reads its
            // value.
            ShowTrail(trailSize * (1 - Math.Min(1, 2 * MathF.Abs(way - 0.5f))));
        });
    }

    public void ShowSample()
    {
        var steps = ArmadaRewardsList.Instance.GenerateTrophyRoadData().ToArray();
        var rating = steps[2].rating + 1;
        Init(rating, steps, RewardItemType.ArmadaRating);
        UpdateCardsState(rating);
        Animate(steps[0].rating, rating);
    }

    void ShowTrail(float width)
    {
        if (progressTrailContainer == null) return;
        progressTrailContainer.Width = width;
        progressTrailContainer.Offset = new(progressSlider.Value * progressSlider.Rect.Size.X, 0);
    }
}
