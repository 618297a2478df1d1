import { CanvasSource, Rectangle, Texture, type TextureSource } from 'pixi.js';
import type { Rect, Size } from '../math';

/** A loaded image from which frames are cut. */
export class Picture {
  constructor(
    /** Null when running without a renderer. */
    readonly source: TextureSource | null,
  ) {}

  /** The size in design units, regardless of the file's pixel size. */
  get size(): Size {
    return { width: this.source?.width ?? 0, height: this.source?.height ?? 0 };
  }

  /** Frees the GPU texture. It is uploaded again if something still draws it. */
  unload(): void {
    this.source?.unload();
  }
}

export type Border = [top: number, right: number, bottom: number, left: number];

export interface FrameOptions {
  name?: string;
  /** The untrimmed size and the rectangle's offset in it. */
  full?: Size & { left: number; top: number };
  border?: Border;
}

/** A rectangle of a texture. All numbers are units from the texture's top left corner. */
export class SpriteFrame {
  readonly name: string;
  /** The size including the transparent margin. */
  readonly size: Size;
  /** Where the visible part lies within `size`. */
  readonly trim: Rect;
  readonly border: Border | null;
  /** The Pixi texture to draw. */
  readonly texture: Texture;
  isValid = true;

  constructor(
    readonly picture: Picture,
    rect: Rect,
    { name = '', full, border }: FrameOptions = {},
  ) {
    this.name = name;
    this.size = full ? { width: full.width, height: full.height } : { width: rect.width, height: rect.height };
    this.trim = { x: full?.left ?? 0, y: full?.top ?? 0, width: rect.width, height: rect.height };
    this.border = border ?? null;
    const { source } = picture;
    const { x, y, width, height } = this.trim;
    this.texture = source
      ? new Texture({
          source,
          frame: new Rectangle(rect.x, rect.y, rect.width, rect.height),
          orig: new Rectangle(0, 0, this.size.width, this.size.height),
          trim: full && new Rectangle(x, y, width, height),
        })
      : Texture.EMPTY;
  }

  static whole(picture: Picture, options?: FrameOptions): SpriteFrame {
    return new SpriteFrame(picture, { x: 0, y: 0, ...picture.size }, options);
  }

  /** Frees a frame that was cut at run time, but not its texture. Sprites that still show it go blank. */
  destroy(): void {
    this.isValid = false;
  }
}

let missing: SpriteFrame | undefined;

/** The placeholder for a missing frame: a faint plate that fits any size. */
export function missingFrame(): SpriteFrame | null {
  if (typeof document === 'undefined') return null;
  if (missing) return missing;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 24;
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#a9c3b622';
  context.strokeStyle = '#a9c3b666';
  context.roundRect(1, 1, 22, 22, 8);
  context.fill();
  context.stroke();
  missing = SpriteFrame.whole(new Picture(new CanvasSource({ resource: canvas })), { border: [10, 10, 10, 10] });
  return missing;
}
