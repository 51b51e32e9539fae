/*
 * Decodes the IL of methods and follows the evaluation stack backwards from a use to the strings
 * that reach it. HandedTo makes one instance for each method with a body, and the constructor
 * turns its bytes into steps. Find then looks for field stores, calls and getters with a wanted
 * name, and Back walks from there over the steps that made the value. Back and BackOverTaken call
 * each other and rely on Gives and Takes for the number of values that a step pushes and pops.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Brinewake.Program.Checks;

/// <summary>
/// Finds, in the compiled game, the string constants passed to parameters, fields and properties with certain names. Strings built at runtime are not
/// found.
/// </summary>
sealed class CodeTexts
{
    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields(BindingFlags.Static | BindingFlags.Public)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    readonly List<(OpCode Code, object? Operand)> steps = [];
    readonly MethodBase method;

    CodeTexts(MethodBase method)
    {
        this.method = method;
        var bytes = method.GetMethodBody()!.GetILAsByteArray()!;
        for (var at = 0; at < bytes.Length;)
        {
            // Opcodes of two bytes begin with 0xFE. Both bytes are joined to match OpCode.Value,
            // so FE 01 is looked up as 0xFE01.
            var code = codes[bytes[at] == 0xFE ? (short)(0xFE00 | bytes[++at]) : bytes[at]];
            at++;
            steps.Add((code, Operand(code, bytes, at)));
            // The operand's size must be exact, or the next bytes would be read as the wrong
            // instruction. A switch holds a count and then four bytes for each target, so three
            // targets take 4 + 4 * 3 = 16 bytes.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
                _ => 4,
            };
        }
    }

    /// <summary>
    /// Tokens in generic code can only be resolved with the type arguments of the type and the
    /// method around them. Operands other than strings, methods and fields stay null, as Find and
    /// Back need no others.
    /// </summary>
    object? Operand(OpCode code, byte[] bytes, int at)
    {
        Type[] OfType() => method.DeclaringType!.GetGenericArguments();
        // A constructor throws when asked for generic arguments, so IsGenericMethod is tested
        // first.
        Type[] OfMethod() => method.IsGenericMethod ? method.GetGenericArguments() : [];
        return code.OperandType switch
        {
            OperandType.InlineString => method.Module.ResolveString(BitConverter.ToInt32(bytes, at)),
            OperandType.InlineMethod => method.Module.ResolveMethod(BitConverter.ToInt32(bytes, at), OfType(), OfMethod()),
            OperandType.InlineField => method.Module.ResolveField(BitConverter.ToInt32(bytes, at), OfType(), OfMethod()),
            _ => null,
        };
    }

    /// <summary>
    /// DeclaredOnly keeps an inherited method from being read again for each subclass. A nested
    /// type is reported under the name of the type around it.
    /// </summary>
    public static IEnumerable<(string Place, string Text)> HandedTo(IEnumerable<Type> types, Func<string, bool> isMeant) =>
        from type in types
        from method in type.GetMembers(BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
            | BindingFlags.DeclaredOnly).OfType<MethodBase>()
        where method.GetMethodBody() != null
        from text in new CodeTexts(method).Find(isMeant)
        select ($"{type.DeclaringType?.Name ?? type.Name}.{method.Name}", text);

    List<string> Find(Func<string, bool> isMeant)
    {
        var found = new List<string>();
        for (var i = 0; i < steps.Count; i++)
            switch (steps[i].Operand)
            {
                // The stored value is on top of the stack, so the steps that made it end right
                // before the store.
                case FieldInfo field when steps[i].Code == OpCodes.Stfld && isMeant(field.Name):
                    Back(i - 1, found);
                    break;
                case MethodBase called when called.GetParameters() is { Length: > 0 } parameters
                    && parameters.Any(parameter => isMeant(NameOf(called, parameter))):
                    var at = i - 1;
                    // The last argument is on top of the stack, so the parameters are walked in
                    // reverse. For a call with (a, b), Back passes b and returns the index where a
                    // ends. Unwanted arguments are walked too, with no list, because the next one
                    // can only be found behind them.
                    foreach (var parameter in parameters.Reverse()) at = Back(at, isMeant(NameOf(called, parameter)) ? found : null);
                    break;
                // The name keeps its "get_" here, so a test for the end of a name can match a
                // getter, while a comparison with a whole name does not.
                case null when steps[i].Code == OpCodes.Ret && i > 0 && method.Name.StartsWith("get_") && isMeant(method.Name):
                    Back(i - 1, found);
                    break;
            }
        return found;
    }

    /// <summary>A property's setter calls its parameter "value".</summary>
    static string NameOf(MethodBase called, ParameterInfo parameter) =>
        called.Name.StartsWith("set_", StringComparison.Ordinal) ? called.Name[4..] : parameter.Name ?? "";

    /// <summary>
    /// Walks backwards over the instructions that produce one value, and collects the strings that it can be. Returns the index before them.
    /// </summary>
    int Back(int at, List<string>? found)
    {
        while (at >= 0 && Gives(steps[at]) == 0) at = BackOverTaken(at);
        // Steps that push nothing, such as a call to a void method, have been passed by now. A
        // negative index means that the instructions ran out, and it is handed back through the
        // callers.
        if (at < 0) return at;
        if (steps[at].Operand is string text) found?.Add(text);
        at = BackOverTaken(at);
        // For a conditional expression the other value precedes the jump over this one.
        return at > 0 && (steps[at].Code == OpCodes.Br_S || steps[at].Code == OpCodes.Br) ? Back(at - 1, found) : at;
    }

    int BackOverTaken(int at)
    {
        // The step itself is passed first, then one value for each that it pops.
        var taken = Takes(steps[at--]);
        while (taken-- > 0) at = Back(at, null);
        return at;
    }

    /// <summary>
    /// The opcode of a call doesn't tell whether a value is returned, so the method's return type
    /// decides. A constructor is no MethodInfo, so newobj is counted by its opcode and gives one
    /// value.
    /// </summary>
    static int Gives((OpCode Code, object? Operand) step) => step.Operand switch
    {
        MethodInfo { ReturnType: var type } when step.Code.FlowControl == FlowControl.Call => type == typeof(void) ? 0 : 1,
        _ => Count(step.Code.StackBehaviourPush.ToString(), "push"),
    };

    /// <summary>
    /// An instance method with two parameters takes three values, as the object is one of them.
    /// With newobj the object doesn't exist yet, so only the parameters count.
    /// </summary>
    static int Takes((OpCode Code, object? Operand) step) => step switch
    {
        ({ FlowControl: FlowControl.Call } code, MethodBase called) =>
            called.GetParameters().Length + (called.IsStatic || code == OpCodes.Newobj ? 0 : 1),
        _ => Count(step.Code.StackBehaviourPop.ToString(), "pop"),
    };

    /// <summary>For example "Popref_popi" takes two values and "Pop0" none.</summary>
    static int Count(string behaviour, string word) =>
        behaviour.EndsWith('0') ? 0 : behaviour.Split('_').Count(part => part.StartsWith(word, StringComparison.OrdinalIgnoreCase));
}
