using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Running;

// How fast the client is: dotnet run -c Release --project bench -- --filter "*Requests*"
BenchmarkSwitcher.FromAssembly(typeof(Bench.Requests).Assembly).Run(args, ManualConfig.Create(DefaultConfig.Instance).WithBuildTimeout(TimeSpan.FromMinutes(10)));    // it packs the content, too
