namespace Script;

/// <summary>A division, such as "NL_W".</summary>
public sealed record Division(string code, string name)
{
    public string GetLeaugeCode() => code.Split('_')[0];
}
