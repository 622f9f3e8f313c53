/*
 * Binds the target object and the parts that describe its new picture to an ImageChangeData.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for replacing a picture.</summary>
public sealed class ImageChangeConfig : BaseConfig<ImageChangeData>
{
    Input _changeObjectNameInput, _filenameInput, _fileTypeIDInput, _subFolderInput, _fileOptionInput;

    protected override void BindFields(ImageChangeData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Text(_filenameInput, ref data._filename);
        // The last argument says whether a filename is present. It looks at the input, which the
        // line before has already filled when data is being shown.
        form.FileType(_fileTypeIDInput, ref data._filetypeID, _filenameInput.Text != "");
        form.Text(_subFolderInput, ref data._subFolder);
        form.Text(_fileOptionInput, ref data._fileOption);
    }
}
