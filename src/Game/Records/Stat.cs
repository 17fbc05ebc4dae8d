namespace Game;

/// <summary>Points for each of the ten ratings, as a record trait gives them.</summary>
public class Stat
{
    public int contact, power, battingEye, speed, df, movement, control, oslg, mt, stamina;

    public Stat() { }

    public Stat(JsonNode? data) => Read(data);

    public override string ToString() => "[Stat]" + string.Join(" / ", Named().Select(v => $" {v.Name} : {v.Value}"));

    protected void Read(JsonNode? data)
    {
        int Number(string key) => JsonUtils.GetInt(data, key);
        (contact, power, battingEye, speed, df) = (Number("contact"), Number("power"), Number("battingEye"), Number("speed"), Number("df"));
        (movement, control, oslg, mt, stamina) = (Number("movement"), Number("control"), Number("oslg"), Number("mt"), Number("stamina"));
    }

    /// <summary>The ten in the order of the fields.</summary>
    protected (string Name, int Value)[] Named() =>
    [
        (nameof(contact), contact), (nameof(power), power), (nameof(battingEye), battingEye), (nameof(speed), speed), (nameof(df), df),
        (nameof(movement), movement), (nameof(control), control), (nameof(oslg), oslg), (nameof(mt), mt), (nameof(stamina), stamina)
    ];
}
