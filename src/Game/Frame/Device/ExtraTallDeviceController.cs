namespace Gridlume;

/// <summary>In a window that is taller than the canvas, the canvas matches its width, and room is left above and below.</summary>
public static class ExtraTallDeviceController
{
    /// <summary>That room at one end, in canvas units.</summary>
    public static float Overhang
    {
        get
        {
            var stage = Run.Current.Stage;
            return (stage.Window.Height / stage.Scale - Stage.Height) / 2;
        }
    }
}
