/*
 * Lists what an upgrade shows and what it hides.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class UpgradeDecor { public List<SceneObject> Show = [], Hide = []; }
