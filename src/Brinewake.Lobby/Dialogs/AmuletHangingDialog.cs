namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// A dialog with ships that can be given amulets. After the player has chosen one in the amulet shop, everything except the suitable ships is
/// darkened.
/// </summary>
public abstract class AmuletHangingDialog : WindowDialog
{
    public required AmuletApplyBlocker shipsSelectionHighlight;

    /// <summary>Empty unless the player is choosing a ship.</summary>
    protected string selectedAmuletId { get; private set; } = "";
    protected bool IsAmuletSelectionMode => selectedAmuletId.Length > 0;

    protected virtual AmuletStorageType AmuletStorage => AmuletStorageType.Default;
    protected abstract List<string> ShipsForAmulets { get; }
    /// <summary>Marks the ships that can take the chosen amulet; if none is chosen, removes the marks.</summary>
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

    /// <summary>An amulet whose purchase ends after the player has left the shop is only stored.</summary>
    void OnAmuletSelected(string amuletId)
    {
        if (DialogController.CurrentDialog is not AmuletShop) return;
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
        // Nothing waits for the answer: until then the amulet could be used again, and other windows could open.
        UserProfile.Instance.amuletsStorage.ApplyAmuletOnShip(shipId, amuletId, AmuletStorage);
        ServerConnection.ApplyAmulet(shipId, amuletId, AmuletStorage, null);
        DisableAmuletEquipMode();
    }

    /// <summary>Returns to the amulet shop.</summary>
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
