using System.Buffers;
using System.Runtime.CompilerServices;

namespace Desktop;

/// <summary>Turns a picture of a letter into distances from its edge, which stay sharp when they are magnified.</summary>
internal static class DistanceField
{
    /// <summary>Pixels of the picture along one pixel of the field.</summary>
    public const int Oversampling = 4;

    /// <summary>Pixels of the field around the letter, and the distance at which its values end.</summary>
    public const int Reach = 10;

    private const float Far = 1e10f;

    public static int SizeFor(int pictureSize) => ((pictureSize + Oversampling - 1) / Oversampling) + (2 * Reach);

    /// <summary>
    /// Writes the field: 128 on the edge, more inside. Wearing the letter down by <paramref name="rounding"/> pixels of the
    /// picture and growing it back rounds its corners, which makes a toy's font of a sober one.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Make(ReadOnlySpan<byte> picture, int pictureWidth, int pictureHeight, float rounding, Span<byte> field)
    {
        const int Margin = Reach * Oversampling;
        int fieldWidth = SizeFor(pictureWidth);
        int width = fieldWidth * Oversampling;
        int size = width * SizeFor(pictureHeight) * Oversampling;

        // New ones for each letter would have the runtime collect its whole heap again and again before the first picture.
        float[] insideMemory = ArrayPool<float>.Shared.Rent(size), outsideMemory = ArrayPool<float>.Shared.Rent(size);
        Span<float> inside = insideMemory.AsSpan(0, size), outside = outsideMemory.AsSpan(0, size);
        inside.Clear();
        for (int i = 0; i < picture.Length; i++)
        {
            inside[(((i / pictureWidth) + Margin) * width) + (i % pictureWidth) + Margin] = picture[i] > 127 ? Far : 0f;
        }

        SquareDistances(inside, width);
        for (int i = 0; i < size; i++)
        {
            outside[i] = inside[i] > rounding * rounding ? 0f : Far;
        }

        SquareDistances(outside, width);

        for (int i = 0; i < field.Length; i++)
        {
            float sum = 0f;
            int corner = ((i / fieldWidth * width) + (i % fieldWidth)) * Oversampling;
            for (int sample = 0; sample < Oversampling * Oversampling; sample++)
            {
                int at = corner + (sample / Oversampling * width) + (sample % Oversampling);
                sum += outside[at] > 0f ? rounding + 1f - MathF.Sqrt(outside[at]) : MathF.Sqrt(inside[at]);
            }

            float distance = sum / (Oversampling * Oversampling * Oversampling);
            field[i] = (byte)Math.Clamp(128f + (distance * 127.5f / Reach), 0f, 255f);
        }

        ArrayPool<float>.Shared.Return(insideMemory);
        ArrayPool<float>.Shared.Return(outsideMemory);
    }

    /// <summary>Replaces every value by the squared distance to the nearest 0.</summary>
    private static void SquareDistances(Span<float> grid, int width)
    {
        int height = grid.Length / width;
        for (int x = 0; x < width; x++)
        {
            SquareDistancesAlong(grid[x..], width, height);
        }

        for (int y = 0; y < height; y++)
        {
            SquareDistancesAlong(grid[(y * width)..], 1, width);
        }
    }

    // Every cell is the tip of a parabola; the answer is their lower envelope.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void SquareDistancesAlong(Span<float> line, int stride, int count)
    {
        Span<float> values = stackalloc float[count];
        Span<float> starts = stackalloc float[count + 1];
        Span<int> tips = stackalloc int[count];
        values[0] = line[0];
        starts[0] = float.NegativeInfinity;
        starts[1] = float.PositiveInfinity;
        int last = 0;
        for (int i = 1; i < count; i++)
        {
            values[i] = line[i * stride];
            float crossing;
            do
            {
                int tip = tips[last];
                crossing = (values[i] - values[tip] + (i * i) - (tip * tip)) / (2f * (i - tip));
            }
            while (crossing <= starts[last] && --last >= 0);

            tips[++last] = i;
            starts[last] = crossing;
            starts[last + 1] = float.PositiveInfinity;
        }

        for (int i = 0, lowest = 0; i < count; i++)
        {
            while (starts[lowest + 1] < i)
            {
                lowest++;
            }

            int tip = tips[lowest];
            line[i * stride] = values[tip] + ((i - tip) * (i - tip));
        }
    }
}
