using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>Draws league opponents out of the pool as the game's server does.</summary>
sealed class Opponents(Random luck)
{
    const int Remembered = 10;

    readonly Rival[] pool = [.. Rival.Read()];
    readonly Queue<string> met = [];

    public Rival? Find(ProfileData player, string league)
    {
        UserProfile.Instance = player;
        UserProfile.SkirmishLeagueData = new SkirmishLeagueData { templateId = league };
        var settings = MMGameModeSettingsList.Get(MMGamemode.Skirmish);
        var power = (settings.powerStreakMod * player.skirmishWinCounter + 1) * player.CalcBuildPowerForMM(MMGamemode.Skirmish) + luck.Next(-settings.powerRandom, settings.powerRandom);
        var (rating, top, bottom) = ServerConnection.CalcRatingForMM(MMGamemode.Skirmish);
        var near = pool.Where(rival => rival.Rating >= rating - bottom && rival.Rating <= rating + top).OrderBy(rival => Math.Abs(rival.Power - power)).ToArray();
        var found = Array.Find(near, rival => !met.Contains(rival.Id)) ?? near.FirstOrDefault();
        if (found != null) met.Enqueue(found.Id);
        if (met.Count > Remembered) met.Dequeue();
        return found;
    }
}
