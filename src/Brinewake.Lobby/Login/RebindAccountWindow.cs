/*
 * Shows a row for each profile, waits until the player confirms one, and then sends the choice to
 * the server and to analytics. SetProfiles must fill the rows before TrySelectProfile opens the
 * window. A click on a row only stores the profile through OnSelectProfile; the select button then
 * sets isProfileSelected, the flag that TrySelectProfile polls.
 */
namespace Brinewake.Lobby.Login;

/// <summary>Lets the player keep one of several profiles found for him.</summary>
public sealed class RebindAccountWindow : Component, ISceneService, ISelectProfileListener, ISample
{
    readonly List<RebindAccountButton> accountItems = [];
    ServerProfileForSelect? selectedProfile;
    bool isProfileSelected;

    public required Template<RebindAccountButton> accountItemPrefab;
    public required SceneObject accountItemsContainer;
    public required Button selectButton;

    public bool IsChoosing => Object.InUse;

    protected override void OnCreated()
    {
        Object.Active = false;
        selectButton.Interactable = false;
        selectButton.Clicked += OnSelectionConfirmed;
    }

    public void SetProfiles(List<ServerProfileForSelect> profiles)
    {
        selectButton.Interactable = false;
        while (accountItems.Count < profiles.Count) accountItems.Add(accountItemPrefab.Copy(accountItemsContainer));
        // Rows are reused and never removed: with three rows and two profiles, the third is hidden
        // but keeps its old Profile.
        for (var i = 0; i < accountItems.Count; i++)
        {
            accountItems[i].Object.Active = i < profiles.Count;
            if (i >= profiles.Count) continue;
            accountItems[i].SelectionObject.Active = false;
            accountItems[i].SetData(profiles[i]);
            accountItems[i].SetCallback(OnSelectProfile);
        }
    }

    public void OnSelectProfile(ServerProfileForSelect? profile)
    {
        selectedProfile = profile;
        selectButton.Interactable = profile != null;
        foreach (var item in accountItems) item.SelectionObject.Active = item.Profile == profile;
    }

    /// <summary>
    /// Without a selection the flag stays false and the wait goes on, so the code after the wait
    /// can rely on a profile.
    /// </summary>
    public void OnSelectionConfirmed() => isProfileSelected = selectedProfile != null;

    public async Task TrySelectProfile(Action<bool, int> onCompleteCallback)
    {
        (selectedProfile, isProfileSelected) = (null, false);
        Object.Active = true;
        while (!isProfileSelected) await Task.Yield();
        Object.Active = false;
        // Sends the id of the chosen profile. The result arrives only through the callback, as
        // this task does not wait for it.
        ServerConnection.Instance.RemoveUserDuplicateRequest(onCompleteCallback, selectedProfile!.userId);
        Report(selectedProfile);
    }

    void Report(ServerProfileForSelect chosen)
    {
        var parameters = new Dictionary<string, object> { ["selected_account_id"] = chosen.userId };
        // The Active check skips hidden rows with profiles from an earlier list. The first other
        // row is reported, so choosing 2 from 1, 2 and 3 names 1 as removed.
        if (accountItems.Find(item => item.Object.Active && item.Profile != chosen) is { Profile: { } removed })
            parameters["removed_account_id"] = removed.userId;
        AnalyticsUtils.SendEvent("linked_account_selected", parameters);
    }

    public void ShowSample()
    {
        SetProfiles([.. Enumerable.Range(1, 3)
            .Select(id => new ServerProfileForSelect
            {
                userId = id,
                data = new ServerProfileData("Captain " + id) { softCash = id * 1200, hardCash = id * 30 },
            })]);
        Object.Active = true;
        OnSelectProfile(accountItems[1].Profile);
    }
}
