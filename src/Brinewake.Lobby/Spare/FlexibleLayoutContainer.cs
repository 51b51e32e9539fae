/*
 * Hands out line objects as parents for new items, filling the lines in array order until each has
 * reached its maxItems. Reset empties and hides them for a new round.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Assigns places in several lines of limited length.</summary>
public sealed class FlexibleLayoutContainer : Component
{
    public sealed class LineContainer
    {
        /// <summary>
        /// Places handed out so far; -1 means that the line has not been cleared yet.
        /// </summary>
        int taken = -1;

        public SceneObject? rootTransform;
        public int maxItems;

        public SceneObject? SpawnPoint => rootTransform;
        internal bool IsFull => taken >= maxItems;

        internal SceneObject Take()
        {
            taken++;
            rootTransform!.Active = true;
            return rootTransform;
        }

        internal void Init()
        {
            // Only the first use clears the line; later calls keep its items.
            if (taken < 0) Clear();
        }

        internal void Clear()
        {
            taken = 0;
            rootTransform!.DestroyChildren();
        }
    }

    public LineContainer[] lines = [];

    /// <summary>Takes a new place with every call; null if none is left.</summary>
    public SceneObject? GetSpawnPoint
    {
        get
        {
            foreach (var line in lines) line.Init();
            // With maxItems of 3 and 2, calls one to three return the first line, four and five
            // the second, and the sixth null.
            return Array.Find(lines, line => !line.IsFull)?.Take();
        }
    }

    public void Reset()
    {
        foreach (var line in lines)
        {
            line.Clear();
            line.rootTransform!.Active = false;
        }
    }
}
