using System.Collections.ObjectModel;

namespace Script;

/// <summary>A club under one of its codes. Its decks count the cards of all of them.</summary>
public sealed record TeamInfo(string name, string mainTeamCode, ReadOnlyCollection<string> familyTeamCodes, Division division)
{
    public override string ToString() => $"TeamInfo :[{name}] mainTeamCode :{mainTeamCode} Fams : {string.Concat(familyTeamCodes.Select(c => c + " / "))} ] seasons : {mainTeamCode} /  ] short : {name}";
}
