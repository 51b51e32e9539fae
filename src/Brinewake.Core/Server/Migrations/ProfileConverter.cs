namespace Brinewake.Core.Server.Migrations;

/// <summary>Upgrades documents of older versions, one format version at a time.</summary>
public static class ProfileConverter
{
    static readonly PerWorld<Steps> steps = new();

    sealed class Steps
    {
        public readonly AbstractProfileMigration[] Migrations = Order(new MigrationData());
    }

    static AbstractProfileMigration[] Order(MigrationData data) =>
    [
        new Migration_1_2(data), new Migration_2_3(data), new Migration_3_4(data), new Migration_4_5(data), new Migration_5_6(data),
        new Migration_6_7(data), new Migration_7_8(data), new Migration_8_9(data), new Migration_9_10(data), new Migration_10_11(data),
        new Migration_11_12(data), new Migration_12_13(data), new Migration_13_14(data), new Migration_14_15(data), new Migration_15_16(data),
        new Migration_16_17(data), new Migration_17_18(data),
    ];

    /// <summary>Whether the player had made too little progress for his document to be worth converting.</summary>
    public static bool NeedDeleteProfile(SimulatorProfileContainer container) =>
        steps.Value.Migrations.SkipWhile(step => step.FromVersion != container.version).Any(step => step.NeedDeleteProfile(container));

    /// <param name="stored">The original text: some of it has no field in today's record.</param>
    /// <param name="repair">Called before the checks, when the ids of an older document have been replaced.</param>
    public static bool TryConvert(SimulatorProfileContainer container, string stored, Action<SimulatorProfileContainer>? repair = null)
    {
        var before = container.version;
        foreach (var step in steps.Value.Migrations)
        {
            if (step.FromVersion != container.version) continue;
            step.Apply(container.profile, stored);
            container.version = step.ToVersion;
        }
        repair?.Invoke(container);
        PostChecks(container);
        return container.version != before;
    }

    /// <summary>Refuses a document that the game could not use.</summary>
    public static void PostChecks(SimulatorProfileContainer container)
    {
        if (container.version != SimulatorProfileContainer.CurrentVersion)
            throw new InvalidDataException($"Version does not match: saved={container.version}, current={SimulatorProfileContainer.CurrentVersion}");
        if (Array.Find(container.profile.ships, ship => !ShipTemplateList.Contains(ship.templateId)) is { } lost)
            throw new InvalidDataException("profile ship template not found: " + lost.templateId);
    }
}
