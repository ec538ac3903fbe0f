namespace Zimbler.DevTools;

/// <summary>One line with the figures of the sampler on its object, renewed slowly enough to be read.</summary>
public sealed class FramerateView : Component, IDebugView
{
    private const float UsualWidth = 1280f;

    [Authored] private FpsTextRender _fpsTextRender = new();
    [Authored] private ScaledRect _scaledRect = new();
    [Authored] private int _sampleSize = 20;
    [Authored] private int _sampleRate = 60;

    private IFramerate _framerate = null!;
    private int _frameCount;
    private int m_RefreshRate;
    private (string, Colour)[] m_Line = [];

    public bool IsShown => true;

    public void Draw(Gui gui)
    {
        // Not when it is enabled: that may be before the window knows its monitor.
        if (m_RefreshRate != GraphicsFacts.Current.RefreshRate)
        {
            Application.TargetFrameRate = m_RefreshRate = GraphicsFacts.Current.RefreshRate;
        }

        if (_frameCount > _sampleRate)
        {
            Capture(_framerate.Minimum, _framerate.Average, _framerate.Maximum);
            _frameCount -= _sampleRate;
        }

        _frameCount++;
        Vector2 top = new Vector2(_scaledRect._x + _scaledRect._width / 2f, _scaledRect._y + _scaledRect._height) * Screen.SafeArea.Size;
        gui.Caption(m_Line, (int)MathF.Round(_fpsTextRender._fontSize * Screen.SafeArea.Width / UsualWidth), top);
    }

    protected override void OnEnable()
    {
        _framerate = GetComponent<IFramerate>()!;
        (_framerate.SampleSize, _frameCount, m_RefreshRate) = (_sampleSize, 0, 0);
        Capture(0f, 0f, 0f);
        DebugGui.Add(this);
    }

    protected override void OnDisable() => DebugGui.Remove(this);

    private void Capture(float min, float average, float max) => m_Line =
        [($"Min: {min:F0}", _fpsTextRender._minColor), ($"Avg: {average:F0}", _fpsTextRender._avgColor), ($"Max: {max:F0}", _fpsTextRender._maxColor)];

    public sealed class FpsTextRender
    {
        public int _fontSize = 15;
        public Colour _minColor = GuiColours.Red;
        public Colour _avgColor = GuiColours.Yellow;
        public Colour _maxColor = new(0f, 0f, 1f);
    }

    /// <summary>In shares of the screen, from its top left. The line hangs below the middle of it.</summary>
    public sealed class ScaledRect
    {
        public float _x;
        public float _y;
        public float _width = 1f;
        public float _height = 1f;
    }
}
