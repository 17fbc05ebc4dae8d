namespace Engine;

/// <summary>What the machine is made of, for who reads its log. Memory counts in megabytes; what isn't known is empty or 0.</summary>
public sealed record Hardware(string Gpu = "", string GpuType = "", int GpuMemory = 0, int MaxTextureSize = 0, string Processor = "", int Megahertz = 0, int Memory = 0);
