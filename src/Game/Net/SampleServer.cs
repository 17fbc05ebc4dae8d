namespace Game;

/// <summary>Stands in for the server in previews: hands out the gifts and rewards of the sample data. Other requests stay without an answer.</summary>
public sealed class SampleServer : ITransport
{
    const int MostRewards = 3;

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
        var rewards = taken.Select(e => new NEOKAZ.Reward(e!["reward"])).ToList();
        var items = rewards.SelectMany(r => r.rewardItems.Zip(r.content.Split('\n'))).Take(MostRewards).ToList();
        return ("SUCCESS", new JsonObject
        {
            [kind] = list.DeepClone(),
            ["reward"] = new JsonObject
            {
                ["ap"] = rewards.Sum(r => r.ap), ["cash"] = rewards.Sum(r => r.cash), ["content"] = string.Join('\n', items.Select(i => i.Second)),
                ["rewardItems"] = new JsonArray([.. items.Select(i => new JsonObject { ["itemAttrCode"] = i.First.itemAttrCode, ["imgPath"] = i.First.imgPath })])
            }
        });
    }
}
