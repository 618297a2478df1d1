import { ExtensionType, extensions, type GLTextureUploader, ImageSource, type TextureSourceOptions } from 'pixi.js';
import { warnOnce } from '../report';

const METHOD = 'picture';
/** Milliseconds before a picture that couldn't be restored is requested again. */
const RETRY_PAUSE = 5000;

/**
 * The texture of a downloaded picture. Its size never changes.
 *
 * Its bitmap is freed as soon as it is uploaded, since both together would take twice the memory, and phones close a
 * page that takes too much. After the loss of the graphics context, the picture is decoded anew.
 */
export class PictureTexture extends ImageSource {
  override uploadMethodId = METHOD;
  private isRestoring = false;

  constructor(
    options: TextureSourceOptions<ImageBitmap>,
    private readonly decode: () => Promise<ImageBitmap>,
  ) {
    super(options);
    // Without its bitmap, an unused texture couldn't come back at once. It is deleted when its asset is freed.
    this.autoGarbageCollect = false;
  }

  /** Decodes the picture again. Until it is uploaded, the texture is transparent. */
  async restore(): Promise<void> {
    if (this.isRestoring) return;
    this.isRestoring = true;
    try {
      this.resource = await this.decode();
      this.update();
    } catch (error) {
      warnOnce(`a picture can't be restored: ${String(error)}`);
      setTimeout(() => void this.restore(), RETRY_PAUSE);
    } finally {
      this.isRestoring = false;
    }
  }
}

/**
 * Allocates a texture together with its mipmaps. That halves the time of an upload, because a driver has to move a
 * texture that gets its mipmaps later.
 */
const uploader: GLTextureUploader = {
  id: METHOD,
  upload(source, glTexture, gl) {
    const { mipLevelCount, pixelWidth, pixelHeight } = source;
    const { target } = glTexture;
    const bitmap = source.resource as ImageBitmap;
    // A closed bitmap has no size.
    const isFreed = !bitmap.width;
    if (!gl.texStorage2D) {
      // An old device only has WebGL 1, which can't allocate ahead.
      if (isFreed) gl.texImage2D(target, 0, gl.RGBA, pixelWidth, pixelHeight, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
      else gl.texImage2D(target, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
    } else {
      if (glTexture.width !== pixelWidth) {
        // A picture with less than a pixel per unit has fewer levels than its size in units suggests.
        const levels = Math.min(mipLevelCount, 1 + Math.floor(Math.log2(Math.max(pixelWidth, pixelHeight))));
        gl.texStorage2D(target, levels, gl.RGBA8, pixelWidth, pixelHeight);
        glTexture.width = pixelWidth;
      }
      if (!isFreed) gl.texSubImage2D(target, 0, 0, 0, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
    }
    if (isFreed) void (source as PictureTexture).restore();
    else bitmap.close();
  },
};
extensions.add({ extension: { type: ExtensionType.TextureUploaderWebGL, name: METHOD }, ...uploader });
