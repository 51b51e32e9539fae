namespace Brinewake.Battle.Effects;

/// <summary>
/// The player's sailors cheer when they win or when a gun of the enemy is destroyed, and groan when they lose one.
/// </summary>
public sealed class CrewReactions : Component
{
    /// <summary>The crash is heard first. Guns that are destroyed together get a single answer.</summary>
    const float Delay = 0.45f, Pause = 2.5f;

    double next;
    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated()
    {
        this.ListenInEachBattle(BattleEvents.ShipSectionDestroyed, OnSectionDestroyed);
        this.ListenInEachBattle(BattleEvents.BattleEnded, OnBattleEnded);
    }

    void OnBattleEnded(object? isWon)
    {
        if (isWon is true) Run(React("crew_victory"));
    }

    void OnSectionDestroyed(object? item)
    {
        if (item is not Weapon { BaseSlot.ship: { } loser } || World.Time < next || BattleLogic.Instance.MyShip.AliveCrewCount() == 0) return;
        next = World.Time + Pause;
        Run(React(loser.IsEnemy ? "cannon_reaction_good" : "cannon_reaction_bad"));
    }

    IEnumerator<Wait> React(string sound)
    {
        yield return Wait.Seconds(Delay);
        if (BattleLogic.Instance.MyShip.shipObject is { } ship) audioPlayer?.Play(sound, ship.Object.WorldPosition);
    }
}
