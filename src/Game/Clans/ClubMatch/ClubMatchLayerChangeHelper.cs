namespace Game;

/// <summary>Opens a club match; only its first round begins with a show.</summary>
public sealed class ClubMatchLayerChangeHelper : ClubMatchChangeHelper
{
    protected override string Screen(JsonNode? data) => JsonUtils.GetNode(data, "games") is JsonArray { Count: > 0 } ? "ClubMatchLayerNoAnimation" : "ClubMatchLayer";
}
