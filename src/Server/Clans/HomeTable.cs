namespace Server;

/// <summary>The clans that are there from the beginning.</summary>
sealed class HomeTable
{
    public Home[] Clans = [];

    public sealed class Home
    {
        public LocalText Name, Greeting;
        /// <summary>How many of its attacks a member usually plays.</summary>
        public int Busy;
    }
}
