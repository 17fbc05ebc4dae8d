namespace Game;

/// <summary>A job that waits in the session's queue: true lets the next one run, false ends the run.</summary>
public delegate bool BoolCallFunc();
