/*
 * Bundles a template store with arrays of objects and components.
 */
namespace Brinewake.Engine.Templating;

sealed record Copying(Templates Store, SceneObject[] Objects, Component[] Components);
