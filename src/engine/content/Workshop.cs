using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Builds meshes and sounds on the other cores as soon as they are loaded, so that no frame has to when they first show.
/// A file is loaded with the first that names it, so this reaches all that a scene could ever make from its fields.
/// </summary>
public sealed class Workshop
{
    private readonly TaskFactory m_Bench = Hands(Math.Max(1, Environment.ProcessorCount - 1));

    private readonly ConcurrentQueue<Asset> m_Built = new();
    private readonly Queue<Action> m_LoadsAhead = new();
    private int m_Unfinished;

    public bool IsBusy => m_Unfinished > 0 || m_LoadsAhead.Count > 0;

    public WorkshopPace Pace { get; set; }

    /// <summary>For a folder whose templates no field names, because code asks for them when it needs them.</summary>
    public void LoadAhead(string folder)
    {
        foreach (string file in Content.Files)
        {
            if (file.StartsWith(folder, StringComparison.Ordinal) && file.EndsWith(Content.TemplateExtension, StringComparison.Ordinal))
            {
                m_LoadsAhead.Enqueue(() => Content.Cache.Template(file));
            }
        }
    }

    /// <summary>For an asset that names much, and that code loads when it needs it.</summary>
    public void LoadAhead<T>(string path)
        where T : Asset => m_LoadsAhead.Enqueue(() => Content.Load<T>(path));

    /// <summary>For music that is about to begin. Nobody waits for it.</summary>
    public void MakeAhead(AudioClip? clip)
    {
        if (clip != null)
        {
            clip.IsAwaited = true;
            PatientWork.Start(() => Build(clip));
        }
    }

    /// <summary>Does one piece of what only the main thread can do: loads a file, or hands a built asset over. False when there is none.</summary>
    public bool WorkOnePiece(Action<Asset> install)
    {
        if (m_LoadsAhead.TryDequeue(out Action? load))
        {
            load();
            return true;
        }

        if (!m_Built.TryDequeue(out Asset? asset))
        {
            return false;
        }

        m_Unfinished--;
        Callbacks.Guard(null, asset, install);
        (asset as Texture)?.ForgetPainted();
        return true;
    }

    internal void Take(Asset asset)
    {
        // Music takes long and much room: it is made when it is played.
        if (asset is Mesh or Texture or Material or AnimationClip or (AudioClip and not MusicClip))
        {
            m_Unfinished++;
            m_Bench.StartNew(() =>
            {
                Build(asset);
                m_Built.Enqueue(asset);
            });
        }
    }

    private static TaskFactory Hands(int count) => new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, count).ConcurrentScheduler);

    private static void Build(Asset asset)
    {
        try
        {
            _ = (asset as Shape)?.Triangles;
            _ = (asset as AudioClip)?.Samples;
            (asset as AnimationClip)?.Prepare();
            if (asset is Texture and not RenderTexture)
            {
                ((Texture)asset).PaintAhead();
            }
        }
        catch (Exception exception)
        {
            World.Post(() => Logger.Exception(exception, asset));
        }
    }
}
