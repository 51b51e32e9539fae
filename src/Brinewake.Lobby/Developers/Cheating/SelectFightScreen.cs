/*
 * Offers the ids of the equipment templates in a dropdown and starts a battle against the chosen
 * build. RefreshDropdown keeps the same sorted array that fills the dropdown, and OnFightClick
 * uses the dropdown's value as an index into it. OnBattleReady then publishes the parameters and
 * loads the battle scene.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Starts a battle between the player's ship and any predefined build.</summary>
public sealed class SelectFightScreen : Component
{
    IAudioService? audioPlayer;
    string[] builds = [];

    public required Dropdown raidBuildsDropdown;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnEnabled() => RefreshDropdown();

    public void RefreshDropdown()
    {
        builds = [.. EquipmentTemplateList.Iterator.Select(build => build.id).Order(StringComparer.Ordinal)];
        if (builds.Length > 0) raidBuildsDropdown.Fill(builds, 0);
    }

    /// <summary>The result is not saved, so the rules service is not involved.</summary>
    public void OnFightClick()
    {
        UserProfile.currentBattleType = BattleType.FakeEditor;
        OnBattleReady(new()
        {
            playerProfile = UserProfile.Instance,
            enemyProfile = BuildProfiles.Create(builds[raidBuildsDropdown.Value], "enemy"),
            breakOnBattleEnd = false,
        });
    }

    public void OnBattleReady(BattleParameters battleParameters)
    {
        // LoadBattleScene takes no arguments, so the parameters must be in place before it is
        // called.
        UserProfile.battleParameters = battleParameters;
        audioPlayer?.StopAll();
        ResourcesManager.UnloadUnusedResources(true);
        ResourcesManager.RemoveAllLoadRequests();
        BattleLogic.LoadBattleScene();
    }

    public void Close() => Object.Active = false;
}
