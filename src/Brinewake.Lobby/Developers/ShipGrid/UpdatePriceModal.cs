/*
 * Shows one price field per upgrade and hands the edited prices over through onSave. The Init with
 * a count must come first, as it creates the fields; the Init with prices fills them and can be
 * repeated.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Edits the prices of a ship's hull upgrades.</summary>
public sealed class UpdatePriceModal : Component, IToolWindow
{
    ShipUpdatePriceInput[] updatePrices = [];

    public int updatePerRow = 3;
    public required Template<SceneObject> rowTemplate;
    public required Template<ShipUpdatePriceInput> inputTemplate;
    public required SceneObject rowsHolder;

    public event Action<int[]>? onSave;
    public event Action? onCancel;

    public void Init(int updateCount)
    {
        updatePrices = new ShipUpdatePriceInput[updateCount];
        SceneObject row = null!;
        for (var i = 0; i < updateCount; i++)
        {
            // With 3 per row, indexes 0, 3 and 6 start a new row. Index 0 does so for any row
            // length, so row is set before its first use.
            if (i % updatePerRow == 0) row = rowTemplate.Copy(rowsHolder);
            updatePrices[i] = inputTemplate.Copy(row);
        }
    }

    public void Init(int[] upgradesCost)
    {
        // Prices missing from a shorter array become 0.
        for (var i = 0; i < updatePrices.Length; i++) updatePrices[i].Init(i + 1, upgradesCost.ElementAtOrDefault(i));
    }

    /// <summary>The last field with a price determines the number of upgrades.</summary>
    public void Save()
    {
        var prices = Array.ConvertAll(updatePrices, input => input.Price);
        // Prices 100, 0, 50, 0 are passed on as 100, 0, 50. Without any price FindLastIndex gives
        // -1, and the array is empty.
        onSave?.Invoke(prices[..(Array.FindLastIndex(prices, price => price > 0) + 1)]);
    }

    public void Cancel() => onCancel?.Invoke();
    void IToolWindow.Close() => Cancel();
}
