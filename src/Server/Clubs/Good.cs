namespace Server;

/// <summary>A number of something with a code: "AP", "CASH", "ENERGY", "TICKET", "CP", "MILEAGE", or any code of the items table.</summary>
public readonly record struct Good(string Code, int Count = 1)
{
    public const string Ap = "AP", Cash = "CASH", Energy = "ENERGY", Ticket = "TICKET", ClanPoint = "CP", Mileage = "MILEAGE";
}
