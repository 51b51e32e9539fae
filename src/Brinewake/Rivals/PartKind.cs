namespace Brinewake.Program.Rivals;

enum PartKind
{
    Gun, Lobber, Boarder, Shooter, Cover, Mender,
    /// <summary>Barrels, kegs, roofs and thorns.</summary>
    Aid,
}
