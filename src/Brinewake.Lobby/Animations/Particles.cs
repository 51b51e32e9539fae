namespace Brinewake.Lobby.Animations;

/// <summary>Many small things that fly over the interface at a great moment, such as sparks or confetti.</summary>
public abstract class Particles : Component
{
    /// <summary>Starts anew if they are still flying. Nothing moves for players who prefer reduced motion.</summary>
    public abstract void Play();
    public abstract void Stop();

    /// <param name="paints">One of them is chosen.</param>
    protected Rect MakePiece(float width, float height, params string[] paints)
    {
        var piece = new SceneObject(World, "Piece", Object) { Active = false }.AddRect();
        (piece.Place, piece.Width, piece.Height) = (Place.Parse("center", null), width, height);
        piece.Paint = World.Random.Effects.Pick(paints);
        return piece;
    }
}
