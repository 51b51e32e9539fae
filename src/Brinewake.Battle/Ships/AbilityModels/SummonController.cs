/*
 * Copies a tentacle to each of the opponent's summon points and plays them all on demand. Init
 * must come before Play, which otherwise finds an empty array and does nothing.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Tentacles that rise beside the enemy ship. Only visual: the ability does the damage.</summary>
public sealed class SummonController : BaseAbilityVisualLogic
{
    public required Template<TentacleModel> tentaclePrefab;
    TentacleModel[] tentacles = [];

    public void Init(ShipObject opponentShip) =>
        tentacles =
            [.. (opponentShip.Object.Find<SummonPoints>()?.Points ?? []).Select((point, index) => CreateTentacle(point, opponentShip, index))];

    TentacleModel CreateTentacle(SceneObject point, ShipObject opponentShip, int index)
    {
        var tentacle = tentaclePrefab.Copy(point);
        tentacle.Object.WorldRotation = Turning.Along(-opponentShip.Object.Right);
        // Deals the attack types out in turn: points 0, 1, 2 and 3 get Left, Center, Right and
        // Left.
        tentacle.attackType = (TentacleModel.AttackType)(index % 3);
        tentacle.Reset();
        return tentacle;
    }

    public void Play()
    {
        foreach (var tentacle in tentacles) tentacle.Play();
    }
}
