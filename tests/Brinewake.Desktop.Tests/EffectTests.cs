/*
 * Checks how many particles an emitter shows at a given age, and how high they are. Show parses
 * the emitter from JSON, lets it fill a list and returns that.
 */
using System.Text.Json;
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Tests;

public class EffectTests
{
    /// <param name="over">Seconds in which the particles are created.</param>
    [TestCase(0f, 0.1f, 5), TestCase(0f, 0.9f, 5), TestCase(0f, 1.1f, 0), TestCase(0.5f, 0.01f, 1), TestCase(0.5f, 0.45f, 5)]
    public void Particles_that_live_a_second_show_for_a_second(float over, float age, int shown)
    {
        // With "over" at 0.5 the five particles come one after another: one is there after 0.01
        // seconds, all five after 0.45.
        Assert.That(Show($$"""{ "count": 5, "life": [1, 1], "over": {{over}} }""", age), Has.Count.EqualTo(shown));
    }

    [Test]
    public void A_splash_comes_out_of_the_water()
    {
        // With "grow" at 0.2 the height is reached after 0.2 seconds, so at 0.1 it is half.
        var heights = new[] { 0, 0.1f, 0.2f, 0.3f }.Select(age => Show("""{ "life": [1, 1], "at": [0, 1, 0], "grow": 0.2 }""", age).Single().At.Y);
        Assert.That(heights, Is.EqualTo(new[] { 0, 0.5f, 1, 1 }).Within(0.001f));
    }

    static List<Particle> Show(string emitter, float age)
    {
        using var look = JsonDocument.Parse(emitter);
        var particles = new List<Particle>();
        new ParticleEmitter(new Part(look.RootElement.Clone())).Show(new(Matrix4x4.Identity, 1, Colour.White, default, particles, [], [], new()),
            age, until: 1, round: 0);
        return particles;
    }
}
