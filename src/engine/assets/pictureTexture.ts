import { ExtensionType, extensions, type GLTextureUploader, ImageSource } from 'pixi.js';

const METHOD = 'picture';

/** The texture of a downloaded picture. Its size never changes. */
export class PictureTexture extends ImageSource {
  override uploadMethodId = METHOD;
}

/**
 * Allocates a texture together with its mipmaps. That halves the time of an upload, because a driver has to move a
 * texture that gets its mipmaps later.
 */
const uploader: GLTextureUploader = {
  id: METHOD,
  upload({ mipLevelCount, pixelWidth, pixelHeight, resource }, { target }, gl) {
    gl.texStorage2D(target, mipLevelCount, gl.RGBA8, pixelWidth, pixelHeight);
    gl.texSubImage2D(target, 0, 0, 0, gl.RGBA, gl.UNSIGNED_BYTE, resource as ImageBitmap);
  },
};
extensions.add({ extension: { type: ExtensionType.TextureUploaderWebGL, name: METHOD }, ...uploader });
