namespace Game;

/// <summary>A classic player up close, with the season that made him one.</summary>
public sealed class ClassicPlayerCareerPopup : UIPopup
{
    const string ClassicCareerNameID = "ClassicPlayer_Career_Name_", ClassicCareerYearID = "ClassicPlayer_Career_Year_", ClassicCareerInfoID = "ClassicPlayer_Career_Info_";

    [Node("KivRefPrefab_bigPlayerCard")] KivRefPrefab _refPrefaPlayer = null!;
    [Node] KivLogoChanger m_logo = null!;
    [Node] Label _playerName = null!, _playerYear = null!;
    [Node] KivLabelChangerParser _playerInfo = null!;
    PlayerCardBig m_playerCard = null!;

    public static void create(Player player, PlayerRealRecord? record, bool isAccumulate, string mode = CardMode.All) =>
        Open<ClassicPlayerCareerPopup>("ClassicPlayerCareerPopup", isAccumulate).SetInfo(player, record, mode);

    protected override void OnCreate()
    {
        base.OnCreate();
        _refPrefaPlayer.OnCreate += card => m_playerCard = card.Get<PlayerCardBig>()!;
    }

    public void ShowSample(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "player")), new(JsonUtils.GetNode(data, "record")), CardMode.All);

    void SetInfo(Player player, PlayerRealRecord? record, string mode)
    {
        m_playerCard.SetInfo(new(player, mode, 0, true, true));
        m_logo.SetInfo(player.teamCode);
        (_playerName.Text, _playerYear.Text) = (player.name, $"{player.year}");
        _playerInfo.Node.Active = record is not null;
        if (record is not null) ShowSeason(record, player.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER);
        // Some have a story of their own.
        Tell(ClassicCareerNameID, _playerName);
        Tell(ClassicCareerYearID, _playerYear);
        Tell(ClassicCareerInfoID, _playerInfo.Node.Get<Label>()!);

        void Tell(string id, Label label)
        {
            if (Texts.Find($"{id}{player.playerId}") is not { } text) return;
            (label.Node.Active, label.Text) = (true, text);
        }
    }

    void ShowSeason(PlayerRealRecord record, bool isFielder)
    {
        if (isFielder) _playerInfo.SetLabel(0, $"{record.batG}", $"{record.batHit}", $"{record.batHr}", $"{record.batRbi}", $"{record.batAvg:.000}");
        else _playerInfo.SetLabel(1, $"{record.pitG}", $"{record.pitW}", $"{record.pitL}", $"{record.pitS}", $"{record.pitK}", $"{record.pitEra:0.00}");
    }

    void OnClickOk() => onCloseClick();
}
