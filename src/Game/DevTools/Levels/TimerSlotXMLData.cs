namespace Gridlume;

public enum ModesForTimerSlot { WithoutTimer, WithTimer, Casual }

/// <summary>
/// Lists of seconds that a tester tries in place of the tuned ones. In the file every field is an element of its own name, and
/// every entry of a list one of its class's name.
/// </summary>
public sealed class TimerSlotXMLData(List<TimerSlotDetails> timerSlotDetails) : IXmlRecord
{
    public readonly List<TimerSlotDetails> timerSlotDetails = timerSlotDetails;

    public TimerSlotXMLData() : this([]) { }

    public static string XmlRoot => nameof(TimerSlotXMLData);

    public void Exchange(XmlFields fields) => fields.Inside(nameof(timerSlotDetails), list => list.Elements(nameof(TimerSlotDetails), timerSlotDetails));

    /// <summary>They hold for as long as the game runs.</summary>
    public void UpdateSlotData()
    {
        foreach (var details in timerSlotDetails)
            foreach (var slot in details.Timer_Slot) Use(details.Mode, slot);
    }

    static void Use(ModesForTimerSlot? mode, TimerSlot slot)
    {
        var config = RemoteConfig.instance;
        switch (mode, slot.Id)
        {
            case (ModesForTimerSlot.WithTimer, 1): config.classic_withtimer_slot_1 = slot.timer; break;
            case (ModesForTimerSlot.WithTimer, 2): config.classic_withtimer_slot_2 = slot.timer; break;
            case (ModesForTimerSlot.WithTimer, 3): config.classic_withtimer_slot_3 = slot.timer; break;
            case (ModesForTimerSlot.WithoutTimer or ModesForTimerSlot.Casual, 1): config.ingamegift_timer_slot_1 = slot.timer; break;
            case (ModesForTimerSlot.WithoutTimer or ModesForTimerSlot.Casual, 2): config.ingamegift_timer_slot_2 = slot.timer; break;
            case (ModesForTimerSlot.WithoutTimer or ModesForTimerSlot.Casual, 3): config.ingamegift_timer_slot_3 = slot.timer; break;
            case (ModesForTimerSlot.WithoutTimer or ModesForTimerSlot.Casual, 4): config.ingamegift_timer_slot_4 = slot.timer; break;
        }
    }
}

public sealed class TimerSlotDetails(ModesForTimerSlot mode, List<TimerSlot> slots) : IXmlRecord
{
    public readonly List<TimerSlot> Timer_Slot = slots;

    string modeName = $"{mode}";

    public TimerSlotDetails() : this(default, []) { }

    /// <summary>None for a mode that has no timers.</summary>
    public ModesForTimerSlot? Mode => Enum.TryParse(modeName, out ModesForTimerSlot known) ? known : null;

    public void Exchange(XmlFields fields)
    {
        fields.Element(nameof(Mode), ref modeName);
        fields.Inside(nameof(Timer_Slot), list => list.Elements(nameof(TimerSlot), Timer_Slot));
    }
}

public sealed class TimerSlot : IXmlRecord
{
    public int Id;

    /// <summary>Seconds, separated by commas.</summary>
    public string timer = "";

    public void Exchange(XmlFields fields)
    {
        fields.Element(nameof(Id), ref Id);
        fields.Element(nameof(timer), ref timer);
    }
}
