import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  ImageSource,
  type TextureSourceOptions,
  type WebGLRenderer,
} from 'pixi.js';
import { warnOnce } from '../report';
import { uploads } from './uploads';

const METHOD = 'picture';
const BYTES_PER_PIXEL = 4;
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
  /** A texture with the first rows of the picture, while the others wait for the next frames. */
  private begun: WebGLTexture | null = null;
  private rows = 0;
  /** Resolves when the picture is back. It is unset unless the picture was lost. */
  restoring: Promise<void> | undefined;

  constructor(
    options: TextureSourceOptions<ImageBitmap>,
    private readonly decode: () => Promise<ImageBitmap>,
  ) {
    super(options);
    // Without its bitmap, an unused texture couldn't come back at once. It is deleted when its asset is freed.
    this.autoGarbageCollect = false;
  }

  get bitmap(): ImageBitmap {
    return this.resource as ImageBitmap;
  }

  /** Whether the bitmap was uploaded and freed. A closed bitmap has no size. */
  get isUploaded(): boolean {
    return !this.bitmap.width;
  }

  /** Uploads at most so many bytes, or a row, and returns how many. What is drawn doesn't change before all are there. */
  uploadPart(renderer: WebGLRenderer, most: number): number {
    const { gl } = renderer;
    const bytesPerRow = BYTES_PER_PIXEL * this.pixelWidth;
    const left = this.pixelHeight - this.rows;
    const count = Math.min(left, Math.ceil(most / bytesPerRow));
    if (count === left || !gl.texStorage2D) {
      // While a picture is being restored, a transparent texture stands in for it.
      super.unload();
      renderer.texture.initSource(this);
      return left * bytesPerRow;
    }
    const bound = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture | null;
    this.begun ??= gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, this.begun);
    this.addRows(gl, count);
    gl.bindTexture(gl.TEXTURE_2D, bound);
    return count * bytesPerRow;
  }

  /** Uploads what is missing into the texture that the renderer has made. */
  uploadRest({ texture }: { texture: WebGLTexture }, gl: WebGL2RenderingContext): WebGLTexture {
    const { begun } = this;
    if (begun) {
      gl.deleteTexture(texture);
      gl.bindTexture(gl.TEXTURE_2D, begun);
    }
    this.addRows(gl, this.pixelHeight - this.rows);
    this.restart();
    return begun ?? texture;
  }

  /** Appends rows to the bound texture. */
  private addRows(gl: WebGL2RenderingContext, count: number): void {
    const { bitmap, pixelWidth, pixelHeight, rows } = this;
    if (!rows) {
      // Allocating the mipmaps at once halves the time, because a driver has to move a texture that gets them later.
      const levels = this.autoGenerateMipmaps ? 1 + Math.floor(Math.log2(Math.max(pixelWidth, pixelHeight))) : 1;
      gl.texStorage2D(gl.TEXTURE_2D, levels, gl.RGBA8, pixelWidth, pixelHeight);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, rows);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, rows, pixelWidth, count, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    this.rows += count;
  }

  /** Forgets the rows that were uploaded ahead. They are gone after the loss of the graphics context. */
  restart(): void {
    this.begun = null;
    this.rows = 0;
  }

  /** Decodes the picture again and uploads it. */
  restore(): void {
    this.restoring ??= this.decodeAgain().finally(() => (this.restoring = undefined));
  }

  private async decodeAgain(): Promise<void> {
    while (this.isUploaded && uploads.live.has(this)) {
      try {
        this.resource = await this.decode();
      } catch (error) {
        warnOnce(`a picture can't be restored: ${String(error)}`);
        await new Promise((later) => setTimeout(later, RETRY_PAUSE));
      }
    }
    await uploads.add(this);
  }

  /** If something still draws the picture, it comes back, and is freed again a minute after its last use. */
  override unload(): void {
    uploads.live.delete(this);
    this.restart();
    this.bitmap.close();
    this.autoGarbageCollect = true;
    super.unload();
  }
}

const uploader: GLTextureUploader = {
  id: METHOD,
  upload(source, glTexture, gl) {
    const picture = source as PictureTexture;
    uploads.live.add(picture);
    if (picture.isUploaded) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, 1, 1, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
      picture.restore();
      return;
    }
    // An old device only has WebGL 1, which can't allocate ahead.
    if (!gl.texStorage2D) gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture.bitmap);
    else glTexture.texture = picture.uploadRest(glTexture, gl);
    if (!gl.isContextLost()) picture.bitmap.close();
  },
};
extensions.add({ extension: { type: ExtensionType.TextureUploaderWebGL, name: METHOD }, ...uploader });
