using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A view of the world with its projection. Matrices use row vectors, as everywhere in the game.</summary>
readonly struct Eye
{
    const float Near = 0.3f, Far = 900, FlatReach = 300;

    public Vector3 Place { get; private init; }
    public Vector3 Right { get; private init; }
    public Vector3 Up { get; private init; }
    public Vector3 Forward { get; private init; }
    /// <summary>Half the size of the picture: in world units if the projection is orthographic, otherwise at a distance of one unit.</summary>
    public Vector2 Reach { get; private init; }
    public bool Flat { get; private init; }
    public Matrix4x4 View { get; private init; }
    public Matrix4x4 Projection { get; private init; }

    public static Eye Through(Camera camera, Matrix4x4 place, float aspect)
    {
        var flat = camera.ViewAngle <= 0;
        var height = flat ? camera.ViewHeight / 2 : MathF.Tan(camera.ViewAngle * MathF.PI / 360);
        return Make(place.Translation, Vector3.Normalize(place.X.AsVector3()), Vector3.Normalize(place.Y.AsVector3()), new(height * aspect, height),
            flat, flat ? -FlatReach : Near, flat ? FlatReach : Far);
    }

    /// <summary>An orthographic view from a position towards a target.</summary>
    public static Eye Towards(Vector3 place, Vector3 target, float height, float near, float far, Vector3? up = null)
    {
        var forward = Vector3.Normalize(target - place);
        var right = Vector3.Normalize(Vector3.Cross(up ?? Vector3.UnitY, forward));
        return Make(place, right, Vector3.Cross(forward, right), new(height / 2), true, near, far);
    }

    static Eye Make(Vector3 place, Vector3 right, Vector3 up, Vector2 reach, bool flat, float near, float far)
    {
        var forward = Vector3.Cross(right, up);
        // OpenGL looks along -z. This is the only place where the left-handed world is mirrored.
        var view = new Matrix4x4(
            right.X, up.X, -forward.X, 0,
            right.Y, up.Y, -forward.Y, 0,
            right.Z, up.Z, -forward.Z, 0,
            -Vector3.Dot(place, right), -Vector3.Dot(place, up), Vector3.Dot(place, forward), 1);
        var depth = far - near;
        var projection = flat
            ? new Matrix4x4(1 / reach.X, 0, 0, 0, 0, 1 / reach.Y, 0, 0, 0, 0, -2 / depth, 0, 0, 0, -(far + near) / depth, 1)
            : new Matrix4x4(1 / reach.X, 0, 0, 0, 0, 1 / reach.Y, 0, 0, 0, 0, -(far + near) / depth, -1, 0, 0, -2 * far * near / depth, 0);
        return new() { Place = place, Right = right, Up = up, Forward = forward, Reach = reach, Flat = flat, View = view, Projection = projection };
    }

    /// <summary>The point where the centre of the picture meets a height above the sea, or a point ahead if there is none.</summary>
    public Vector3 Focus(float height)
    {
        var way = Forward.Y < -0.01f ? (height - Place.Y) / Forward.Y : 30;
        return Place + Forward * MathF.Min(way, 200);
    }

    /// <summary>Whether any part of a sphere can be visible.</summary>
    public bool Sees(Vector3 middle, float radius)
    {
        var way = middle - Place;
        var (ahead, aside) = (Vector3.Dot(way, Forward), new Vector2(MathF.Abs(Vector3.Dot(way, Right)), MathF.Abs(Vector3.Dot(way, Up))));
        var (room, slant) = Flat ? (Reach, Vector2.One) : (Reach * ahead, Vector2.SquareRoot(Vector2.One + Reach * Reach));
        return (Flat || ahead > -radius) && aside.X <= room.X + radius * slant.X && aside.Y <= room.Y + radius * slant.Y;
    }

    public void Use()
    {
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(Projection));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(View));
    }
}
