namespace Brinewake.Engine.Space;

/// <summary>Rotations made from directions.</summary>
public static class Turning
{
    /// <summary>The rotation whose forward axis lies along a direction, its up axis as near to "up" as it can be.</summary>
    public static Quaternion Along(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-10f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        x = x.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    /// <summary>Turns from one rotation to another, by no more than that many degrees.</summary>
    public static Quaternion Towards(Quaternion from, Quaternion to, float degrees)
    {
        var between = 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(from, to)))) * (180 / MathF.PI);
        return between <= degrees ? to : Quaternion.Slerp(from, to, degrees / between);
    }

    /// <summary>The heading in degrees, 0 to 360: 0 looks forward, 90 right.</summary>
    public static float Yaw(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var yaw = MathF.Atan2(forward.X, forward.Z) * (180 / MathF.PI);
        return yaw < 0 ? yaw + 360 : yaw;
    }

    public static Quaternion FromYaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * (MathF.PI / 180));

    /// <summary>Degrees about x, y and z, each 0 to 360; the counterpart of SceneObject.Angles.</summary>
    public static Vector3 Angles(Quaternion rotation)
    {
        var turn = Matrix4x4.CreateFromQuaternion(rotation);
        var pitch = MathF.Asin(Math.Clamp(-turn.M32, -1, 1));
        var level = MathF.Abs(turn.M32) < 0.99999f;
        var yaw = level ? MathF.Atan2(turn.M31, turn.M33) : MathF.Atan2(-turn.M13, turn.M11);
        var roll = level ? MathF.Atan2(turn.M12, turn.M22) : 0;
        var degrees = new Vector3(pitch, yaw, roll) * (180 / MathF.PI);
        return new(Round(degrees.X), Round(degrees.Y), Round(degrees.Z));

        static float Round(float angle) => angle < 0 ? angle + 360 : angle;
    }
}
