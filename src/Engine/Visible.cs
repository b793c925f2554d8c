using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Brightwin.Engine.Tests")]
