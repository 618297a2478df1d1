import { Picture, SpriteFrame } from '@/engine/assets/spriteFrame';
import { CountedAssets, LOAD_RULES } from '../countedAssets';
import { BOARD_SIZE, WAssetType } from '../worldConstants';
import type { WBoardSource } from './mapConfig';
import { WMapParser } from './wMapParser';

/** The map's asset cache, which also cuts the ground images into pieces. */
export class WMapAssets extends CountedAssets<WAssetType> {
  /** The cached frames by board raw key. Each frame counts as one user of its texture. */
  private readonly _spfcache = new Map<string, { raw: string; spf: SpriteFrame }>();
  /** How many nodes show a frame of each texture. */
  private readonly _shown = new Map<string, number>();

  constructor() {
    super(LOAD_RULES);
  }

  override load(key: string, done: () => void, type = WAssetType.IMAGE): void {
    super.load(key, done, type);
  }

  /** Returns the frame of a piece and counts one more node on it; nothing while the texture is not cached. */
  boardSpf(item: WBoardSource): SpriteFrame | undefined {
    const { raw, rawx, rawy_, cell } = item;
    const key = WMapParser.boardRawKey(item);
    let entry = this._spfcache.get(key);
    if (!entry) {
      const picture = this.get(raw);
      if (!(picture instanceof Picture)) return undefined;
      this.retain(raw);
      const rect = { x: rawx * BOARD_SIZE, y: rawy_ * BOARD_SIZE, width: cell, height: cell };
      entry = { raw, spf: new SpriteFrame(picture, rect) };
      this._spfcache.set(key, entry);
    }
    this.countShown(raw, 1);
    return entry.spf;
  }

  releaseBoardSpf(rawKey: string): void {
    const entry = this._spfcache.get(rawKey);
    if (entry) this.countShown(entry.raw, -1);
  }

  /** A texture's frames go together once none is shown. The texture itself goes at the next call. */
  override autoRelaseUnused(): void {
    super.autoRelaseUnused();
    for (const [raw, nodes] of this._shown) if (nodes <= 0) this.dropFrames(raw);
  }

  override clear(): void {
    for (const raw of this._shown.keys()) this.dropFrames(raw);
    super.clear();
  }

  private countShown(raw: string, change: number): void {
    this._shown.set(raw, (this._shown.get(raw) ?? 0) + change);
  }

  private dropFrames(texture: string): void {
    this._shown.delete(texture);
    for (const [key, { raw, spf }] of this._spfcache) {
      if (raw !== texture) continue;
      this.release(raw);
      spf.destroy();
      this._spfcache.delete(key);
    }
  }
}
