using System.Net;

namespace Game;

/// <summary>The one HTTP client of the process, so that requests and downloads share their connections. Each needs a time limit of its own.</summary>
public static class Web
{
    const int LargestAnswer = 64 << 20;                     // bytes; larger ones must be read as a stream

    public static readonly HttpClient Client = new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All, Proxy = new OuterProxy() })
    {
        MaxResponseContentBufferSize = LargestAnswer,
        Timeout = Timeout.InfiniteTimeSpan,
    };

    // The system's proxy can't reach a server on this machine.
    sealed class OuterProxy : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
