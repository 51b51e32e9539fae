/*
 * Converts the text form of a deck into a grid and back. Reading takes the width from the first
 * row and then parses the rows, throwing when one has another width. Empty cells count towards the
 * width but get no slot, so writing needs the grid size to restore them.
 */
using System.Globalization;
using System.Text;

namespace Brinewake.Core.Ships;

/// <summary>
/// The text form of a deck: "e1s3e1|s2u1,2s1" has two rows. Each run is a letter and a length: e for no slot, s for a slot, p for crew only, and u1,2
/// for two slots unlocked by hull upgrade 1.
/// </summary>
public static class ShipGridTemplateConverter
{
    public static ShipTemplate.Grid Read(string text) => new(ParseSlots(text), CalcGridSize(text));

    public static Vector2Int CalcGridSize(string? text)
    {
        if (string.IsNullOrEmpty(text)) return default;
        var rows = text.Split('|');
        return new(rows.Length, GetColumnsCount(rows[0]));
    }

    /// <summary>
    /// Adds up the lengths without parsing types: in "u1,2s1" the 1 before the comma is dropped,
    /// and 2 + 1 gives 3.
    /// </summary>
    static int GetColumnsCount(string row)
    {
        var (count, number) = (0, 0);
        foreach (var letter in row)
            if (char.IsAsciiDigit(letter)) number = number * 10 + letter - '0';
            else
            {
                // The number before a comma is the upgrade, not a length.
                if (letter != ',') count += number;
                number = 0;
            }
        // No letter follows the last length, so it is added here.
        return count + number;
    }

    public static EquipSlotTemplate[] ParseSlots(string? text, string templateId = "editor")
    {
        var slots = new List<EquipSlotTemplate>();
        var size = CalcGridSize(text);
        // Null or empty text has the size 0 by 0, so the loop is skipped and the result is empty.
        for (var row = 0; row < size.x; row++)
            if (ParseRow(text!.Split('|')[row], row, slots) != size.y)
                throw new BadDataException($"Разное количество слотов в разных строках. Id: {templateId} Строка: {row}");
        return [.. slots];
    }

    /// <summary>
    /// Adds the row's slots to the list and returns its width for the check in ParseSlots.
    /// </summary>
    static int ParseRow(string text, int row, List<EquipSlotTemplate> slots)
    {
        var column = 0;
        for (var at = 0; at < text.Length;)
        {
            var type = Utils.ParseEnum<SlotTemplateType>(text[at++].ToString());
            var upgrade = 0;
            if (type == SlotTemplateType.Upgrade)
            {
                upgrade = Number(text, ref at);
                // Steps over the comma between the upgrade and the length.
                at++;
            }
            // In "e1s3" the run of s begins at column 1 and ends before 4, so it fills columns 1
            // to 3.
            var end = column + Number(text, ref at);
            for (; column < end; column++)
                if (type != SlotTemplateType.Empty) slots.Add(new(type, new(row, column), upgrade));
        }
        return column;
    }

    /// <summary>
    /// Leaves the position on the first character after the digits. Without digits the result is 0,
    /// so a letter with no length adds no cells.
    /// </summary>
    static int Number(string text, ref int at)
    {
        var begin = at;
        while (at < text.Length && char.IsAsciiDigit(text[at])) at++;
        return at > begin ? int.Parse(text.AsSpan(begin, at - begin), CultureInfo.InvariantCulture) : 0;
    }

    public static string Write(ShipTemplate.Grid grid)
    {
        // Keyed by cell, so two slots with the same coordinates make ToDictionary throw.
        var cells = grid.slots.ToDictionary(slot => slot.coords, slot => Run(slot.type, slot.requiredUpgrade));
        return string.Join('|', Enumerable.Range(0, grid.size.x).Select(row =>
        {
            var text = new StringBuilder();
            for (var column = 0; column < grid.size.y;)
            {
                // Neighbours join while their prefixes are equal. Three s cells become "s3", but
                // cells of upgrades 1 and 2 stay apart, as the upgrade is part of the prefix.
                var (begin, run) = (column, At(row, column));
                while (column < grid.size.y && At(row, column) == run) column++;
                text.Append(run).Append(column - begin);
            }
            return text.ToString();
        }));

        // A cell without a slot counts as Empty; the -1 never reaches the text, since Run writes
        // the number only for Upgrade.
        string At(int row, int column) => cells.GetValueOrDefault(new(row, column), Run(SlotTemplateType.Empty, -1));
    }

    /// <summary>
    /// Upgrade 1 gives "u1,", to which Write appends the length.
    /// </summary>
    static string Run(SlotTemplateType type, int upgrade) => Utils.WriteEnum(type) + (type == SlotTemplateType.Upgrade ? $"{upgrade}," : "");
}
