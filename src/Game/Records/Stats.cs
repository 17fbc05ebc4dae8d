namespace Game;

/// <summary>Points for each of the ten ratings that can be added up, as equipment and records give them.</summary>
public sealed class Stats : Stat
{
    public Stats() { }

    public Stats(int contact, int power, int battingEye, int speed, int df, int movement, int control, int oslg, int mt, int stamina)
    {
        (this.contact, this.power, this.battingEye, this.speed, this.df) = (contact, power, battingEye, speed, df);
        (this.movement, this.control, this.oslg, this.mt, this.stamina) = (movement, control, oslg, mt, stamina);
    }

    public Stats(JsonNode? data) : base(data) { }

    public void set(JsonNode? data) => Read(data);

    /// <summary>The same points more for every rating.</summary>
    public void add(int stat)
    {
        contact += stat;
        power += stat;
        battingEye += stat;
        speed += stat;
        df += stat;
        movement += stat;
        control += stat;
        oslg += stat;
        mt += stat;
        stamina += stat;
    }

    public void reset() => Read(null);

    public static Stats operator +(Stats a, Stats b) => new(
        a.contact + b.contact, a.power + b.power, a.battingEye + b.battingEye, a.speed + b.speed, a.df + b.df,
        a.movement + b.movement, a.control + b.control, a.oslg + b.oslg, a.mt + b.mt, a.stamina + b.stamina);

    public override bool Equals(object? obj) => obj is Stats other && Named().SequenceEqual(other.Named());
    public override int GetHashCode() => HashCode.Combine(contact, power, battingEye, speed, df, movement, control, HashCode.Combine(oslg, mt, stamina));
    public override string ToString() => "[Stats] : " + string.Join(" / ", Named().Select(v => $"{v.Name} : {v.Value}"));
}
