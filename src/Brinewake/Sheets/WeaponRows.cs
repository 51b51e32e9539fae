namespace Brinewake.Program.Sheets;

sealed class WeaponRows() : ItemRows("WeaponTemplateList")
{
    /// <summary>
    /// Much more than what sailors add to a ship's weights. Otherwise a single gun would make her flee from an opponent who has none, for minutes.
    /// </summary>
    const int Base = 1000;

    /// <summary>
    /// Guns also fire side by side, so only a small difference remains. It decides against the sailors who want to board. Flames do not reach far, so
    /// those who spray them want to get closer, too.
    /// </summary>
    protected override (float Far, float Near) Distances(Row row, float[] ratings) =>
        ratings is [var cannons, var shooting, var boarding, _] && ShapeHelper.GetSlotsCount(Utils.ParseEnum<Shape>(row.Get("shape"))) is var size
            ? (size * Base, size * (Base + (row.Get("type") == "flamethrower" ? CrewRows.Closeness(shooting, boarding) : -cannons))) : default;
}
