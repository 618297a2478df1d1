import type { WebGLRenderer } from 'pixi.js';
import { reportError } from '../report';
import type { PictureTexture } from './pictureTexture';

/** How many bytes are uploaded between two frames. */
const PART = 4 * 1024 * 1024;

const nextFrame = () =>
  new Promise<unknown>((done) => {
    requestAnimationFrame(done);
    // A hidden page has no frames.
    setTimeout(done, document.hidden ? 0 : 1000);
  });

/**
 * Uploads pictures to the graphics card before they are shown, a part in each frame. Several large ones in the frame
 * that first draws them would make the game stall.
 */
class Uploads {
  /** Set as soon as there is a canvas. */
  renderer: WebGLRenderer | undefined;
  /** The textures on the graphics card, including those that were lost with its context. */
  readonly live = new Set<PictureTexture>();
  /** What was loaded before the game began. */
  private early: PictureTexture[] | null = [];
  private last: Promise<void> = Promise.resolve();
  /** Bytes that were uploaded since the last pause. */
  private spent = 0;

  /**
   * A player who waits for the first screen doesn't mind a long frame. So what is loaded before this call is uploaded when
   * it is first drawn, and the rest of it from now on.
   */
  begin(): void {
    const { early } = this;
    this.early = null;
    for (const texture of early ?? []) void this.add(texture);
  }

  /** A new picture counts as loaded when this resolves. */
  async prepare(texture: PictureTexture): Promise<void> {
    if (this.early) this.early.push(texture);
    else await this.add(texture);
  }

  /** Resolves when the texture and all before it are uploaded. */
  add(texture: PictureTexture): Promise<void> {
    this.last = this.last.then(() => this.upload(texture)).catch((error) => reportError('upload', error));
    return this.last;
  }

  private async upload(texture: PictureTexture): Promise<void> {
    const { renderer } = this;
    while (renderer && !texture.isUploaded && !renderer.context.isLost) {
      this.live.add(texture);
      this.spent += texture.uploadPart(renderer, PART - this.spent);
      if (this.spent < PART) continue;
      this.spent = 0;
      await nextFrame();
    }
  }

  /**
   * Call it when a lost graphics context has come back. The pictures in view are restored when they are drawn next, and
   * then one after another those that are covered.
   */
  async restore(): Promise<void> {
    for (const texture of this.live) texture.restart();
    await nextFrame();
    for (const texture of this.live) {
      // Lost again. What is decoded now can't be uploaded, and would fill the memory of a phone that has too little of it.
      if (this.renderer!.context.isLost) return;
      // The renderer notices that the texture is missing.
      this.renderer!.texture.initSource(texture);
      await texture.restoring;
    }
  }
}

export const uploads = new Uploads();
