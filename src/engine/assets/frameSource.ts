import { warnOnce } from '../report';
import { assets, type Kind } from './assets';
import { hasFiles, retryLater } from './files';
import { SpriteAtlas } from './spriteAtlas';
import { missingFrame, type SpriteFrame } from './spriteFrame';

/**
 * A sprite frame or its address. "ui:panel" is the frame "panel" of the atlas "sprite/atlas/ui" (other atlases use
 * their full path), and "sprite/map/home" is a single image.
 */
export type FrameAddress = SpriteFrame | string | null;

function assetOf(address: string): [path: string, kind: 'atlas' | 'frame', name: string] {
  const colon = address.indexOf(':');
  if (colon < 0) return [address, 'frame', ''];
  const atlas = address.slice(0, colon);
  return [atlas.includes('/') ? atlas : `sprite/atlas/${atlas}`, 'atlas', address.slice(colon + 1)];
}

/** The assets that a prefab field refers to. */
export function assetsOf(field: unknown): [path: string, kind: Kind][] {
  if (typeof field !== 'string' || !field) return [];
  const [path, kind] = assetOf(field);
  return [[path, kind]];
}

/** Resolves a frame address and holds a reference to its asset while the frame is shown. */
export class FrameSource {
  private _address: FrameAddress = null;
  private held: object | null = null;
  private isOver = false;
  frame: SpriteFrame | null = null;

  /** `onFrame` runs when a new frame is ready, synchronously if it is cached. The old frame stays until then. */
  constructor(private readonly onFrame: () => void) {}

  get address(): FrameAddress {
    return this._address;
  }
  set address(value: FrameAddress) {
    if (value === this._address || this.isOver) return;
    this._address = value;
    const before = this.held;
    this.held = null;
    if (typeof value === 'string' && value) this.find(value);
    else this.use(typeof value === 'string' ? null : value);
    // Release the old asset last, so that an atlas stays loaded when the next frame is from the same atlas.
    if (before) assets.release(before);
  }

  private find(address: string): void {
    const [path, kind, name] = assetOf(address);
    assets.load(path, kind, (error, asset) => {
      // Ignore a stale result, or a duplicate one if the address was changed and changed back.
      if (this._address !== address || this.held) return;
      retryLater(error, () => this._address === address && !this.held && this.find(address));
      if (asset) {
        assets.addRef(asset);
        this.held = asset;
      }
      const frame = asset instanceof SpriteAtlas ? asset.frame(name) : asset;
      if (asset && !frame && hasFiles()) warnOnce(`the atlas "${path}" has no frame "${name}"`);
      this.use(frame ?? missingFrame());
    });
  }

  private use(frame: SpriteFrame | null): void {
    this.frame = frame;
    this.onFrame();
  }

  /** This is final: a frame set afterwards would never be released. */
  release(): void {
    this.isOver = true;
    this._address = null;
    this.frame = null;
    if (this.held) assets.release(this.held);
    this.held = null;
  }
}
