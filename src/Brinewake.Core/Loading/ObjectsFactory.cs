/*
 * Gives ResourcesManager a concrete factory for scene objects, one per kind.
 */
namespace Brinewake.Core.Loading;

public sealed class ObjectsFactory : AbstractTemplatesFactory<SceneObject>;
