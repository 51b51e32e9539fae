namespace Brinewake.Program.Sheets;

sealed class GearSettingsRows : IRows
{
    public string File => "ShipGearCommonSettings";

    public IEnumerable<Row> Make() => Sheet.Read("ShipGear").Select(piece => new Row(piece.Place)
        .With("id", "gear_" + piece.Get("piece"))
        .With("type", piece.Get("type"))
        .With("icon", "gear_" + piece.Get("piece"))
        .With("name", piece.Get("piece")));
}
