namespace ClientCore;

public sealed partial class UICameraEffect
{
    /// <summary>Objects that are lifted above the blur together: usually one window.</summary>
    public sealed class UIEffectObject(Node[] gObjects)
    {
        public Node[] GObjects => gObjects;

        /// <summary>Windows on their way out stay in sight until they have gone.</summary>
        public bool IsClosing => gObjects.All(static node => node.Get<WPanel>() is { Hiding: true });

        public bool IsAbove => gObjects[0].Layer == EffectLayer;

        public void Lift(bool above) => SetLayer(above ? EffectLayer : UILayer, gObjects);

        /// <summary>What was below the blur comes up softly.</summary>
        public void Return()
        {
            if (IsAbove) return;
            Lift(true);
            foreach (Node node in gObjects)
            {
                node.Alpha = 0;
                Tween.Fade(node, 1, 0.2f);
            }
        }

        public bool Equal(Node[] gos) => gObjects.SequenceEqual(gos);

        /// <summary>Puts windows on a layer, with all in them that stands on the layer of windows or above the blur.</summary>
        public static void SetLayer(int targetLayer, params Node[] gos)
        {
            foreach (Node node in gos)
            {
                if (node.Layer is UILayer or EffectLayer) node.Layer = targetLayer;
                SetLayer(targetLayer, [.. node.Children]);
            }
        }
    }
}
