/*
 * Keeps a temperature for each cell of a deck and names the warmest cells. InitGrid sets the main
 * line's temperature and lets it rise, fall or stay the same with the distance in rows. Placing or
 * removing an item then shifts the cells beside it through HandleEquipChange. The grid holds raw
 * values, which GetTemperature clamps to the range 1 to 5, and a raw 0 marks a cell that later
 * changes skip.
 */
using System.Globalization;

namespace Brinewake.Core.Builds.Generator;

/// <summary>How likely each cell of a deck is for one kind of item. Placed items change the cells around them.</summary>
public sealed class TemperatureMap
{
    /// <summary>
    /// Items with these ids change the cells in the rows before and behind them, but not their
    /// neighbours in the same row.
    /// </summary>
    [Shared("never changes")] static readonly string[] onlyRowsAround = ["hook", "basic"];

    public readonly TemperatureMapSettings settings;
    readonly Vector2Int gridSize;
    /// <summary>
    /// Left unclamped so that a removal takes back what a placement added: 4 + 3 = 7 reads as 5,
    /// and 7 - 3 is 4 again.
    /// </summary>
    readonly float[,] grid;

    public TemperatureMap(TemperatureMapSettings settings, ShipTemplate shipTemplate)
    {
        (this.settings, gridSize) = (settings, shipTemplate.gridSize);
        grid = new float[gridSize.x, gridSize.y];
        InitGrid();
    }

    public void InitGrid()
    {
        var (main, highest) = (RowsRange.Of(settings.mainLine, gridSize), MainLineTemperature());
        var step = StepFrom(highest);
        // With 5 on the main line and a step of -1.25, as DecreaseBySize gives on 4 rows, a row at
        // distance 2 gets 5 - 2.5 = 2.5.
        for (var row = 0; row < gridSize.x; row++)
            for (var column = 0; column < gridSize.y; column++) grid[row, column] = highest + main.DistanceAbs(row) * step;
    }

    /// <summary>
    /// MaxDivSize divides whole numbers: 5 / 2 gives 2, and a deck of 6 rows gives 0, which
    /// Math.Max lifts to 1, because HandleEquipChange skips cells at 0.
    /// </summary>
    float MainLineTemperature() => settings.mainLineTemperatureStrategy switch
    {
        MainLineTemperatureStrategy.Min => TemperatureMapSettings.MinTemperature,
        MainLineTemperatureStrategy.Max => TemperatureMapSettings.MaxTemperature,
        MainLineTemperatureStrategy.MaxDivSize => Math.Max(1, TemperatureMapSettings.MaxTemperature / gridSize.x),
        _ => settings.mainLineCustomTemperature,
    };

    float StepFrom(float main) => settings.otherLinesTemperatureStrategy switch
    {
        OtherLinesTemperatureStrategy.IncreaseByNumber => settings.otherLinesTemperatureChange,
        OtherLinesTemperatureStrategy.IncreaseBySize => main / gridSize.x,
        OtherLinesTemperatureStrategy.IncreaseByZone => main / ZonesCount,
        OtherLinesTemperatureStrategy.Same => 0,
        OtherLinesTemperatureStrategy.DecreaseByNumber => -settings.otherLinesTemperatureChange,
        OtherLinesTemperatureStrategy.DecreaseBySize => -main / gridSize.x,
        OtherLinesTemperatureStrategy.DecreaseByZone => -main / ZonesCount,
        var strategy => throw new ArgumentException($"Неизвестная стратегия изменения температуры {strategy}"),
    };

    /// <summary>
    /// Rounded up: 7 rows with a divider of 3 make (7 + 2) / 3 = 3 zones.
    /// </summary>
    int ZonesCount => (gridSize.x + settings.zoneDivider - 1) / settings.zoneDivider;

    public float GetTemperature(Vector2Int cell) => GetTemperature(cell.x, cell.y);
    public float GetTemperature(int row, int column) =>
        Math.Clamp(grid[row, column], TemperatureMapSettings.MinTemperature, TemperatureMapSettings.MaxTemperature);

    public List<Vector2Int> GetSlotsWithMaxTemperature()
    {
        // Covered cells read as 1 through the clamp, so they are in the result when no cell is
        // warmer, and callers still have to test whether the item fits.
        var highest = Cells.Max(GetTemperature);
        return [.. Cells.Where(cell => GetTemperature(cell) == highest)];
    }

    IEnumerable<Vector2Int> Cells
    {
        get
        {
            for (var row = 0; row < gridSize.x; row++)
                for (var column = 0; column < gridSize.y; column++) yield return new(row, column);
        }
    }

    public void SetItem(AbstractEquipmentTemplate template, Vector2Int cell) => HandleEquipChange(template, cell, 1);
    public void RemoveItem(AbstractEquipmentTemplate template, Vector2Int cell) => HandleEquipChange(template, cell, -1);

    /// <summary>A cell that was ever covered stays at 0.</summary>
    public void HandleEquipChange(AbstractEquipmentTemplate template, Vector2Int cell, int sign)
    {
        var shape = ShapeHelper.ToEquipSlotOffsets(template.shape);
        // An item without a rule leaves its neighbours as they are but still zeroes the cells it
        // covers.
        var change = TemperatureChangeRuleList.TryGetValue(template.id, out var rule) ? rule.temperatureChange * Math.Sign(sign) : 0;
        foreach (var at in Cells)
        {
            if (grid[at.x, at.y] == 0) continue;
            var distance = DistanceFromShape(shape, at - cell);
            if (distance == default) grid[at.x, at.y] = 0;
            else if (distance == new Vector2Int(1, 0) || distance == new Vector2Int(0, 1) && !onlyRowsAround.Contains(template.id))
                grid[at.x, at.y] += change;
        }
    }

    /// <summary>Rows and columns to the nearest cell of the shape; of equal distances, a straight one wins over a diagonal one.</summary>
    public static Vector2Int DistanceFromShape(Vector2Int[] shapeOffsets, Vector2Int checkedOffset)
    {
        var nearest = new Vector2Int(100, 100);
        foreach (var offset in shapeOffsets)
        {
            var way = new Vector2Int(Math.Abs(offset.x - checkedOffset.x), Math.Abs(offset.y - checkedOffset.y));
            // A way replaces the nearest one if neither its sum nor its larger part is greater:
            // after (1, 1), (0, 1) is taken but (0, 2) is not. Full ties go to the later offset,
            // and an empty shape gives (100, 100).
            if (way.x + way.y <= nearest.x + nearest.y && Math.Max(way.x, way.y) <= Math.Max(nearest.x, nearest.y)) nearest = way;
        }
        return nearest;
    }

    public void Print()
    {
        for (var row = 0; row < gridSize.x; row++)
            World.Current.Log.Warn(" -- " + string.Concat(Enumerable.Range(0, gridSize.y).Select(column =>
                string.Create(CultureInfo.InvariantCulture, $"[{row:00}; {column:00}] {GetTemperature(row, column):0.00} "))));
    }
}
