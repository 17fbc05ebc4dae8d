using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>Friends' invitations through the social network, for whoever carries it: the login or the friends' screen.</summary>
public sealed class FacebookManager : Component
{
    const string None = "null";

    public void setFacebookId(string text) => GameContext.Instance.FbUid = TextOf(JsonUtils.Parse(text), "fbid") is var id && id == None ? "" : id;

    public void requestUserProfile() => Ask("social/request_user_profile", "", nameof(processUserProfile));

    public void processUserProfile(string text)
    {
        if (TextOf(JsonUtils.Parse(text), "uid") is var uid && uid is "" or None)
        {
            EnterLobby();
            return;
        }
        GameContext.Instance.FbUid = uid;
        requestReceivedInvite();
    }

    public void requestReceivedInvite() => Ask(SocialRequestType.ReceivedInvite, "", nameof(processReceivedInvite));

    public void processReceivedInvite(string text) =>
        KivNetAPI.Watch(EnterLobby, () => KivNetAPI.RequestFacebookInviteLogin(this, GameContext.Instance.FbUid, getInviteFromFbUid(text), processFacebookInviteLogin));

    /// <summary>Who sent the first invitation.</summary>
    public string getInviteFromFbUid(string text) =>
        JsonUtils.GetArray(JsonUtils.Parse(text), "data")?.Select(i => JsonUtils.GetNode(i, "from")).FirstOrDefault(f => f is not null) is { } from ? TextOf(from, "id") : "";

    public void processFacebookInviteLogin(JsonNode data)
    {
        EnterLobby();
        if (Node.Name.Contains("FriendMainLayer")) requestInviteDialog();
    }

    // The login ends here. That something is missing is no reason to keep the player out.
    void EnterLobby()
    {
        if (Node.Name.Contains(nameof(NexoManager))) UILobby.Instance.StartLobby().Forget();
    }

    public void requestInviteDialog() => Ask(SocialRequestType.InviteDialog, """{"message":"Invite you"}""", nameof(processInviteDialog));

    public void processInviteDialog(string text)
    {
        if (getInvteReceiversIds(text) is { Length: > 0 } ids) KivNetAPI.RequestFacebookInviteLog(this, ids);
    }

    public string getInvteReceiversIds(string text) => string.Join(',', JsonUtils.GetArray(JsonUtils.Parse(text), "receivers")?.Select(r => r?.ToString()) ?? []);

    void Ask(string request, string param, string answer) => QmxNexo.plugin.SocialRequest(SocialService.Facebook, request, param, Node.Name, answer);

    static string TextOf(JsonNode? answer, string member) => JsonUtils.GetString(answer, member);
}
