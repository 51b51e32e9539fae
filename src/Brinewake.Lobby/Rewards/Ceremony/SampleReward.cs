/*
 * Builds one reward from the ids and amounts set on the object and opens it in the lobby's reward
 * dialog. The routine first waits until a screen is open and no screen change is running. After
 * that plainView wins over chests, and chests win over the stepped view of the bare reward.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Shows a reward in the lobby next to this object, for previews.</summary>
public sealed class SampleReward : Component, ISample
{
    public string[] ships = [], captains = [], gear = [], parts = [], chests = [];
    public int coins, gems;
    /// <summary>If set, everything is shown in one row without steps.</summary>
    public RewardsWindow.AdditionalViewType? plainView;

    public void ShowSample() => Run(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: not LobbyScreen.None });
        Reward reward = new()
        {
            ships = Array.ConvertAll(ships, id => new ShipData(id) { id = id }),
            captains = Array.ConvertAll(captains, id => new CaptainData(id, 0)),
            shipGear = [.. gear.Select(id => new ShipGearData(id, id))],
            itemFragments = parts.ToDictionary(id => id, _ => 5),
            softCash = coins,
            hardCash = gems,
        };
        // Every chest holds the whole reward, so two chests with coins = 100 hold 200 coins
        // together. The outer reward is therefore left empty in the chest case.
        List<RewardAdditionalData> inside = [.. chests.Select(id => new RewardAdditionalData(reward, id))];
        if (plainView is { } view) LobbyUI.Instance.DialogController.OpenOldReward(reward, null, view);
        else if (chests.Length == 0) LobbyUI.Instance.DialogController.OpenReward(reward);
        else LobbyUI.Instance.DialogController.OpenReward(new(), null, inside, AdditionalViewType.Lootbox);
    }
}
