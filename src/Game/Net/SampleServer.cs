namespace Game;

/// <summary>Stands in for the server in previews: hands out the gifts and rewards of the sample data. Other requests stay without an answer.</summary>
public sealed class SampleServer : ITransport
{
    const int MostRewards = 5;

    JsonObject Box => field ??= JsonNode.Parse(Templates.Current.Sample("postBoxPopup")!)!.AsObject();

    public async Task<string> Send(string url, Form? form, string token)
    {
        await Task.Yield();                     // an answer never comes within the frame of its request
        var (code, answer) = url[KivNet.API_SERVER.Length..].Split('/') switch
        {
            [_, "mailBox"] => ("SUCCESS", Box.DeepClone()),
            [_, "mailBox", var id] => Receive("mails", "mailId", id, ""),
            [_, "gifts", var id] => Receive("gifts", "teamGiftId", id, form?.Find(f => f.Key == "option").Value ?? ""),
            _ => throw new ComponentEndedException(),
        };
        return new JsonObject { ["resultCode"] = code, [code == "SUCCESS" ? "data" : "errorParams"] = answer }.ToJsonString();
    }

    (string, JsonNode?) Receive(string kind, string idName, string id, string option)
    {
        var list = Box[kind]!.AsArray();
        var taken = list.Where(e => (id == "@all" || e![idName]!.ToString() == id) && e!["reward"] is not null && (kind == "gifts" || JsonUtils.GetBool(e, "new"))).ToList();
        if (taken.Count == 0) return (kind == "gifts" ? "ALREADY_RECV_GIFT" : "ALREADY_RECV_MAIL", null);
        if (taken is [{ } only] && only["optionType"] is { } type && option == "")
            return ("OPTION_REQUIRE", new JsonObject { ["optionType"] = type.ToString() });
        foreach (var entry in taken) if (kind == "gifts") list.Remove(entry); else entry!["new"] = false;
        var rewards = taken.GroupBy(e => (string)e!["reward"]!["type"]!).Take(MostRewards).Select(g => (JsonNode)new JsonObject
        {
            ["type"] = g.Key,
            ["count"] = g.Sum(e => JsonUtils.GetInt(e!["reward"], "count")).ToString("#,##0"),
            ["name"] = g.First()!["reward"]!["name"]!.ToString(),
        });
        return ("SUCCESS", new JsonObject { [kind] = list.DeepClone(), ["reward"] = new JsonObject { ["rewards"] = new JsonArray([.. rewards]) } });
    }
}
