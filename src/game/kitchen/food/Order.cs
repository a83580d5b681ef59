namespace Festoria;

/// <summary>What one guest asks for.</summary>
public sealed record Order(OrderItem[] orderItems);

/// <param name="foodID">Place in the restaurant's list of dishes.</param>
/// <param name="reciepeIndex">Place among the recipes of that dish.</param>
public sealed record OrderItem(int foodID, int reciepeIndex);
