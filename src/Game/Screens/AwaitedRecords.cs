// The members of answers by which the ways between screens decide. Whoever writes a record in a file of its own deletes it here.
namespace Game;

public sealed class TotalrankMainInfo(JsonNode? data)
{
    public readonly List<JsonNode?> teams = JsonUtils.GetList(data, "teams", t => t);
}
