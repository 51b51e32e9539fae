/*
 * Makes real objects from the plan in two passes: first all objects with their components, then
 * their values. A value can refer to an object or component later in the list, so everything must
 * exist before the first value is set.
 */
namespace Brinewake.Engine.Templating;

/// <summary>What one file makes: its objects in tree order, each with ready values. Copying does no look-ups by name.</summary>
sealed class Plan
{
    public readonly List<ObjectPlan> Objects = [];
    int components;

    public SceneObject Copy(World world, Templates store, SceneObject parent)
    {
        if (components == 0) components = Objects.Sum(plan => plan.Components.Count);
        var made = new Copying(store, new SceneObject[Objects.Count], new Component[components]);
        // The old state is put back at the end, as the world may already be building when this is
        // called.
        var wasBuilding = world.Building;
        world.Building = true;
        var at = 0;
        for (var i = 0; i < made.Objects.Length; i++)
        {
            var plan = Objects[i];
            // Parents come before children in the list, so the parent is already made.
            var thing = made.Objects[i] = new SceneObject(world, plan.Name, i == 0 ? parent : made.Objects[plan.Parent]);
            if (plan.Rect != null) thing.Rect = plan.Rect.For(thing);
            var own = new Component[plan.Components.Count];
            // The running count must give each component the place that its plan's Index names.
            for (var c = 0; c < own.Length; c++) own[c] = made.Components[at++] = (Component)plan.Components[c].Kind.Create();
            thing.SetComponents(own);
        }
        for (var i = 0; i < made.Objects.Length; i++)
        {
            foreach (var (member, value) in Objects[i].Values) member.Set(made.Objects[i], value.For(made));
            foreach (var component in Objects[i].Components)
                foreach (var (member, value) in component.Values) member.Set(made.Components[component.Index], value.For(made));
        }
        world.Building = wasBuilding;
        var root = made.Objects[0];
        root.Refresh();
        root.Rect?.Touch();
        world.Bring(made.Components);
        return root;
    }
}
