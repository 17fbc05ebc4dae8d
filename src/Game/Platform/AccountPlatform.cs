using System.Security.Cryptography;
using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>
/// The account platform of this machine: one account and any number of guests, with one page. The account is made with the first
/// sign-in and stays the same after a sign-out. Its file is readable by its owner only.
/// </summary>
public sealed class AccountPlatform
{
    const string Did = "did", Uid = "uid", Key = "sessionkey", SignedIn = "signedIn", Inquiry = "inquiry", Digits = "0123456789";
    /// <summary>The error code when who the player is can't be saved: a login would be lost with the next start.</summary>
    public const int DiskFault = -1001;
    const int UidLength = 18, KeyLength = 32;

    readonly Settings store = Stage.Current.Device.SettingsOf("account");

    public int Initialize(string appId, string gameIndex, bool useTestServer) => ErrorCode.SUCCESS;
    public int InitializeEx(string appId, int serverState) => ErrorCode.SUCCESS;
    public int Uninitialize() => ErrorCode.SUCCESS;

    /// <summary>Whether somebody has signed in on this machine before.</summary>
    public static bool IsKnown => Stage.Current.Device.SettingsOf("account").Has(Key);

    public int Auth(string target, string method)
    {
        store.Set(SignedIn, 1);
        return Answer(target, method, Identity());
    }

    public int Logout(string target, string method)
    {
        store.Delete(SignedIn);
        return Answer(target, method, []);
    }

    public int GuestAcquireUid(string target, string method) => Answer(target, method, new() { ["uid"] = Kept(Uid, NewUid), ["did"] = Device });

    /// <summary>From now on the guest is the account.</summary>
    public int GuestBind(string guestUid, string candidateUid, string target, string method)
    {
        StorePurchases.Instance.Move(guestUid, Kept(Uid, NewUid));
        return Auth(target, method);
    }

    /// <summary>All pages of the platform are one here: it tells whose account this is. Nobody but the help can answer questions.</summary>
    public int ShowDialog(string path, string target, string method)
    {
        if (path == Inquiry)
        {
            HelpPopup.create("", true);
            return Fail(target, method, ErrorCode.DIALOG_CLOSE);
        }
        bool isGuest = !store.Has(SignedIn);
        AccountPopup.Create(isGuest ? PopupSetting.GuestId : Name, isGuest, () => Fail(target, method, ErrorCode.DIALOG_CLOSE));
        return ErrorCode.SUCCESS;
    }

    public int ShowDialogForChatbot(string param, string target, string method) => ShowDialog(Inquiry, target, method);

    public int AsyncRequest(string request, string param, string target, string method) => request switch
    {
        "device/registered" => Answer(target, method, new() { ["is_registered"] = store.Has(SignedIn) }),
        "user/me" => Answer(target, method, new() { ["id"] = Name, ["country"] = KivUtils.GetCountry(), ["name"] = "", ["email"] = "", ["fbid"] = "" }),
        "guest/create" => Answer(target, method, new() { ["guest_uid"] = NewUid(), ["did"] = Device }),
        "guest/auth" => EnterAsGuest(target, method),
        _ => Fail(target, method, ErrorCode.NOTSUP),
    };

    // The game server knows whose club it is. An account that was left without a club signs out.
    int EnterAsGuest(string target, string method)
    {
        store.Delete(SignedIn);
        return Answer(target, method, new() { ["is_auth"] = true, ["did"] = Device });
    }

    public int SocialRequest(string service, string request, string param, string target, string method) => Fail(target, method, ErrorCode.SOCIAL_NOTSUP);
    public int PgsLoginProc(string target, string method) => Fail(target, method, ErrorCode.NOTSUP);
    public int GetIsPGS() => ErrorCode.SOCIAL_PGS_FALSE;
    public int SetOption(string key, string value) => ErrorCode.SUCCESS;

    JsonObject Identity() => new() { ["uid"] = Kept(Uid, NewUid), ["did"] = Device, ["sessionkey"] = Kept(Key, NewKey), ["auth_by"] = "zund" };

    string Device => Kept(Did, NewKey);
    string Name => "player" + Kept(Uid, NewUid)[^4..];

    string Kept(string key, Func<string> make)
    {
        if (store.GetText(key) == "") store.Set(key, make());
        return store.GetText(key);
    }

    // Whoever knows a uid owns the club, so nobody may guess one. It travels as a number, so it can't begin with 0.
    static string NewUid() => RandomNumberGenerator.GetString(Digits.AsSpan(1), 1) + RandomNumberGenerator.GetString(Digits, UidLength - 1);
    static string NewKey() => RandomNumberGenerator.GetHexString(KeyLength, lowercase: true);

    int Fail(string target, string method, int code) => Answer(target, method, [], code);

    // What an answer tells is on disk before.
    int Answer(string target, string method, JsonObject members, int code = ErrorCode.SUCCESS)
    {
        try
        {
            store.Flush();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Stage.Log(e.Message);
            (members, code) = ([], DiskFault);
        }
        members["error_code"] = code;
        PlatformModules.Answer(target, method, members.ToJsonString());
        return ErrorCode.SUCCESS;
    }
}
