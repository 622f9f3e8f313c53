namespace MirelQuorin.Stories.Editor;

/// <summary>Who takes part in a scene.</summary>
public sealed class SceneStateConfig : RowsConfig<SceneStateData, SceneStateConfigPanel>
{
    Input _NumberInput;
    Template _InputPanelTemplate;
    SceneObject _ListContents;

    protected override Input Count => _NumberInput;
    protected override Template Row => _InputPanelTemplate;
    protected override SceneObject List => _ListContents;

    protected override void Fields(SceneStateData data) => Entries(data._List, (row, chara) => row.Fields(chara, form));
}
