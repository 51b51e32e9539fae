/*
 * Tests Eye.Sees with 4000 random balls around a turned camera. IsOnPicture projects points on the
 * surface of each ball, and if one of them lies in the picture, Sees must be true. The two counts
 * at the end keep the test from passing with hardly any ball in the picture, or with an eye that
 * sees everything.
 */
using Brinewake.Desktop.Drawing;

namespace Brinewake.Desktop.Tests;

public class EyeTests
{
    /// <summary>Objects outside the view are not drawn, so even one that only just reaches into the picture must count as visible.</summary>
    [TestCase(0, 12f), TestCase(30, 0f), TestCase(90, 0f)]
    public void No_ball_is_overlooked_that_reaches_into_the_picture(float angle, float height)
    {
        using var game = new Headless(Content.Empty);
        var thing = new SceneObject(game.World, "camera", game.World.Root)
        {
            Position = new(3, 9, -4),
            Rotation = Quaternion.CreateFromYawPitchRoll(0.7f, 0.5f, 0),
        };
        var camera = thing.Add<Camera>();
        (camera.ViewAngle, camera.ViewHeight) = (angle, height);
        var eye = Eye.Through(camera, Matrix4x4.CreateFromQuaternion(thing.Rotation) * Matrix4x4.CreateTranslation(thing.Position), 16 / 9f);
        // The fixed seed rolls the same balls in each run, so a failure can be repeated.
        var dice = new Random(5);
        float Roll(float reach) => (dice.NextSingle() * 2 - 1) * reach;
        var (seen, beside) = (0, 0);
        for (var i = 0; i < 4000; i++)
        {
            var (middle, radius) = (new Vector3(Roll(40), Roll(40), Roll(40)), 0.2f + dice.NextSingle() * 6);
            // Sixty random points can miss a small part that reaches in. So a ball without a hit
            // proves nothing, and Sees may still accept it.
            var isOnPicture = Enumerable.Range(0, 60).Any(_ => IsOnPicture(middle + Vector3.Normalize(new(Roll(1), Roll(1), Roll(1))) * radius));
            if (isOnPicture) seen++;
            if (!eye.Sees(middle, radius)) beside++;
            Assert.That(!isOnPicture || eye.Sees(middle, radius), $"{middle} of {radius}");
        }
        Assert.That(seen, Is.GreaterThan(100));
        Assert.That(beside, Is.GreaterThan(2000), "most of what lies around must be left out");

        bool IsOnPicture(Vector3 point)
        {
            // The point is not divided by W yet, so the picture's borders are at -W and W. Points
            // behind a perspective camera have a negative W.
            var place = Vector4.Transform(new Vector4(point, 1), eye.View * eye.Projection);
            return place.W > 0 && MathF.Abs(place.X) <= place.W && MathF.Abs(place.Y) <= place.W && MathF.Abs(place.Z) <= place.W;
        }
    }
}
