using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>A planet, sector or level on the map. It hears every change of view and passes on those that concern it.</summary>
public abstract class MapPlace : Component
{
    private PlanetMenuController? m_Menu;

    public event Action<View>? OnStartViewCallback;

    public event Action<View>? OnEndViewCallback;

    /// <summary>The view whose start was passed on last, until its end is.</summary>
    public View ShownView { get; private set; }

    public abstract void OnStartView(View view, int planet, int sector);

    public virtual void OnEndView(View view, int planet, int sector)
    {
        ShownView = View.None;
        OnEndViewCallback?.Invoke(view);
    }

    /// <summary>The nearest places of a kind below a transform, in order. Works on templates too.</summary>
    protected static IEnumerable<T> Below<T>(Transform parent)
        where T : MapPlace =>
        parent.Children.ToArray().Where(child => child.SceneObject.ActiveSelf)
            .SelectMany(child => child.GetComponent<T>() is { Enabled: true } place ? [place] : Below<T>(child));

    protected void ValidateBelow<T>(ValidationResultBuilder result, string none, string nested)
        where T : MapPlace
    {
        T[] places = [.. Below<T>(Transform)];
        if (result.Valid && (places.Length == 0 || places.Any(place => Below<T>(place.Transform).Any())))
        {
            result.LogError(places.Length == 0 ? none : nested);
        }
    }

    protected void Listen(int planet, int sector)
    {
        m_Menu = PlanetMenuController.Instance;
        OnStartView(m_Menu.CurrentView, planet, sector);
        m_Menu.OnStartView += OnStartView;
        m_Menu.OnEndView += OnEndView;
    }

    protected void PassOnStart(View view)
    {
        ShownView = view;
        OnStartViewCallback?.Invoke(view);
    }

    protected void TakeClicks(bool takes) => GetComponent<SphereCollider>()?.Enabled = takes;

    protected override void OnDestroy()
    {
        if (m_Menu != null)
        {
            m_Menu.OnStartView -= OnStartView;
            m_Menu.OnEndView -= OnEndView;
        }
    }
}
