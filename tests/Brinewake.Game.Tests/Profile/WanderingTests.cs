namespace Brinewake.Game.Tests.Profile;

public class WanderingTests
{
    const int Walks = 6, Deeds = 60;

    [TestCase(3, 1), TestCase(3, 20)]
    public void Escape_leads_home_from_everywhere(int seed, int level)
    {
        using var player = new Wanderer(seed, level);
        for (var walk = 0; walk < Walks; walk++)
        {
            player.Wander(Deeds);
            player.GoHome();
        }
    }
}
