namespace Server;

/// <summary>An object beside the form in which it was saved last, so that only what has changed is written again.</summary>
sealed class Kept(object value, byte[]? saved)
{
    /// <summary>Since it was written last.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Whoever gets it may change it.</summary>
    public object Use()
    {
        IsUsed = true;
        return value;
    }

    /// <summary>What must be written now; none when nothing has changed since the last time.</summary>
    public byte[]? Changes()
    {
        if (!IsUsed) return null;
        IsUsed = false;
        var data = JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Json.Kept);
        if (saved is not null && data.AsSpan().SequenceEqual(saved)) return null;
        return saved = data;
    }
}
