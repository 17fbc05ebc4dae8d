namespace Game;

/// <summary>Carries requests to a server. Tests and previews put one of their own in place of the client's.</summary>
public interface ITransport
{
    /// <summary>Brings the answer's text; without a form it is a GET. No answer is an HttpRequestException.</summary>
    Task<string> Send(string url, Form? form, string token);
}
