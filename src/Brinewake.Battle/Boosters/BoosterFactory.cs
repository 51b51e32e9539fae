namespace Brinewake.Battle.Boosters;

public static class BoosterFactory
{
    /// <summary>Nothing for boosters that act neither in battle nor on its reward.</summary>
    public static IBooster? Create(BoosterTemplate template) => template.type switch
    {
        BoosterType.Frost => new BattleFrostBooster(template),
        BoosterType.Fog => new BattleFogBooster(template),
        BoosterType.Rain => new BattleRainBooster(template),
        _ => ServerBoosterController.Create(template),
    };
}
