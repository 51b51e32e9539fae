namespace Brinewake.Battle.Crews.States;

public abstract class AbstractCrewState : IItemState<Crew>
{
    /// <summary>Each second, sailors turn by this multiple of the remaining angle.</summary>
    const float TurnRate = 5;
    protected const float Tact = 0.02f;

    protected CrewNode crewNode = null!;
    protected BattleGraph Graph => crewNode.graph;

    public abstract CrewState Type { get; }
    /// <summary>Whether the sailor is on his way from one ship to the other.</summary>
    internal virtual bool IsCrossing => false;
    public virtual void OnEnter(Crew crew) => crewNode = crew.CrewNode;
    public virtual void OnExit(Crew crew) { }
    public abstract AbstractCrewState? Update(Crew crew, float deltaTime);
    IItemState<Crew>? IItemState<Crew>.Update(Crew crew, float deltaTime) => Update(crew, deltaTime);

    /// <summary>A sailor can get a task at another place while a state lasts. He then has to go there first.</summary>
    protected static bool IsInPlace(Crew crew) => crew.currentTask is not AbstractMovingCrewTask task || task.TargetNodeReached();

    protected static void Stand(Crew crew) => crew.bodyPosition = Crew.BodyPosition.Standing;

    protected void RotateToOpponentShip(float deltaTime)
    {
        if (crewNode.ModelObject is not { } model) return;
        var goal = crewNode.isPlayer ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        model.Rotation = Turn(model.Rotation, goal, deltaTime);
    }

    protected void RotateToPosition(Vector3 position, float deltaTime)
    {
        if (crewNode.ModelObject is { } model) RotateAlong(position - model.WorldPosition, deltaTime);
    }

    protected void RotateTo(AbstractItemNode item, float deltaTime)
    {
        if (item.Item.Model is { } target && target.Exists()) RotateToPosition(target.Object.WorldPosition, deltaTime);
    }

    protected void RotateAlong(Vector3 direction, float deltaTime)
    {
        if (crewNode.ModelObject is not { } model) return;
        // The other deck may be higher or lower, but sailors stand upright on theirs.
        var up = model.Parent!.Up;
        var level = direction - Vector3.Dot(direction, up) * up;
        if (level.LengthSquared() >= 1e-10f) model.WorldRotation = Turn(model.WorldRotation, Turning.Along(level, up), deltaTime);
    }

    static Quaternion Turn(Quaternion from, Quaternion to, float deltaTime) => Quaternion.Lerp(from, to, Math.Clamp(deltaTime * TurnRate, 0, 1));
}
