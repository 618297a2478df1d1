import { hasFiles } from '@/engine/assets/files';
import type { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import { missingFrame, type SpriteFrame } from '@/engine/assets/spriteFrame';
import { warnOnce } from '@/engine/report';

/** The atlases that many screens share, by name. */
class AtlasRegistry {
  private readonly atlases = new Map<string, SpriteAtlas>();

  private readonly failed = new Set<string>();

  setInfo(atlases: Readonly<Record<string, SpriteAtlas>>): void {
    for (const [name, atlas] of Object.entries(atlases)) {
      this.atlases.set(name, atlas);
      this.failed.delete(name);
    }
  }

  /** Marks an atlas as failed. Its frames show the placeholder until it loads. */
  setFailed(name: string): void {
    this.failed.add(name);
  }

  /** Finds a frame in the first of the atlases ("items|equips") that has it, then tries `fallback` the same way. */
  get(names: string, frame: string, fallback?: string): SpriteFrame | null {
    for (const wanted of [frame, fallback]) {
      if (!wanted) continue;
      for (const name of names.split('|')) {
        const found = this.atlases.get(name)?.frame(wanted);
        if (found) return found;
      }
    }
    if (names.split('|').some((name) => this.failed.has(name))) return missingFrame();
    if (frame && this.atlases.size && hasFiles()) warnOnce(`the atlas "${names}" has no frame "${frame}"`);
    return null;
  }

  getSpriteAtlas(name: string): SpriteAtlas | undefined {
    return this.atlases.get(name);
  }
}

export const gatlas = new AtlasRegistry();
