using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Has the pictures' memory given back when they go. Left alone, the C library of most Linux systems keeps it for each thread that ever
/// drew one: a hundred megabytes after some minutes.
/// </summary>
static unsafe class NativeMemory
{
    const int MappedFrom = -3, MostArenas = -8;                // parameters of mallopt
    const int LeastMapped = 64 << 10, Arenas = 2;

    public static void Limit()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var address)) return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(MappedFrom, LeastMapped);
        set(MostArenas, Arenas);
    }
}
