namespace Brinewake.Program.Rivals;

/// <summary>A style of fighting: which parts are the core of a deck, and which ones are added.</summary>
/// <param name="Core">Null for a mixture of everything.</param>
/// <param name="Load">The share of the maximum weight that is used; lighter ships are faster.</param>
/// <param name="Share">The minimum share of core parts.</param>
/// <param name="Threat">How much harder players find it than others. In the leagues, its captains are met at ratings higher by this factor.</param>
sealed record Style(string Name, PartKind? Core, PartKind[] Others, float Load = 1, float Share = 0.5f, float Threat = 1)
{
    const int KindsOfAMixture = 4;

    public static readonly Style[] All =
    [
        new("guns", PartKind.Gun, [PartKind.Cover, PartKind.Mender, PartKind.Lobber, PartKind.Aid], Threat: 0.9f),
        new("mortars", PartKind.Lobber, [PartKind.Gun, PartKind.Cover, PartKind.Mender], Threat: 0.8f),
        new("boarders", PartKind.Boarder, [PartKind.Gun, PartKind.Cover, PartKind.Mender, PartKind.Aid], Threat: 1.08f),
        new("shooters", PartKind.Shooter, [PartKind.Gun, PartKind.Cover, PartKind.Mender]),
        new("shields", PartKind.Cover, [PartKind.Gun, PartKind.Boarder, PartKind.Mender, PartKind.Aid], Share: 0.25f),
        new("speed", PartKind.Boarder, [PartKind.Gun, PartKind.Shooter, PartKind.Cover, PartKind.Mender], 0.85f, 0.3f, Threat: 1.25f),
        new("mixed", null, Enum.GetValues<PartKind>(), Threat: 1.1f),
    ];

    public bool Allows(string[] parts)
    {
        var kinds = Array.ConvertAll(parts, KindOf);
        return Core == null ? kinds.Distinct().Count() >= KindsOfAMixture : kinds.Count(kind => kind == Core) >= Share * kinds.Length;
    }

    /// <summary>An item, followed by a plus sign and the sailor who operates it or takes cover there.</summary>
    public string Part(int level, Random luck)
    {
        return (luck.NextSingle() < Share ? Core : null) is { } core ? Make(core) : Make(Others[luck.Next(Others.Length)]);

        string Make(PartKind kind) => kind switch
        {
            PartKind.Gun => One(WeaponTemplateList.Iterator.Where(gun => !DeckLayout.IsLobber(gun))) + "+" + Sailor(sailor => sailor.CannonRating > 1),
            PartKind.Lobber => One(WeaponTemplateList.Iterator.Where(DeckLayout.IsLobber)) + "+" + Sailor(sailor => sailor.CannonRating > 1),
            PartKind.Boarder => Sailor(sailor => sailor.BoardingRating > 3),
            PartKind.Shooter => Sailor(sailor => sailor.ShootingRating > 2),
            PartKind.Cover =>
                One(UtilityEquipmentTemplateList.Iterator.Where(item => item.Type == UtilityEquipmentType.Shield)) + "+"
                    + Sailor(sailor => sailor.ShootingRating > 2 || sailor.BoardingRating > 4),
            PartKind.Aid => One(UtilityEquipmentTemplateList.Iterator.Where(item => item.Type != UtilityEquipmentType.Shield)),
            _ => Sailor(sailor => sailor.DefenseRating > 2),
        };

        string Sailor(Func<CrewTemplate, bool> fits) =>
            One(CrewTemplateList.Iterator.Where(sailor => sailor.type != CrewType.Captain && fits(sailor)));
        string One(IEnumerable<AbstractEquipmentTemplate> items)
        {
            var open = items.Where(item => item.IsAvailableForUser(level)).ToArray();
            return open.Length == 0 ? "crew_deckhand" : open[luck.Next(open.Length)].id;
        }
    }

    static PartKind KindOf(string part) => (AbstractEquipmentTemplate)Utils.GetTemplateById(part.Split('+')[0]) switch
    {
        WeaponTemplate gun => DeckLayout.IsLobber(gun) ? PartKind.Lobber : PartKind.Gun,
        CrewTemplate { BoardingRating: > 2 } => PartKind.Boarder,
        CrewTemplate { ShootingRating: > 2 } => PartKind.Shooter,
        CrewTemplate => PartKind.Mender,
        UtilityEquipmentTemplate { Type: not UtilityEquipmentType.Shield } => PartKind.Aid,
        _ => PartKind.Cover,
    };
}
