namespace Server;

/// <summary>What waits at a mark of mileage.</summary>
public sealed class MileageLevel
{
    public int Lv, Mileage;
    public Good[] Goods = [];
}
