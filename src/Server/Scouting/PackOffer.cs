namespace Server;

/// <summary>One way to buy a pack. Without a price it is free when its token says so.</summary>
sealed record PackOffer(int Id, string Code, PackTable.PackRow Row, int Count, Good? Price);
