/*
 * Checks rules about static state by reflection: the game's assemblies may have no static that
 * Statics reports, and static fields of this test assembly must be constant, readonly or marked
 * with SharedAttribute. Types with '<' in their names are skipped.
 */
using System.Reflection;

namespace Brinewake.Game.Tests;

public class ArchitectureTests
{
    [Test]
    public void No_static_outlives_a_game() => Assert.That(GameCode.Assemblies.SelectMany(Statics.ThatOutliveAGame), Is.Empty);

    /// <summary>Tests of different classes run at the same time.</summary>
    [Test]
    public void Tests_share_no_variables() => Assert.That(
        from type in typeof(GameTest).Assembly.GetTypes()
        where !type.Name.Contains('<')
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !field.IsLiteral && !field.IsInitOnly && !field.IsDefined(typeof(SharedAttribute))
        select $"{type.Name}.{field.Name}", Is.Empty);
}
