namespace Brinewake.Presentation.Projectiles;

/// <summary>Carries one attack through the air and decides when it lands. The damage is done by whoever launched it.</summary>
public abstract class AbstractProjectile : Component
{
    public event Action<AbstractProjectile>? onFinish;

    public bool IsLaunched { get; private set; }
    public float FlightTime { get; private set; }
    public float CurrentFlightTime { get; private set; }
    public Vector3 PrevPosition { get; private set; }
    /// <summary>Whether guns that shoot down shots may choose it.</summary>
    public bool CanBeAttacked { get; set; } = true;
    public float FlightProgress => CurrentFlightTime / FlightTime;
    public Vector3 Position => Object.WorldPosition;

    public void AddExtension(IExtension extension) { }
    public void ForceFinish() => onFinish?.Invoke(this);
}
