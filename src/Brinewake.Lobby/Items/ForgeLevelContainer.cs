/*
 * Sorts the cards of one level into a container for each equipment type and tracks which
 * containers are still unused. SetLevel comes first because it lists them all as empty;
 * GetItemContainer then strikes off the one it returns. What is left after the last item needs a
 * placeholder of the listed shape.
 */
namespace Brinewake.Lobby.Items;

/// <summary>The items unlocked at one level.</summary>
public sealed class ForgeLevelContainer : Component
{
    public enum EmptyType { Square, Circle }

    public required Text levelText;
    public required Rect levelDisc;
    public required SceneObject weaponContainer, shieldContainer, crewContainer;
    public PaintKey reachedDisc = "disc.gold", lockedDisc = "disc.open";

    public int Level { get; private set; }
    public Dictionary<SceneObject, EmptyType> EmptyContainers { get; } = [];

    public void SetLevel(int level)
    {
        Level = level;
        levelText.Value = $"{level}";
        (EmptyContainers[weaponContainer], EmptyContainers[shieldContainer], EmptyContainers[crewContainer]) =
            (EmptyType.Square, EmptyType.Square, EmptyType.Circle);
    }

    public SceneObject GetItemContainer(AbstractEquipmentTemplate template)
    {
        var container = template switch
        {
            WeaponTemplate => weaponContainer,
            CrewTemplate => crewContainer,
            UtilityEquipmentTemplate => shieldContainer,
            _ => throw new ArgumentException("Unhandled equipment type"),
        };
        // For a second weapon the entry is already gone, and Remove does nothing.
        EmptyContainers.Remove(container);
        return container;
    }

    public void ShowReached(bool isReached) => levelDisc.Paint = isReached ? reachedDisc : lockedDisc;
}
