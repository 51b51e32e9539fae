namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Lets the player's ship meet any written build at once.</summary>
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

    /// <summary>Nothing that it brings is kept, so the server need not know of it.</summary>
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
        UserProfile.battleParameters = battleParameters;
        audioPlayer?.StopAll();
        ResourcesManager.UnloadUnusedResources(true);
        ResourcesManager.RemoveAllLoadRequests();
        BattleLogic.LoadBattleScene();
    }

    public void Close() => Object.Active = false;
}
