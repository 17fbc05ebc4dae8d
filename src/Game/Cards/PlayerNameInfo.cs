namespace Game;

/// <summary>A player's year and name, in the style of his card's kind.</summary>
public sealed class PlayerNameInfo : Component
{
    public const string CASE_NAME_DEFAULT = "DEFAULT";

    [Node] KivSwitch _switchPlayerName = null!;
    [Node(Optional = true)] List<Label> _listLabelYear = [];
    [Node(Optional = true)] List<Label> _listLabelName = [], _listLabelFirstName = [], _listLabelLastName = [];
    [Node(Optional = true)] KivSpriteChanger? _spriteChangerLive;

    public void SetInfo(Player player, PLAYER_NAME_TYPE playerNameType)
    {
        SetSwitch(player);
        SetYear(player);
        SetName(player, playerNameType);
    }

    public void SetSwitch(Player player)
    {
        var kind = player.playerType.ToString();
        _switchPlayerName.SetCase(_switchPlayerName.GetObjectByCase(kind) != null ? kind : CASE_NAME_DEFAULT);
    }

    public void SetYear(Player player)
    {
        var year = PlayerUtils.GetYear(player, false);
        foreach (var label in _listLabelYear) label.Text = year;
    }

    public void SetName(Player player, PLAYER_NAME_TYPE playerNameType)
    {
        var name = GetPlayerNameByPlayerNameType(player, playerNameType);
        foreach (var label in _listLabelName) label.Text = name;
        // where the two have lines of their own
        var last = PlayerUtils.getLastName(name);
        foreach (var label in _listLabelFirstName) label.Text = name[..^last.Length].Trim(' ', '・', '·');
        foreach (var label in _listLabelLastName) label.Text = last;
    }

    public static string GetPlayerNameByPlayerNameType(Player player, PLAYER_NAME_TYPE playerNameType) => playerNameType switch
    {
        PLAYER_NAME_TYPE.FULL => PlayerUtils.GetName(player, -1),
        PLAYER_NAME_TYPE.LAST => PlayerUtils.getLastName(player.name),
        _ => "",
    };
}
