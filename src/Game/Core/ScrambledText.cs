using System.Numerics;
using System.Text;

namespace Game;

/// <summary>Downloaded texts may be scrambled, which keeps them from being read at a glance and is no protection. "!@" marks them.</summary>
public static class ScrambledText
{
    const byte Mask = 0x5A;
    const int Turn = 3;

    public static string Read(byte[] file) => file is [(byte)'!', (byte)'@', .. var rest]
        ? Encoding.UTF8.GetString([.. rest.Select(b => Rotate((byte)(b ^ Mask), 8 - Turn))])
        : Encoding.UTF8.GetString(file);

    public static byte[] Scramble(string text) => [(byte)'!', (byte)'@', .. Encoding.UTF8.GetBytes(text).Select(b => (byte)(Rotate(b, Turn) ^ Mask))];

    static byte Rotate(byte b, int bits) => (byte)(b << bits | b >> (8 - bits));
}
