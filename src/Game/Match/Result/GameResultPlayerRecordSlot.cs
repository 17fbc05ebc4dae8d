namespace Game;

/// <summary>A player's line in the box score.</summary>
public sealed class GameResultPlayerRecordSlot : Component
{
    [Node] Label m_lbNo = null!, m_lbName = null!;
    [Node] List<Label> m_lbRecords = [];

    public void SetInfo(string no, string name, PlayerGameRecord r, GameResultPlayerRecord.PLAYER_TYPE type)
    {
        (m_lbNo.Text, m_lbName.Text) = (no, name);
        if (type == GameResultPlayerRecord.PLAYER_TYPE.FIELDER) Fill(r.batAb, r.batR, r.batHit, r.batRbi, r.batBb, r.batSo, r.batE);
        else Fill(GameFinishMvp.InningsOf(r), r.pitHit, r.pitR, r.pitEr, r.pitBb, r.pitK, r.pitHr);
    }

    void Fill(params object[] values)
    {
        for (int i = 0; i < values.Length; i++) m_lbRecords[i].Text = $"{values[i]}";
    }
}
