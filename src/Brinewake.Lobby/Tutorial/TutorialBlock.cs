namespace Brinewake.Lobby.Tutorial;

/// <summary>Named locks that stop the lobby from changing screens while the tutorial prepares something.</summary>
public static class TutorialBlock
{
    public enum BlockType : byte { Animation, Fade }

    static readonly PerWorld<List<BlockType>> blocks = new();

    public static bool IsBlocked => blocks.Value.Count > 0;
    public static bool HasBlock(BlockType type) => blocks.Value.Contains(type);
    public static void AddBlock(BlockType type) => blocks.Value.Add(type);

    public static void RemoveBlock(BlockType type)
    {
        blocks.Value.Remove(type);
        if (!IsBlocked) GlobalEventManager.SendEvent(GlobalEvents.OnTutorialBlockReleased);
    }

    /// <summary>Removes all locks without an event, when the scene ends.</summary>
    public static void Clear() => blocks.Value.Clear();
}
