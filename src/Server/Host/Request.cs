using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>One request, with the club whose session it belongs to.</summary>
public sealed class Request
{
    readonly HttpRequest http;
    readonly IFormCollection? form;
    string[] names = [];
    Club? club;

    internal Request(GameServer server, HttpRequest http, string path, IFormCollection? form) => (Server, this.http, Path, this.form) = (server, http, path, form);

    public GameServer Server { get; }
    public string Method => http.Method;
    public string Path { get; }
    public long Now => Server.Clock.Now;
    /// <summary>Asked for with the request, or else that of the login.</summary>
    public string Language => LocalText.Known(Text("language") ?? club?.Profile.Language);
    public Club Club => club ?? throw new Refusal("INVALID_SESSION");
    internal string Token => http.Headers["neokazToken"].ToString();
    internal List<string> Arguments { get; } = [];

    /// <summary>A value of the path, the form or the query, in this order.</summary>
    public string? Text(string name)
    {
        int place = Array.IndexOf(names, name);
        if (place >= 0) return Arguments[place];
        if (form is not null && form.TryGetValue(name, out var field)) return field.ToString();
        return http.Query.TryGetValue(name, out var value) ? value.ToString() : null;
    }

    internal void Begin(Operation operation)
    {
        names = operation.Names;
        if (!operation.Open) club = Server.Clubs.Find("token", ClubStore.Hash(Token)) ?? throw new Refusal("INVALID_SESSION");
        Server.Clubs.Language = Language;
        if (club is not null) Passing.Run(club);
        Server.Feature = operation.Feature;
    }
}
