using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Brinewake.Desktop.Tests")]
