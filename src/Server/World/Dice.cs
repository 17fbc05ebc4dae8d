namespace Server;

/// <summary>Chance that comes out the same on every machine.</summary>
public struct Dice(uint seed)
{
    uint state = seed * 0x9E3779B1u + 0x7F4A7C15u;

    /// <summary>A number that depends on nothing but these.</summary>
    public static uint Mix(uint a, uint b = 0)
    {
        uint x = a * 0x9E3779B1u + b * 0x85EBCA77u;
        x = (x ^ x >> 15) * 0x2C1B3C6Du;
        x = (x ^ x >> 12) * 0x297A2D39u;
        return x ^ x >> 15;
    }

    public uint Next() => Mix(state += 0x9E3779B9u);
    /// <summary>From 0 to one less than the count.</summary>
    public int Next(int count) => (int)((ulong)Next() * (uint)count >> 32);
    /// <summary>From 0 to just below 1.</summary>
    public double Part() => Next() / 4294967296.0;
    public bool Chance(double part) => Part() < part;
    /// <summary>Mostly near 0, two thirds within the spread.</summary>
    public double Around(double spread) => (Part() + Part() + Part() + Part() - 2) * 1.7320508 * spread;
}
