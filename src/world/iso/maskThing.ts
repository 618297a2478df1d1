import { EMgr, eventDispatcher, gmgr } from '@/game';
import { getRandomNum } from '@/core/math/random';
import { isAlive, type Node, stopTweens, tween } from '@/ui';
import { IMaskThing } from './isoThings';
import type { IsoMaskInfo } from './isoTypes';

/** The sect war's tag layer answers these by putting a marker over a fogged tile and taking it away. */
export const MaskTagEvent = { ADDMASKTAG: 'jm-warMap-addMaskTag', DELMASKTAG: 'jm-warMap-delMaskTag' } as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [MaskTagEvent.ADDMASKTAG]: IsoMaskInfo;
    [MaskTagEvent.DELMASKTAG]: IsoMaskInfo;
  }
}

/** The sect war's grid types whose tags show through the fog: a building and a tower. */
const ANNOUNCED_TAGS: readonly unknown[] = [3, 6];
const DIM = 150;

/** A fog tile. Its child "icon" pulses out of step with its neighbours. */
export class MaskThing extends IMaskThing {
  constructor(data: IsoMaskInfo, node: Node, key: string) {
    super(data, node, key);
    this.refresh();
  }

  override refresh(): void {
    const icon = isAlive(this._node) && this._node.childByName('icon');
    if (icon) pulse(icon);
    const data = this._data;
    if (data && ANNOUNCED_TAGS.includes(gmgr.get(EMgr.ZM_WAR)?.getMaskTag(data.col, data.row)))
      eventDispatcher.dispatchEvent(MaskTagEvent.ADDMASKTAG, { ...data });
  }

  override destroy(): void {
    if (this._data) eventDispatcher.dispatchEvent(MaskTagEvent.DELMASKTAG, { ...this._data });
    super.destroy();
  }
}

function pulse(icon: Node): void {
  stopTweens(icon);
  icon.opacity = DIM;
  const cycle = tween(icon)
    .to(1, { opacity: 255 })
    .delay(getRandomNum(0.1, 1) + getRandomNum(0.1, 0.5))
    .to(1, { opacity: DIM })
    .delay(getRandomNum(0.1, 1))
    .repeatForever();
  tween(icon)
    .delay(getRandomNum(0.1, 1))
    .call(() => cycle.start())
    .start();
}
