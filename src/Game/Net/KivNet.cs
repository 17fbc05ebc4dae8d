using System.Security.Cryptography;

namespace Game;

/// <summary>The one road to the game server: sends a request and brings back the answer's text.</summary>
public static partial class KivNet
{
    public enum HttpMethod { HttpMethodPost, HttpMethodGet }

    sealed class Connection
    {
        public string? Server, CouponServer, SessionToken;
        public string DeveloperKey = "";
        public ITransport Transport = new HttpTransport(TimeSpan.FromSeconds(TimeOut));
        public bool IsRequesting, UseBackGround;
    }

    /// <summary>In seconds, for the whole exchange.</summary>
    public const int TimeOut = 10;
    /// <summary>Stands for the answer when there is none.</summary>
    public const string NoAnswer = "TIMEOUT";
    public const string sessionTokenKey = "neokazToken";
    const string ServerSetting = "apiServer", CouponSetting = "couponServer", TokenSetting = "clientToken";
    const string LocalServer = "http://127.0.0.1:8080/neokaz/api", CouponPath = "/coupon/submit";
    const string TokenLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    const int TokenLength = 148;

    static Connection Now => Stage.Current.One<Connection>();
    static Settings Settings => Stage.Current.Device.Settings;

    /// <summary>Stands before every command. The settings name it, unless the start does.</summary>
    public static string API_SERVER
    {
        get => Now.Server ??= Checked(Settings.GetText(ServerSetting, LocalServer));
        set => (Now.Server, Now.CouponServer) = (Checked(value), null);
    }

    /// <summary>The coupon service: the one command that is an address of its own.</summary>
    public static string DeepLinkServerUrl =>
        Now.CouponServer ??= Checked(Settings.GetText(CouponSetting, new Uri(new Uri(API_SERVER), CouponPath).ToString()));

    /// <summary>What carries the requests.</summary>
    public static ITransport Transport
    {
        get => Now.Transport;
        set => Now.Transport = value;
    }

    /// <summary>With it the server lets developers in as any club. Only a debug start has one, and it is never kept.</summary>
    public static string DeveloperKey
    {
        get => Now.DeveloperKey;
        set => Now.DeveloperKey = value;
    }

    /// <summary>Nothing in the game sets or asks it.</summary>
    public static bool IsRequesting
    {
        get => Now.IsRequesting;
        set => Now.IsRequesting = value;
    }

    /// <summary>Nothing in the game sets or asks it; every request works alike.</summary>
    public static bool UseBackGround
    {
        get => Now.UseBackGround;
        set => Now.UseBackGround = value;
    }

    /// <summary>Every later request carries it. An answer without one leaves the token as it was.</summary>
    public static void SetSessionToken(string? mpbToken)
    {
        if (!PrimitiveUtils.IsNullOrEmpty(mpbToken)) Now.SessionToken = mpbToken;
    }

    internal static Form NoFields => new() { { "empty", "0" } };

    /// <summary>Brings the text of the answer from its first brace on, or NoAnswer.</summary>
    public static async Task<string> Query(string cmd, Form? form, HttpMethod httpMethod)
    {
        var url = cmd == DeepLinkServerUrl ? cmd : API_SERVER + cmd;
        form = httpMethod != HttpMethod.HttpMethodGet ? form ?? NoFields : form is { IsQuery: true } ? form : null;
        Indicator.Instance.show();
        try
        {
            var text = await Transport.Send(url, form, Now.SessionToken ??= DefaultToken());
            return text.IndexOf('{') is > 0 and var start ? text[start..] : text;
        }
        catch (HttpRequestException e)
        {
            Stage.Log($"{url}: {e.Message}");
            return NoAnswer;
        }
        finally
        {
            Indicator.Instance.hide();
        }
    }

    // What the server sees before the first login. It opens nothing, so each installation makes its own.
    static string DefaultToken()
    {
        var token = Settings.GetText(TokenSetting);
        if (token == "") Settings.Set(TokenSetting, token = RandomNumberGenerator.GetString(TokenLetters, TokenLength));
        return token;
    }

    // The session token travels with every request: in the clear only within this machine.
    static string Checked(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri is { Scheme: "http", IsLoopback: true })
            ? address.TrimEnd('/') : throw new ArgumentException($"\"{address}\" is no https address");
}
