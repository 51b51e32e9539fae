/*
 * Plays a whole game past the written opponents, fills the armada through ArmadaEnemyService, then
 * removes one rival and buys another. The client's profile and the server's record are separate
 * objects, so the test changes both alike and finally compares their gems.
 */
namespace Brinewake.Game.Tests.Armada;

public class RivalTests
{
    [Test]
    public void Fleets_still_come_after_all_written_ones_and_another_one_for_gems()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        game.ComeHome();
        var (player, record) = (UserProfile.Instance, ServerConnection.Instance.simulator.userData.profile);
        (player.hardCash, record.hardCash) = (500, 500);
        (player.armadaNextPredefinedEnemyIndex, record.armadaNextPredefinedEnemyIndex) = (100, 100);
        player.availableFunctions = Enum.GetValues<Functions>();
        var (service, rivals) = (game.World.Root.Find<ArmadaEnemyService>()!, player.armada.armadaClientEnemyBuilds);
        service.UpdateEnemies();
        game.Until(() => rivals.Count == GameParameters.ArmadaTotalFights, "three fleets");

        var gone = rivals[0].profile!.internalSkirmishId;
        player.armada.RemoveEnemy(gone);
        ServerConnection.RemoveArmadaEnemies([gone]);
        service.GenerateEnemyForHard(GameParameters.ArmadaAdditionalFightPrice, null);
        // The new rival may be listed before the server has answered, so waiting for the
        // connection too keeps the record's gems comparable.
        game.Until(() => rivals.Count == GameParameters.ArmadaTotalFights && !ServerConnection.IsBusy, "another one");
        Assert.That((player.hardCash, record.hardCash), Is.EqualTo((500 - GameParameters.ArmadaAdditionalFightPrice, player.hardCash)));
    }
}
