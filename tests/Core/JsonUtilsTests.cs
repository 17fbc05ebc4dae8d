/*
 * Pins down how JsonUtils reads members whose kind is not certain, such as a number that arrives
 * as a text. All tests read the one document in data, which has a member for each odd case. What
 * is absent and what is malformed are kept apart: for a number the first gives 0 and the second
 * throws.
 */
namespace Tests;

public class JsonUtilsTests
{
    static readonly JsonNode data = JsonNode.Parse("""
        { "text": "12", "number": 12, "none": null, "yes": true, "YES": "TRUE", "half": 0.5, "big": 18446744073709551615, "word": "null", "object": {}, "empty": [], "list": [1] }
        """)!;

    [Theory]
    [InlineData("text", 12)]
    [InlineData("number", 12)]
    [InlineData("none", 0)]
    [InlineData("missing", 0)]
    [InlineData("half", null)]
    [InlineData("word", null)]
    [InlineData("yes", null)]
    [InlineData("big", null)]
    public void A_number_may_be_a_text_and_what_is_none_is_an_error(string key, int? expected)
    {
        // The text "null", a fraction, a truth value and a number beyond the range of int all
        // throw, and the message has to name the key.
        if (expected is { } n) Assert.Equal(n, JsonUtils.GetInt(data, key));
        else Assert.Contains(key, Assert.Throws<FormatException>(() => JsonUtils.GetInt(data, key)).Message);
    }

    [Fact]
    public void Each_kind_is_read_from_its_text()
    {
        Assert.Equal((ulong.MaxValue, .5f, 12u), (JsonUtils.GetULong(data, "big"), JsonUtils.GetFloat(data, "half"), JsonUtils.GetUInt(data, "text")));
        Assert.Equal((true, true, false), (JsonUtils.GetBool(data, "yes"), JsonUtils.GetBool(data, "YES"), JsonUtils.GetBool(data, "none")));
        // A null turns into the text "null" unless the last argument is false, and then into an
        // empty text.
        Assert.Equal(("True", "0.5", "null", ""), (JsonUtils.GetString(data, "yes"), JsonUtils.GetString(data, "half"), JsonUtils.GetString(data, "none"), JsonUtils.GetString(data, "none", false)));
        Assert.Equal("null", JsonUtils.GetString(null, "text"));
    }

    [Fact]
    public void An_empty_array_counts_as_a_member_but_not_as_a_list_to_walk()
    {
        var empty = JsonUtils.GetNode(data, "empty");
        // Asked for by its key, the empty array is an array; passed in itself it is not, and
        // GetArray then gives null.
        Assert.Equal((true, false, true, false), (JsonUtils.IsArray(data, "empty"), JsonUtils.IsArray(empty), JsonUtils.IsArray(data, "list"), JsonUtils.IsArray(data, "object")));
        Assert.Null(JsonUtils.GetArray(empty));
        Assert.Empty(JsonUtils.GetList(data, "object", n => n));
        Assert.Equal((true, true, false), (JsonUtils.IsEmpty(null, "text"), JsonUtils.IsEmpty(data, "none"), JsonUtils.IsEmpty(data, "empty")));
    }
}
