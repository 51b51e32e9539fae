namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Paints a cell that a hull upgrade unlocks.</summary>
public sealed class UpgradeSlotPaint : ShipSlotPaint
{
    const int LastWithHotkey = 9;

    /// <summary>Its text in the template contains a placeholder for the number.</summary>
    public required Text name;
    public required Text updateText;

    public int UpdateLevel { get; private set; }

    public void Init(int level)
    {
        Unselect();
        UpdateLevel = level;
        name.Value = string.Format(name.Value, level);
        updateText.Value = $"{level}";
        if (level is >= 1 and <= LastWithHotkey) SetHotkey($"{level}");
        else World.Log.Warn("Проблема с горячими клавишами. Сообщите разработчикам.");
    }

    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(UpdateLevel);
    }
}
