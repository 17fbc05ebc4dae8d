using System.Text.Json;

namespace Game;

public static partial class KivNet
{
    const ulong LatestTime = 100_000_000_000_000;          // in the year 5138: dates after it have room to be counted on

    /// <summary>The envelope of every answer. Only an answer without the member has no data.</summary>
    public readonly record struct Response(JsonNode? data, JsonNode? errorParams, string resultCode, string resultMsg, long time)
    {
        /// <summary>The coupon service answers in its own way: a code, and all else around it.</summary>
        public static Response Read(string cmd, string text)
        {
            try
            {
                var answer = JsonNode.Parse(text) as JsonObject ?? throw new JsonException("no object");
                if (cmd == DeepLinkServerUrl) return new(null, answer, JsonUtils.GetString(answer, "code"), "", 0);
                bool hasData = answer.Remove("data", out var data);             // the data stands for itself, so that it can be put elsewhere
                _ = (data as JsonObject)?.Count;                                // objects are read when first asked: a member that comes twice is found now
                return new(hasData ? data ?? new JsonObject() : null, JsonUtils.GetNode(answer, "errorParams"),
                    JsonUtils.GetString(answer, "resultCode"), JsonUtils.GetString(answer, "resultMsg"), (long)Math.Min(JsonUtils.GetULong(answer, "time"), LatestTime));
            }
            catch (Exception e) when (e is JsonException or FormatException or ArgumentException)
            {
                throw new RequestFailedException(cmd, text is NoAnswer or "" ? "no answer" : $"the answer can't be read: {e.Message}");
            }
        }
    }
}
