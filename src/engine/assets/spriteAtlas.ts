import type { AtlasFile, AtlasFrame } from './format';
import { Picture, SpriteFrame } from './spriteFrame';

/** Named frames on shared textures. */
export class SpriteAtlas {
  private readonly byName = new Map<string, SpriteFrame>();

  constructor(
    readonly pictures: Picture[],
    frames: Iterable<SpriteFrame>,
  ) {
    for (const frame of frames) this.byName.set(frame.name, frame);
  }

  static fromFile(file: AtlasFile, pictures: Picture[]): SpriteAtlas {
    const frames = Object.entries(file.frames).map(([name, frame]) =>
      cut(name, frame, pictures[frame.image ?? 0]!, file.scale),
    );
    return new SpriteAtlas(pictures, frames);
  }

  frame(name: string): SpriteFrame | null {
    return this.byName.get(name) ?? null;
  }

  /** All frames sorted by name, as a frame animation needs them. */
  get frames(): SpriteFrame[] {
    return [...this.byName.values()].sort((a, b) => a.name.localeCompare(b.name, 'en', { numeric: true }));
  }
}

function cut(name: string, { rect, trim, border }: AtlasFrame, picture: Picture, scale: number): SpriteFrame {
  const [x, y, width, height] = rect.map((value) => value / scale) as typeof rect;
  const full = trim && {
    width: trim.size[0] / scale,
    height: trim.size[1] / scale,
    left: trim.offset[0] / scale,
    top: trim.offset[1] / scale,
  };
  return new SpriteFrame(
    picture,
    { x, y, width, height },
    { name, full, border: border?.map((value) => value / scale) as typeof border },
  );
}
