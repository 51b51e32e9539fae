/*
 * Holds the marks of a world in a shared list and decides for each whether it is drawn. A mark
 * joins the list in OnCreated and leaves it in OnDestroyed; Init places it and sets it to View and
 * None. After that, drawing takes two things: ChangeType must switch the object on, and SetColor
 * must give a colour that is not fully transparent. On UpdateVisualNode, CheckDistance picks the
 * type again by looking for another mark in the same place.
 */
namespace Brinewake.Battle.Hud;

/// <summary>Marks a place on deck where a sailor serves a gun. If guns share the place, only one mark is shown.</summary>
public sealed class NodeHighlight : Component
{
    public enum Type { None, Normal, Inactive }
    public enum State { View, Affects, DoesNotAffect }

    const float SamePlace = 0.1f;
    static readonly PerWorld<List<NodeHighlight>> all = new();
    Type nodeHighlightType;
    Colour served;

    public required Model normalNode;
    public float nodeSizeMultiplier = 0.1f;
    public bool hideNormalNodeWithoutDrag;
    public Colour normalNodeColor, affectNodeColor, enemyAffectNodeColor, doesNotAffectNodeColor;

    public static IReadOnlyList<NodeHighlight> AllNodes => all.Value;
    public bool IsInactive => nodeHighlightType == Type.Inactive;

    protected override void OnCreated()
    {
        all.Value.Add(this);
        this.Listen(LobbyEvents.UpdateVisualNode, CheckDistance);
    }

    protected override void OnDestroyed()
    {
        all.Value.Remove(this);
    }

    public void Init(float cellSizeUI, Vector3 realNodePosition, bool isPlayer)
    {
        served = isPlayer ? affectNodeColor : enemyAffectNodeColor;
        Object.Scale = new(cellSizeUI * nodeSizeMultiplier);
        Object.WorldPosition = realNodePosition;
        SetColor(State.View);
        ChangeType(Type.None);
    }

    public void ChangeType(Type type)
    {
        nodeHighlightType = type;
        normalNode.Object.Active = type == Type.Normal;
    }

    public void SetColor(State state)
    {
        normalNode.Colour = state switch { State.View => normalNodeColor, State.Affects => served, _ => doesNotAffectNodeColor };
        normalNode.Enabled = normalNode.Colour.A > 0;
    }

    void CheckDistance(object? isDragged)
    {
        if (IsInactive) return;
        var neighbour = all.Value.Find(other => other != this && Vector3.Distance(other.Object.WorldPosition, Object.WorldPosition) < SamePlace);
        // Alone, a mark is normal unless it is to be hidden without a drag; a null or false
        // argument means no drag. Beside a mark that is not inactive, its type stays as it was.
        if (neighbour == null) ChangeType(!hideNormalNodeWithoutDrag || isDragged is true ? Type.Normal : Type.None);
        else if (neighbour.IsInactive) ChangeType(Type.Normal);
    }
}
