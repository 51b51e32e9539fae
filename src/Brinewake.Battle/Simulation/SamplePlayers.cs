/*
 * Makes complete player profiles by name, one for a beginner and one for an advanced player. Get
 * chooses the values, and Make turns them into a profile with the help of BuildProfiles, taking
 * one ship from each build.
 */
namespace Brinewake.Battle.Simulation;

/// <summary>Example players, with whom any screen can be shown on its own.</summary>
public static class SamplePlayers
{
    public static ProfileData Get(string name) => name switch
    {
        "new" => Make("Player", 1, 400, 30, ["start_sloop_wren"], []),
        "level14" =>
            Make("Mara Quill", 14, 48250, 1320, ["start_frigate_heron", "start_brig_tern", "start_sloop_gull"], ["captain_quill", "captain_reek"]),
        _ => throw new ArgumentException($"There is no player '{name}'. Known are new and level14."),
    };

    static ProfileData Make(string name, int level, int soft, int hard, string[] builds, string[] captains)
    {
        // The first build supplies the base profile, so builds must not be empty. Its active ship
        // "ship0" stays valid because the next line numbers the ships from 0 again.
        var profile = BuildProfiles.Create(builds[0], "ship0");
        profile.ships = [.. builds.Select((build, i) => BuildProfiles.Create(build, $"ship{i}").ships[0])];
        // The null adds an empty berth after the ships: three ships give four entries.
        profile.shipyard = [.. profile.ships.Select(ship => ship.id), null];
        (profile.name, profile.level, profile.softCash, profile.hardCash, profile.isTutorialEnded) = (name, level, soft, hard, level > 1);
        if (level > 1) profile.availableFunctions = Enum.GetValues<Functions>();
        // Replaces the captain that Create may have taken from the build; all listed ones get
        // level 3.
        profile.captains = [.. captains.Select(id => new CaptainData(id, 3))];
        return profile;
    }
}
