using Packing;

// Packer CONTENT OUTPUT: makes what clients download.
foreach (var fault in Packer.Pack(args[0], args[1])) Console.WriteLine($"content/{fault}");
