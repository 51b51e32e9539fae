/*
 * Switches a map zone between closed, open and selected and derives its look from that state
 * alone. SetState stores the state, then UpdateZone sets fill, outline order and outline colour
 * and has ShapeCreator rebuild mesh and line from its shape.
 */
namespace Brinewake.Lobby.Developers.MapZones;

public sealed class MapZone : Component
{
    public enum MapZoneState { Closed, Open, Selected }

    static readonly Colour yellow = new(255, 235, 4);

    public MapZoneState state { get; private set; }
    public Engine.Space.Line Line => GetShapeCreator().line;
    Patch mesh => GetShapeCreator().meshRenderer;

    public ShapeCreator GetShapeCreator() => Object.Get<ShapeCreator>()!;

    public void SetState(MapZoneState next)
    {
        state = next;
        UpdateZone();
    }

    void UpdateZone()
    {
        switch (state)
        {
            case MapZoneState.Closed: Look(isFilled: true, 1, Colour.White); break;
            case MapZoneState.Open: Look(isFilled: false, 1, default); break;
            case MapZoneState.Selected: Look(isFilled: false, 2, yellow); break;
        }
        GetShapeCreator().UpdateMeshDisplay();
    }

    void Look(bool isFilled, int order, Colour colour) => (mesh.Enabled, Line.Order, Line.Colour) = (isFilled, order, colour);

    /// <summary>Centre of its bounding box in world space.</summary>
    public Vector3 GetMeshCenter()
    {
        var points = GetShapeCreator().shape.ConvertAll(point => Vector3.Transform(point, Object.ToWorld));
        // The midpoint between the lowest and highest coordinate on each axis, not the average of
        // the corners. Aggregate throws if the shape is empty.
        return (points.Aggregate(Vector3.Min) + points.Aggregate(Vector3.Max)) / 2;
    }
}
