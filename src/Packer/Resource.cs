namespace Packing;

/// <summary>A file that clients keep below their resource folder. The priority tells them its kind.</summary>
sealed record Resource(int Priority, Product Product)
{
    public const int Photos = 2, Pictures = 3, Script = 4, Other = 6;

    /// <summary>The folder from which it is served, so that no address ever brings two different files.</summary>
    public string Version => Product.Key[..8];
    public Product Served => Product with { Path = $"{Version}/{Product.Path}" };
}
