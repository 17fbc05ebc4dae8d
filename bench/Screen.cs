using Desktop;

namespace Bench;

/// <summary>
/// The window that a benchmark draws in: by the GPU, or in software where there is none. With GALLIUM_NOOP=true an emulated OpenGL takes
/// the calls and draws nothing, so that only the processor's share is measured. The log says which it was.
/// </summary>
static class Screen
{
    public static GameWindow Open(int width, int height)
    {
        bool drawsNothing = Environment.GetEnvironmentVariable("GALLIUM_NOOP") == "true";
        var window = new GameWindow("benchmark", width, height, emulated: drawsNothing);
        Console.WriteLine($"// drawn {(!window.IsAccelerated ? "in software" : drawsNothing ? "by nobody: an emulated OpenGL takes the calls" : "by the GPU")}");
        return window;
    }
}
