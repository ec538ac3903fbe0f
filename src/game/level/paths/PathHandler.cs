namespace Zimbler.Level;

/// <summary>Holds a path, and says which of its keyframe lists acts on which component.</summary>
public sealed class PathHandler : Component
{
    [Authored] private SceneObject? m_Enemy;
    [Authored] private SplinePath? _path;
    [Authored] private List<KeyframePair> _pairs = new(4);

    public SceneObject? Enemy => m_Enemy;

    /// <summary>Left out: the path on its own object. Another path does away with all pairs.</summary>
    public SplinePath? GetPath
    {
        get => _path;
        set
        {
            if (value != _path)
            {
                _path = value;
                _pairs.Clear();
            }
        }
    }

    public List<KeyframePair> GetPairs => _pairs;

    /// <summary>False when the list is another path's, is bound already or cannot act on such a target.</summary>
    public bool AddMovingObject(KeyframeList? list, Component? target)
    {
        if (_path == null || list == null || target == null || list.Path != _path || !list.CanActOn(target) || _pairs.Exists(pair => pair.List == list))
        {
            return false;
        }

        _pairs.Add(new KeyframePair { List = list, Target = target });
        return true;
    }

    public void RemoveMovingObject(KeyframeList list) => _pairs.RemoveAll(pair => pair.List == list);

    public void RemoveMovingObject(Component target) => _pairs.RemoveAll(pair => pair.Target == target);

    protected override void OnPrepare() => _path ??= GetComponent<SplinePath>();
}
