/*
 * Open rebuilds the list from the profile and has BlurService raise the panel above the blur;
 * Close gives it back and enables the top panel again. A click on an entry comes back through
 * ActivateBooster, which stores the choice in the profile, sends it to the server and closes the
 * panel.
 */
namespace Brinewake.Lobby.Boosters;

/// <summary>Lists the player's boosters, of which he can choose one for the next battle. Opens above the current screen.</summary>
public sealed class BoostersUIPanel : Component
{
    BlurService blurService = null!;
    TopDataPanel topDataPanel = null!;
    DialogController dialogController = null!;
    IAudioService? audioPlayer;

    public required Template<BoosterUIElement> boosterTemplate;
    public required SceneObject boostersContainer, boostersPanel, noBoostersPanel, shopButton;
    /// <summary>Whether empty places fill up the last row.</summary>
    public bool useFakeBoosters;
    public Template<SceneObject>? fakeBoosterTemplate;
    public int minBostersPanels;
    public required Rect boostersGrid;

    void Construct(BlurService blurService, TopDataPanel topDataPanel, DialogController dialogController, IAudioService? audioPlayer) =>
        (this.blurService, this.topDataPanel, this.dialogController, this.audioPlayer) = (blurService, topDataPanel, dialogController, audioPlayer);

    protected override void OnEnabled() => this.Listen(GlobalEvents.AndroidBackButtonPressed, Close);

    public void Open()
    {
        // Open works as a switch: called while the panel is shown, it closes it and builds
        // nothing.
        if (Object.Active)
        {
            Close();
            return;
        }
        boostersContainer.DestroyChildren();
        CreateBoosters();
        topDataPanel.Enable(false);
        blurService.ShowObject(Object, null, false, true, BlurSettings.Default);
        boostersPanel.Active = UserProfile.Instance.boosters.Length > 0;
        noBoostersPanel.Active = !boostersPanel.Active;
        shopButton.Active = ResourcesManager.DialogFactory.Has(Dialog.Shop);
        Object.Active = true;
        audioPlayer?.Play("window_open");
    }

    void CreateBoosters()
    {
        var owned = UserProfile.Instance.boosters.OrderBy(booster => BoosterTemplateList.Get(booster.templateId).sortingOrder).ToArray();
        foreach (var booster in owned) boosterTemplate.Copy(boostersContainer).Init(booster, ActivateBooster);
        for (var left = useFakeBoosters ? EmptyPlaces(owned.Length) : 0; left > 0; left--) fakeBoosterTemplate?.Copy(boostersContainer);
    }

    /// <summary>
    /// Below the minimum, the places missing to it count: 5 boosters with a minimum of 8 leave 3.
    /// From the minimum on, the columns decide: 10 boosters in 4 columns give 4 - 10 % 4 = 2.
    /// Without columns the result is 0, which also avoids a division by zero.
    /// </summary>
    int EmptyPlaces(int count) =>
        count < minBostersPanels ? minBostersPanels - count : boostersGrid.Columns > 0 ? boostersGrid.Columns - count % boostersGrid.Columns : 0;

    public void Close()
    {
        Object.Active = false;
        blurService.HideObject(Object, true);
        topDataPanel.Enable(true);
        audioPlayer?.Play("window_close");
    }

    public void ActivateBooster(string boosterId)
    {
        UserProfile.SetBooster(boosterId);
        ServerConnection.SetBooster(boosterId);
        Close();
    }

    /// <summary>
    /// Takes the same way as a choice, so the server learns of it and the panel closes.
    /// </summary>
    public void ClearBooster() => ActivateBooster("");

    public void OpenShop()
    {
        // Closing first returns the panel to its place and, if no other window is waiting, ends
        // the blur before the shop opens.
        Close();
        dialogController.OpenShop(ShopCategory.Boosters);
    }
}
