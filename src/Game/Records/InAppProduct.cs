// Records that the session already names. Whoever writes one in a file of its own deletes it here.
#pragma warning disable CA1822
namespace Game
{
    public sealed class InAppProduct
    {
        public string productId = "", price = "";
    }
}
