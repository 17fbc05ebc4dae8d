using System.Security.Cryptography;

namespace Walks;

/// <summary>The shortest way to the main screen, past the title: a guest, whose club is founded the first time.</summary>
static class GuestEntry
{
    const string GuestUid = "guest_uid", Digits = "0123456789";
    const int UidLength = 16;

    public static async Task Enter(string teamCode = "BAL")
    {
        NexoManager.Instance.initNexo();
        var store = KivUserDefault.Instance;
        if (!store.HasKey(GuestUid)) store.SetStringForKey(GuestUid, RandomNumberGenerator.GetString(Digits, UidLength));
        var core = await Ask(answer => KivNetAPI.GetCorePlayers(null, teamCode, answer));
        int First(string kind) => JsonUtils.GetInt(JsonUtils.GetArray(core, kind)?[0], "playerId");
        GameContext.Instance.setAuthType(AuthType.AUTH_TYPE_GUEST);
        GameContext.Instance.setGuestUdid(store.GetStringForKey(GuestUid));
        NexoManager.Instance.setAuthInfo(await Ask(answer => KivNetAPI.RegisterTeam(null, GameContext.Instance.getAuthTypeStr(), store.GetStringForKey(GuestUid), "",
            teamCode, First("fielders"), First("pitchers"), "", answer)));          // who has a club already comes back to it
        GameContent.LoadScripts();
        await Stage.Current.LoadScene("LobbyScene");
        await UILobby.Instance.StartLobby();
    }

    static Task<JsonNode> Ask(Action<KivNetAPI.SuccessCallback> operation)
    {
        var answer = new TaskCompletionSource<JsonNode>();
        operation(answer.SetResult);
        return answer.Task;
    }
}
