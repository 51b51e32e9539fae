/*
 * Checks the trophy road and the cards that show rewards. The road tests compare the progress bar,
 * ticks and card numbers with ratings at 100, 200 and 300. The card tests set up a card from a
 * RewardItemData and read what it shows; where a count is animated, they let two seconds pass
 * before reading the final text.
 */
namespace Brinewake.Game.Tests.Levels;

public class RoadAndCardTests : RewardTest
{
    /// <summary>
    /// Three cards take a third of the bar each, whatever their ratings. 50 is half of the first
    /// third, 0.5 / 3; 150 is one third and a half, 0.5; 900 lies past the last card and stays at
    /// 1.
    /// </summary>
    [TestCase(50, 0.5f / 3), TestCase(150, 0.5f), TestCase(300, 1), TestCase(900, 1)]
    public void Every_card_takes_the_same_length_of_a_trophy_road(int rating, float progress)
    {
        var road = Game.Open<CommonTrophyRoad>("rewards/trophy_road");
        road.Init(0, new[] { 100, 200, 300 }.Select(points => new CommonTrophyRoadData { rating = points, rewardTag = "level_reward" }),
            RewardItemType.ArmadaRating);
        Assert.That(road.ProgressOf(rating), Is.EqualTo(progress).Within(1e-5));
        road.Animate(0, rating);
        road.UpdateCardsState(rating);
        // Integer division gives the number of ratings reached: 50 gives 0, 150 gives 1, and 900
        // gives 9, which Min cuts to the 3 cards there are.
        Assert.That(road.cardsContainer.Children.ToArray().Count(card => card.Get<CommonTrophyRoadReward>()!.checker.Active),
            Is.EqualTo(Math.Min(3, rating / 100)));
    }

    [Test]
    public void The_bar_reaches_a_number_when_the_player_does()
    {
        var road = Game.Open<CommonTrophyRoad>("rewards/trophy_road");
        road.Init(200, new[] { 100, 200, 300 }.Select(points => new CommonTrophyRoadData { rating = points, rewardTag = "level_reward" }),
            RewardItemType.ArmadaRating);
        Game.Frames(3);
        var (bar, number) =
            (road.progressSlider.Rect.Corners, road.cardsContainer.FindAll<CommonTrophyRoadReward>().ElementAt(1).footerCorner.Corners);
        // Turns the slider's value into a horizontal position between the bar's corners. The road
        // starts at 200, so the bar must end at the number of the second card, index 1, within one
        // unit.
        Assert.That(float.Lerp(bar.BottomLeft.X, bar.BottomRight.X, road.progressSlider.Value), Is.EqualTo(number.Centre.X).Within(1));
    }

    [Test]
    public void The_next_event_has_a_trophy_road_of_its_own()
    {
        var road = Game.Open<CommonTrophyRoad>("rewards/trophy_road");
        // The same road is filled twice, first with three cards and then with two, so a card left
        // from the first filling would show up as an extra rating.
        foreach (var points in new int[][] { [100, 200, 300], [50, 75] })
            road.Init(0, points.Select(rating => new CommonTrophyRoadData { rating = rating, rewardTag = "level_reward" }),
                RewardItemType.ShortEventPoints);
        Assert.That(road.cardsContainer.FindAll<CommonTrophyRoadReward>().Select(card => card.Rating), Is.EqualTo(new[] { 50, 75 }));
    }

    /// <summary>An update may let a level give what it only put up for sale when the player reached it.</summary>
    [TestCase("", ExpectedResult = false), TestCase("owned", ExpectedResult = true), TestCase("on its way", ExpectedResult = true)]
    public bool A_gift_has_a_tick_if_the_player_got_it(string state)
    {
        var recipe = new CraftDataTemplate { itemTemplateId = "gun" };
        // A recipe counts as received when the player owns it or when it waits in levelUpReward.
        // With neither, reaching the card's level does not bring a tick.
        if (state == "owned") Player.craftDataTemplates.Add(recipe);
        if (state == "on its way") UserProfile.levelUpReward = new() { craftDataTemplates = [recipe] };
        var card = Game.Open<RoadRewardCard>("rewards/road_card");
        card.Setup(new("gun", RewardItemType.Template, RewardItemGroup.Null, 1), false);
        card.ShowState(isReached: true);
        return card.checkerObject!.Active;
    }

    [TestCase("rewards/card"), TestCase("rewards/card_small")]
    public void Gear_brings_its_own_card_into_any_other(string template)
    {
        var card = Game.Open<RewardCard>(template);
        card.Setup(new("rare", RewardItemType.GearRandom, RewardItemGroup.Null, 1), true);
        Assert.That(card.container!.FindAll<GearRewardCard>().Single().rarityBack.Paint, Is.EqualTo($"card.{(int)GearRarity.Rare + 1}"));
        Assert.That((card.container.Active, card.iconContainer!.Active), Is.EqualTo((true, false)));
        // Setting up the same card again with soft cash must undo the gear view: the container is
        // hidden and the icon returns.
        card.Setup(new("", RewardItemType.Soft, RewardItemGroup.Null, 5), true);
        Assert.That((card.container.Active, card.iconContainer.Active), Is.EqualTo((false, true)));
    }

    /// <summary>
    /// The player holds 4 parts and the card brings 5. Not yet received, they are added, 4 + 5 = 9;
    /// already received, they are part of the 4. A reward of type Fragment shows no count.
    /// </summary>
    [TestCase(RewardItemType.SpecificFragment, false, ExpectedResult = "9 / 10")]
    [TestCase(RewardItemType.SpecificFragment, true, ExpectedResult = "4 / 10", Description = "he has them already")]
    [TestCase(RewardItemType.Fragment, false, ExpectedResult = "", Description = "the gun itself")]
    public string A_card_counts_parts_once(RewardItemType type, bool isReceived)
    {
        Player.itemFragments.Add("gun", 4);
        var card = Game.Open<RewardCard>("rewards/card");
        card.isReceived = isReceived;
        card.Setup(new("gun", type, RewardItemGroup.Null, 5), true);
        Game.Seconds(2);
        return card.fragmentsCard!.countText.Value;
    }

    [Test]
    public void Two_lines_of_one_part_fill_its_bar_one_after_the_other()
    {
        Player.itemFragments.Add("gun", 1);
        RewardItemData[] lines = [new("gun", RewardItemType.SpecificFragment, RewardItemGroup.Null, 5),
            new("gun", RewardItemType.SpecificFragment, RewardItemGroup.Null, 3)];
        var cards = lines.Select(line =>
        {
            var card = Game.Open<FragmentSimpleRewardCard>("rewards/simple_fragment");
            card.Setup(line, true);
            return card;
        }).ToArray();
        // Each card needs all lines to find its start, which is what the player has plus the other
        // line: 1 + 3 = 4 and 1 + 5 = 6. Adding their own 5 and 3 brings both to 9.
        foreach (var card in cards) card.RecheckValue(lines);
        Assert.That(cards.Select(card => card.fragmentsCardSlider!.countText.Value), Is.EqualTo(new[] { "4 / 10", "6 / 10" }),
            "where each begins to count");
        Game.Seconds(2);
        Assert.That(cards.Select(card => card.fragmentsCardSlider!.countText.Value), Is.EqualTo(new[] { "9 / 10", "9 / 10" }));
    }
}
