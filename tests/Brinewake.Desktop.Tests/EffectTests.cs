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
        using var look = JsonDocument.Parse($$"""{ "count": 5, "life": [1, 1], "over": {{over}} }""");
        var particles = new List<Particle>();
        new ParticleEmitter(new Part(look.RootElement.Clone())).Show(new(Matrix4x4.Identity, 1, Colour.White, default, particles, [], [], new()),
            age, until: 1, round: 0);
        Assert.That(particles, Has.Count.EqualTo(shown));
    }
}
