/*
 * Places, colours and switches a single mark. Two switches must agree before it is seen:
 * ChangeType activates the model's object, and SetColor enables the model itself. Init leaves the
 * mark hidden until ChangeType receives Normal.
 */
namespace Brinewake.Lobby.Fleet;

/// <summary>A mark on the deck where a sailor serves a gun.</summary>
public sealed class NodeHighlight : Component
{
    public enum Type { None, Normal, Inactive }
    public enum State { View, Affects, DoesNotAffect }

    public required Model normalNode;
    public float nodeSizeMultiplier = 0.1f;
    public Colour normalNodeColor, affectNodeColor, doesNotAffectNodeColor;

    public void Init(float cellSizeUI, Vector3 realNodePosition, bool isPlayer)
    {
        Object.Scale = new(cellSizeUI * nodeSizeMultiplier);
        Object.WorldPosition = realNodePosition;
        SetColor(State.View);
        ChangeType(Type.None);
    }

    /// <summary>
    /// Inactive hides the mark just as None does.
    /// </summary>
    public void ChangeType(Type type) => normalNode.Object.Active = type == Type.Normal;

    public void SetColor(State state)
    {
        normalNode.Colour = state switch { State.View => normalNodeColor, State.Affects => affectNodeColor, _ => doesNotAffectNodeColor };
        // A colour with zero alpha turns the model off instead of drawing it transparent.
        normalNode.Enabled = normalNode.Colour.A > 0;
    }
}
