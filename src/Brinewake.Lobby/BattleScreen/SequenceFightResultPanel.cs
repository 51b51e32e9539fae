namespace Brinewake.Lobby.BattleScreen;

/// <summary>One side's progress in a sequence of battles.</summary>
public sealed class SequenceFightResultPanel : Component
{
    public required Template<SequenceFightResultSlot> slotPrefab;
    public required SceneObject slotsContainer;
    SequenceFightResultSlot[]? slots;

    /// <param name="results">For each ship, whether it can still fight.</param>
    public void Init(IReadOnlyList<ShipTemplate> shipsTemplate, IReadOnlyList<bool> results, int selectedSlotIndex)
    {
        slots ??= [.. shipsTemplate.Select(_ => slotPrefab.Copy(slotsContainer))];
        for (var i = 0; i < shipsTemplate.Count; i++) slots[i].Init(shipsTemplate[i], !results[i], i == selectedSlotIndex);
    }
}
