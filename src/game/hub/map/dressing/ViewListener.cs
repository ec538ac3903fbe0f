using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>Shows something in some views of one place. Unless content names that place, it is the one that the object stands in.</summary>
public abstract class ViewListener : Component
{
    protected abstract MapPlace? Place { get; }

    /// <summary>The views of the planet and of its sectors are one stretch: nothing happens between them.</summary>
    protected virtual bool LastsUntilGalaxy => false;

    protected abstract bool ShowsIn(View view);

    protected abstract void Show(bool shown);

    protected sealed override void OnStart()
    {
        Show(false);
        if (Place is { } place)
        {
            place.OnStartViewCallback += OnStartView;
            place.OnEndViewCallback += OnEndView;

            // A planet that is unlocked or arrived at is built in the middle of a view.
            OnStartView(place.ShownView);
        }
    }

    private void OnStartView(View view)
    {
        if (ShowsIn(view) || (LastsUntilGalaxy && view == View.Galaxy))
        {
            Show(ShowsIn(view));
        }
    }

    private void OnEndView(View view)
    {
        if (ShowsIn(view) && !LastsUntilGalaxy)
        {
            Show(false);
        }
    }
}
