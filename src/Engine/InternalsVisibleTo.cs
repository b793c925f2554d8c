using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Brightwin.Engine.Tests")]
[assembly: InternalsVisibleTo("Brightwin.Game.Tests")]
