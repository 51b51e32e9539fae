using System.Reflection;

namespace Brinewake.Engine.Templating;

/// <summary>A method named in a template. It runs on the nearest component, at or above the caller, that has it.</summary>
public sealed class Call(MethodInfo method, object? given)
{
    readonly MethodInvoker invoker = MethodInvoker.Create(method);
    readonly Type owner = method.ReflectedType!;
    readonly int parameters = method.GetParameters().Length;
    public string Method => method.Name;

    public void Run(Component from, object? value = null)
    {
        for (var at = from.Object; at != null; at = at.Parent)
            if (at.Get(owner) is { } target)
            {
                if (parameters == 0) invoker.Invoke(target);
                else invoker.Invoke(target, given ?? Convert.ChangeType(value, method.GetParameters()[0].ParameterType));
                return;
            }
    }
}
