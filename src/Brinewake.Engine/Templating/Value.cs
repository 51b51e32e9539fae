/*
 * Produces the contents of a template's fields for one copy at a time. For receives the copy being
 * made; Many and Record call it on the values they hold, so nested structures are built by
 * recursion, and the indexed kinds pick the counterpart from that copy's own lists. Same says that
 * the result does not depend on the copy, which lets Many keep its array.
 */
namespace Brinewake.Engine.Templating;

/// <summary>A field's value, either shared by all copies or created for each one.</summary>
abstract class Value
{
    public abstract object? For(Copying copy);
    public virtual bool Same => false;

    public sealed class Constant(object? value) : Value
    {
        public override object? For(Copying copy) => value;
        public override bool Same => true;
    }
    public sealed class TheObject(int index) : Value { public override object For(Copying copy) => copy.Objects[index]; }
    public sealed class TheRect(int index) : Value { public override object? For(Copying copy) => copy.Objects[index].Rect; }
    public sealed class TheComponent(int index) : Value { public override object For(Copying copy) => copy.Components[index]; }
    public sealed class TheTemplate(Type type, string key) : Value
    {
        /// <summary>
        /// The type needs a constructor that accepts the store and the key.
        /// </summary>
        public override object? For(Copying copy) => Activator.CreateInstance(type, copy.Store, key);
    }

    public sealed class Many(Type type) : Value
    {
        public readonly List<Value> Items = [];
        Array? same;
        /// <summary>
        /// An empty list counts as the same, since no item contradicts it.
        /// </summary>
        public override bool Same => Items.All(item => item.Same);
        public Type ItemType => type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        public override object For(Copying copy)
        {
            // Arrays of plain values are shared by all copies; a component that wants to change them declares a List.
            if (same != null) return type.IsArray ? same : Activator.CreateInstance(type, same)!;
            var array = Array.CreateInstance(ItemType, Items.Count);
            for (var i = 0; i < Items.Count; i++) array.SetValue(Items[i].For(copy), i);
            // Only the array is kept; a list type still gets a new list from it on each call.
            if (Items.All(item => item.Same)) same = array;
            return type.IsArray ? array : Activator.CreateInstance(type, array)!;
        }
    }

    public sealed class Record(Kind kind) : Value
    {
        public readonly List<(Member Member, Value Value)> Values = [];
        public override object For(Copying copy)
        {
            // New on each call, so Same stays false even with constant members, and arrays of
            // records are not shared.
            var made = kind.Create();
            foreach (var (member, value) in Values) member.Set(made, value.For(copy));
            return made;
        }
    }
}
