namespace Server;

/// <summary>The names of the stadiums, and what the server writes into a clan's chat and to its members.</summary>
sealed class ClanTexts
{
    public Dictionary<string, LocalText> Texts = [];
    public LocalText[] Stadiums = [];
}
