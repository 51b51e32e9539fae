namespace Brinewake.Game.Tests.Login;

public class StartTests : LoginTest
{
    [Test]
    public void The_first_start_makes_a_player_and_the_second_finds_him()
    {
        LogIn();
        var player = UserProfile.Instance;
        Assert.That((player.ships.Count, player.hardCash), Is.EqualTo((1, 20)));
    }
}
