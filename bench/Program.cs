using BenchmarkDotNet.Running;

// How fast the client is: dotnet run -c Release --project bench -- --filter "*Requests*"
BenchmarkSwitcher.FromAssembly(typeof(Bench.Requests).Assembly).Run(args);
