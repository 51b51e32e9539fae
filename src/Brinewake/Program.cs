/*
 * Runs the command named by the first argument, or "play" if there is none, and returns its exit
 * code. Before a command runs, its arguments are checked against its usage and the content folder
 * must exist. Expected faults end in a message and code 1, while other exceptions pass through.
 */
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Commands;
using Brinewake.Program.Hosting;

FatalMessage.JoinConsole();
// A new command needs no registration, but a class without a public parameterless constructor
// would stop every start here.
var commands = typeof(ICommand).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(ICommand)))
    .Select(type => (ICommand)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name, StringComparer.Ordinal)
    .ToArray();

var name = args.Length > 0 && !args[0].StartsWith('-') ? args[0] : "play";
// With "--live" alone the name is "play" and nothing is cut off; with "play --live" the first word
// is.
var rest = args.Length > 0 && args[0] == name ? args[1..] : args;
var isHelpWanted = args.Any(word => word is "--help" or "-h") || name == "help";
// A bare "--help" also yields the name "play", but args[0] differs from it, so all commands are
// listed instead of one.
if (Array.Find(commands, command => command.Name == name) is { } chosen && (!isHelpWanted || args[0] == name))
{
    if (isHelpWanted) return List([chosen], Console.Out, 0);
    try
    {
        Usage.Check(chosen.Name, chosen.Usage, rest);
        if (!Directory.Exists(Folders.Content)) throw new ContentException([$"The game's files are missing. They belong in {Folders.Content}."]);
        return chosen.Run(rest);
    }
    catch (Exception fault) when (fault is BadOptionException or BadDataException or ContentException or TimeoutException)
    {
        // Only players may have no console. A message box would hold up a build that writes data.
        if (chosen is PlayCommand) FatalMessage.Show(fault.Message);
        else Console.Error.WriteLine(fault.Message);
        return 1;
    }
}
if (isHelpWanted) return List(commands, Console.Out, 0);
Console.Error.WriteLine($"There is no command '{name}'.{Nearest.Hint(name, commands.Select(command => command.Name))} These are known:");
return List(commands, Console.Error, 1);

static int List(ICommand[] commands, TextWriter to, int result)
{
    foreach (var command in commands)
        to.WriteLine($"  {command.Name,-14} {command.Usage}{(command.Usage.Length > 0 ? ": " : "")}{command.Help}");
    return result;
}
