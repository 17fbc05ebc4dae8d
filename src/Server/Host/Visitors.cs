using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>
/// Who may ask: this machine's client, and no web page in the player's browser. Browsers say where a request comes from, and a
/// page whose name was turned to this machine still asks for its own name.
/// </summary>
static class Visitors
{
    const string KeyHeader = "clientKey";
    static readonly string[] ownNames = ["127.0.0.1", "localhost"], marksOfBrowsers = ["Origin", "Sec-Fetch-Site"];

    public static bool MayEnter(HttpRequest request, string key) =>
        ownNames.Contains(request.Host.Host) && !marksOfBrowsers.Any(request.Headers.ContainsKey)
        && (key == "" || CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(request.Headers[KeyHeader].ToString())));
}
