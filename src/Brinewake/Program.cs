using Brinewake.Desktop.Windowing;
using Brinewake.Program.Commands;

FatalMessage.JoinConsole();
var commands = typeof(ICommand).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(ICommand)))
    .Select(type => (ICommand)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name, StringComparer.Ordinal)
    .ToArray();

var name = args.Length > 0 && !args[0].StartsWith("--") ? args[0] : "play";
var rest = args.Length > 0 && args[0] == name ? args[1..] : args;
if (Array.Find(commands, command => command.Name == name) is { } chosen) return chosen.Run(rest);

Console.Error.WriteLine($"There is no command '{name}'. These are known:");
foreach (var command in commands) Console.Error.WriteLine($"  {command.Name,-14} {command.Help}");
return 1;
