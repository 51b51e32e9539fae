namespace Brinewake.Engine.Running;

public sealed class Log
{
    public List<string> Errors { get; } = [];
    public Action<string>? Written { get; set; }
    public void Error(string text, Exception? fault = null)
    {
        Errors.Add(fault == null ? text : text + "\n" + fault.StackTrace);
        Written?.Invoke("error: " + text);
    }
    public void Info(string text) => Written?.Invoke(text);
}
