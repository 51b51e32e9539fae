using System.Reflection;

namespace Brinewake.Core.Server;

/// <summary>Writes one log line per operation: what was asked and what was granted, which also answers why a player got no chest.</summary>
static class OperationReport
{
    const int Longest = 200;

    public static string Of(AbstractRequest request, BaseResponse response)
    {
        var granted = response.NoErrors ? Values(response, typeof(BaseResponse)) : response.error;
        return $"{Asked(request)} -> ({granted})";
    }

    static string Asked(AbstractRequest request) => $"{request.id}({Values(request, typeof(AbstractRequest))})";

    /// <summary>An unknown id usually shows up as a null reference.</summary>
    public static string WhyFailed(AbstractRequest request, Exception fault) =>
        fault is NullReferenceException ? "Something is named that does not exist: " + Asked(request) : fault.Message;

    /// <summary>Numbers, texts and rewards. Leaves out player records, which are too long, and fields common to all operations.</summary>
    static string Values(object of, Type common) => string.Join(", ",
        from field in of.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        where field.DeclaringType != common
        let text = Text(field.GetValue(of))
        where text != ""
        select $"{field.Name} {text}");

    static string Text(object? value) => value switch
    {
        string text => text.Length > Longest ? text[..Longest] + "…" : text,
        ServerReward or ICollection<ServerAditionalReward> => ServerDataConverter.Serialize(value),
        ValueType => $"{value}",
        _ => "",
    };
}
