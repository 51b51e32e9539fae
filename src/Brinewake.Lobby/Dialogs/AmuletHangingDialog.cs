namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// A dialog full of ships that can be given amulets: the player takes one in the amulet shop, and everything but the ships for it goes dark.
/// </summary>
public abstract class AmuletHangingDialog : AbstractDialog
{
    public required AmuletApplyBlocker shipsSelectionHighlight;

    /// <summary>Empty unless a ship is being chosen.</summary>
    protected string selectedAmuletId { get; private set; } = "";
    protected bool IsAmuletSelectionMode => selectedAmuletId.Length > 0;

    protected virtual AmuletStorageType AmuletStorage => AmuletStorageType.Default;
    protected abstract List<string> ShipsForAmulets { get; }
    /// <summary>Marks the ships that can take the chosen amulet, or none.</summary>
    protected abstract void UpdateHighlights();

    protected override void OnCreated()
    {
        base.OnCreated();
        shipsSelectionHighlight.Dismissed += DisableAmuletEquipMode;
    }

    public override void Init(object? obj, Action onInitComplete)
    {
        EndSelection();
        base.Init(obj, onInitComplete);
    }

    public void OnClickOpenAmuletShopDialog() =>
        DialogController.OpenDialog(new(Dialog.AmuletShop, new AmuletShop.Settings(OnAmuletSelected, ShipsForAmulets, AmuletStorage)));

    void OnAmuletSelected(string amuletId)
    {
        selectedAmuletId = amuletId;
        shipsSelectionHighlight.Show(amuletId);
        UpdateHighlights();
        DialogController.CloseCurrentDialog();
    }

    protected virtual bool CanTakeAmulet(string? shipId) =>
        IsAmuletSelectionMode && UserProfile.Instance.amuletsStorage.CanApplyAmuletOnShip(shipId, selectedAmuletId, AmuletStorage);

    protected void HangAmulet(string shipId)
    {
        if (!CanTakeAmulet(shipId)) return;
        var amuletId = selectedAmuletId;
        // A second click must not hang a second one.
        EndSelection();
        ServerConnection.ApplyAmulet(shipId, amuletId, AmuletStorage, () =>
        {
            UserProfile.Instance.amuletsStorage.ApplyAmuletOnShip(shipId, amuletId, AmuletStorage);
            if (this.Exists() && IsOpened) DisableAmuletEquipMode();
        });
    }

    /// <summary>Back to the amulets.</summary>
    protected void DisableAmuletEquipMode()
    {
        EndSelection();
        OnClickOpenAmuletShopDialog();
    }

    void EndSelection()
    {
        shipsSelectionHighlight.Hide();
        selectedAmuletId = "";
        UpdateHighlights();
    }

    public override void TryToDeactivate()
    {
        if (IsAmuletSelectionMode) DisableAmuletEquipMode();
        else base.TryToDeactivate();
    }
}
