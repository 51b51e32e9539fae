namespace Brinewake.Lobby.Armada;

/// <summary>The 3D scene of the armada map: the player's ships in front, the opponents anchored among islands.</summary>
public sealed class ArmadaSea : Component
{
    const float Heel = 2.5f, Roll = 2;

    SceneObject[] hulls = [];
    float time;

    public required Camera view;
    /// <summary>Where opponents anchor, one for each place on the map.</summary>
    public required SceneObject[] berths;
    public required SceneObject[] ownShips;
    /// <summary>Line from the player's fleet to the chosen opponent.</summary>
    public required Engine.Space.Line way;

    public void Show(ICollection<int> rivals, int fleet)
    {
        for (var i = 0; i < berths.Length; i++) berths[i].Active = rivals.Contains(i);
        for (var i = 0; i < ownShips.Length; i++) ownShips[i].Active = i < fleet;
        way.Object.Active = false;
    }

    public void LeadTo(int? berth)
    {
        way.Object.Active = berth != null;
        if (berth is not { } place) return;
        var (from, to) = (ownShips[0].Position, berths[place].Position);
        var along = Vector3.Normalize(to - from);
        way.Points = [from + along * 1.6f, to - along * 1.6f];
    }

    /// <summary>Relative to the screen's centre, as shares of its width and height.</summary>
    public Vector2 PlaceOf(int berth)
    {
        var seen = view.ToScreen(berths[berth].WorldPosition);
        return new Vector2(seen.X, seen.Y) / view.Screen - new Vector2(0.5f);
    }

    protected override void OnCreated() => hulls = [.. berths.Concat(ownShips).Select(ship => ship.Find<Model>()!.Object)];

    protected override void OnFrame(float seconds)
    {
        if (World.Display.ReducedMotion) return;
        time += seconds;
        for (var i = 0; i < hulls.Length; i++) hulls[i].Angles = new(Heel * MathF.Sin(time * 0.9f + i), 0, Roll * MathF.Sin(time * 1.3f + i));
    }
}
