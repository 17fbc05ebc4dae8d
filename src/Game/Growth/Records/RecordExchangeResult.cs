namespace Game;

/// <summary>What an exchange of records has brought.</summary>
public sealed class RecordExchangeResult(JsonNode? data)
{
    public readonly bool success = JsonUtils.GetBool(data, "success");
    public readonly List<OwnItem> resultItems = JsonUtils.GetList(data, "resultItems", i => new OwnItem(i));
}

public enum RecordExchangeType { none, combine, downGrade }
