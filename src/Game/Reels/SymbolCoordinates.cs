namespace Brightwin;

/// <summary>One cell of the board.</summary>
public record SymbolCoordinates(int column, int row);
