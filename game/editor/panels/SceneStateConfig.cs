namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for the characters and the background of a scene.</summary>
public sealed class SceneStateConfig : RowsConfig<SceneStateData, SceneStateConfigPanel>
{
    Input _NumberInput;
    Template _InputPanelTemplate;
    SceneObject _ListContents;

    protected override Input Count => _NumberInput;
    protected override Template Row => _InputPanelTemplate;
    protected override SceneObject List => _ListContents;

    protected override void BindFields(SceneStateData data) => Entries(data._List, (row, chara) => row.BindFields(chara, form));
}
