namespace Zimbler.Player;

public sealed partial class InputManager
{
    /// <summary>A pooled record of one touch. It goes back to the pool at the end of the frame of its release.</summary>
    public sealed class Touch : Pool<Touch>.Poolable, ITouch
    {
        public TouchPhase phase { get; internal set; }

        public Vector2 startPosition { get; internal set; }

        public Vector2 position { get; internal set; }

        public int fingerId { get; internal set; }

        public bool RepeatsPressOnControl { get; internal set; }

        public Vector2 delta => position - startPosition;

        public float sqrMagnitude => delta.LengthSquared();

        /// <summary>Once it has been past the drag threshold, a touch can no longer click.</summary>
        internal bool HasDragged { get; set; }

        protected override void OnReturnedToPool() => HasDragged = false;
    }

    /// <summary>Actions that popups and tools offer to a keyboard.</summary>
    public sealed class DebugKeys
    {
        public Action? OnSelect { get; set; }

        public Action? OnPause { get; set; }

        public Action? OnDebug { get; set; }
    }
}
