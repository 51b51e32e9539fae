/*
 * Gives reward tests a lobby with real dialog templates, a few table rows and a fresh profile.
 * EnterLobby runs before each test, so sums count from 100 coins, 5 gems and level 1.
 */
namespace Brinewake.Game.Tests;

/// <summary>A lobby with the real dialogs for rewards, chests and levels.</summary>
public abstract class RewardTest : LobbyTest
{
    /// <summary>
    /// Static, so that the templates are built once and shared by the tests of all derived
    /// fixtures.
    /// </summary>
    static readonly Content ceremonies = Build("rewards", "league", "equipment/cell.xml", "dialogs/parts", "dialogs/Dialog_reward_remaster.xml",
        "dialogs/Dialog_glory_road.xml", "dialogs/Dialog_battle_debriefing.xml");

    protected override Content Templates => ceremonies;

    protected override (string File, string Rows)[] Tables =>
    [
        ("LootBoxTemplateList", """{"id": "box_rare", "rarity": "rare", "name": "n", "icon": "i", "reward": "level_reward"}"""),
        ("LevelRankList", """{"id": "all", "count": "9", "name": "rank", "color": "#FFFFFF"}"""),
    ];

    protected static ProfileData Player => UserProfile.Instance;
    protected static RecourcesReward Waiting => UserProfile.DeferredRecourcesReward;
    protected QuickRewardHandler Handler => World.Root.Find<QuickRewardHandler>()!;
    protected RewardResourcesUI Flight => World.Root.Find<RewardResourcesUI>()!;

    [SetUp]
    public void EnterLobby()
    {
        // Must come before OpenLobby, so that the lobby starts with this profile.
        UserProfile.Instance = new ProfileData { softCash = 100, hardCash = 5, level = 1 };
        OpenLobby();
    }

    protected void Until(Func<bool> condition, float most = 20)
    {
        // The limit is in seconds at 60 frames each: 20 allows 1200 frames before the test fails
        // instead of hanging. A condition that already holds costs no frame.
        for (var frames = 0; !condition(); frames++)
        {
            Assert.That(frames, Is.LessThan(most * 60), "it never happens");
            Game.Frames(1);
        }
    }
}
