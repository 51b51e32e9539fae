namespace Brinewake.Battle.Boosters;

public static class BoosterFactory
{
    /// <summary>Null for boosters that affect neither the battle nor its reward.</summary>
    public static IBooster? Create(BoosterTemplate template) => template.type switch
    {
        BoosterType.Frost => new BattleFrostBooster(template),
        BoosterType.Fog => new BattleFogBooster(template),
        BoosterType.Rain => new BattleRainBooster(template),
        _ => ServerBoosterController.Create(template),
    };
}
