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
    const picture = resource as ImageBitmap;
    // An old device only has WebGL 1, which can't allocate ahead.
    if (!gl.texStorage2D) {
      gl.texImage2D(target, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture);
      return;
    }
    // A picture with less than a pixel per unit has fewer levels than its size in units suggests.
    const levels = Math.min(mipLevelCount, 1 + Math.floor(Math.log2(Math.max(pixelWidth, pixelHeight))));
    gl.texStorage2D(target, levels, gl.RGBA8, pixelWidth, pixelHeight);
    gl.texSubImage2D(target, 0, 0, 0, gl.RGBA, gl.UNSIGNED_BYTE, picture);
  },
};
extensions.add({ extension: { type: ExtensionType.TextureUploaderWebGL, name: METHOD }, ...uploader });
