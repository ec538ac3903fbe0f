namespace Zimbler.Loading;

// Growing and shrinking to the target size, and what that costs.
public sealed partial class AssetPool
{
    private List<float> m_AllAssetsCreateTime;

    /// <summary>The size that <see cref="UpdateInstanceCount"/> aims at.</summary>
    public int TargetInstanceCount { get; set => field = Math.Max(value, 0); }

    public int InstancesToBuild => TargetInstanceCount - ActualInstances;

    public int UpdateInstanceStepsRemaining => Math.Abs(InstancesToBuild);

    /// <summary>The real seconds that making the present instances took.</summary>
    public float TotalAssetCreateTime { get; private set; }

    public float MaxAssetCreateTime { get; private set; } = 0.001f;

    public float AverageCreateTime => ActualInstances == 0 ? 0f : TotalAssetCreateTime / ActualInstances;

    private bool WaitsForReturns => InstancesToBuild < 0 && FreeInstances == 0;

    public float GetAssetLoadTime(int position) => m_AllAssetsCreateTime[position];

    /// <summary>Fills or shrinks the pool within the timer's budget for each frame. To shrink, it waits for instances in use.</summary>
    public IEnumerator<Wait> UpdateInstanceCount(YieldTimer timer, Action<float>? onProgress = null)
    {
        float steps = UpdateInstanceStepsRemaining;
        for (int step = 0; InstancesToBuild != 0;)
        {
            bool waits = WaitsForReturns;
            if (!waits)
            {
                StepTowardsTarget();

                // The next step may be as slow as the slowest so far, and must fit into the frame too.
                timer.OffsetLastYieldTime(-MaxAssetCreateTime);
                onProgress?.Invoke(MathF.Min(step++ / steps, 1f));
            }

            if (waits || timer.ShouldYield)
            {
                yield return Wait.NextFrame;
                timer.ResumedFromYield();
            }
        }
    }

    /// <summary>Fills or shrinks the pool inside the call. Instances in use stay, whatever the target.</summary>
    public void UpdateInstanceCountImmediately()
    {
        while (InstancesToBuild != 0 && !WaitsForReturns)
        {
            StepTowardsTarget();
        }
    }

    private void StepTowardsTarget()
    {
        if (InstancesToBuild > 0)
        {
            CreateAsset();
        }
        else
        {
            DestroyFreeAsset();
        }
    }

    private void CreateAsset()
    {
        double start = Time.PreciseRealSeconds;
        AssetToken token = AssetFactory.Create(this, ActualInstances);
        Store(token);
        m_AllAssets.Add(token);
        m_TakenAssets.EnsureCapacity(m_AllAssets.Capacity);

        float elapsed = (float)(Time.PreciseRealSeconds - start);
        m_AllAssetsCreateTime.Add(elapsed);
        TotalAssetCreateTime += elapsed;
        MaxAssetCreateTime = MathF.Max(MaxAssetCreateTime, elapsed);
    }

    private void DestroyFreeAsset()
    {
        AssetToken token = m_FreeAssets.Dequeue();
        int position = m_AllAssets.IndexOf(token);
        TotalAssetCreateTime -= m_AllAssetsCreateTime[position];
        m_AllAssetsCreateTime.RemoveAt(position);
        m_AllAssets.RemoveAt(position);
        token.Destroy();
    }
}
