namespace Gridlume.Online;

public enum Op
{
    /// <summary>The own row with this key, or no row.</summary>
    Read,

    /// <summary>Replaces a row. Putting a slot row is joining that tournament, and answers with the row.</summary>
    Put,

    /// <summary>Changes the given values, and makes the row if there is none. A slot row is never made, and is answered with.</summary>
    Set,

    /// <summary>Adds the given numbers to those of the row.</summary>
    Add,

    /// <summary>All rows of the own slot in the tournament that the key names.</summary>
    Board,

    Delete,

    /// <summary>All rows of one of the operator's tables.</summary>
    Scan,

    /// <summary>The operator's file that the key names.</summary>
    Object,

    /// <summary>Nothing but the time, which every answer has.</summary>
    Time,
}
