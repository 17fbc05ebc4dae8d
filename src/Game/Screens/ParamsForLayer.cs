namespace Game;

/// <summary>Named values that a screen leaves for its next visit.</summary>
public sealed class ParamsForLayer
{
    /// <summary>The class of the screen that left them.</summary>
    public Type? Screen;
    public Dictionary<string, Vector3> DicVector3 = [];
    public Dictionary<string, int> DicInt = [];
    public Dictionary<string, string> DicString = [];
    public Dictionary<string, JsonNode> DicJsonData = [];
    public Dictionary<string, object?> DicObj = [];
    public Dictionary<string, bool> DicBool = [];

    public bool HasVector3Value(string key) => DicVector3.ContainsKey(key);
    public bool HasIntValue(string key) => DicInt.ContainsKey(key);
    public bool HasStringValue(string key) => DicString.ContainsKey(key);
    public bool HasBoolValue(string key) => DicBool.ContainsKey(key);

    public Vector3 GetVector3Value(string key) => DicVector3.GetValueOrDefault(key);
    public int GetIntValue(string key) => DicInt.GetValueOrDefault(key);
    public string? GetStringValue(string key) => DicString.GetValueOrDefault(key);
    public JsonNode? GetJsonDataValue(string key) => DicJsonData.GetValueOrDefault(key);
    public object? GetObjValue(string key) => DicObj.GetValueOrDefault(key);
    public bool GetBoolValue(string key) => DicBool.GetValueOrDefault(key);
}
