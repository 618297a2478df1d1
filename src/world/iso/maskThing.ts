/*
 * Gives a fog tile's node its look and tells the rest of the game about tiles worth announcing.
 * `refresh` runs on creation and again whenever the tile's tag may have changed; `destroy`
 * withdraws the announcement.
 */
import { EMgr, eventDispatcher, gmgr } from '@/game';
import { getRandomNum } from '@/core/math/random';
import { ZMWarEvent } from '@/sect/war/warProto';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { isAlive, type Node, stopTweens, tween } from '@/ui';
import { IMaskThing } from './isoThings';
import type { IsoMaskInfo } from './isoTypes';

/** What scouting can show through the fog. */
const ANNOUNCED_TAGS: readonly unknown[] = [EJmWarGridType.BUILDING, EJmWarGridType.TOWER];
const DIM = 150;

/** A fog tile. Its child "icon" pulses out of step with its neighbours. */
export class MaskThing extends IMaskThing {
  constructor(data: IsoMaskInfo, node: Node, key: string) {
    super(data, node, key);
    this.refresh();
  }

  override refresh(): void {
    const icon = isAlive(this._node) && this._node.childByName('icon');
    const data = this._data;
    if (icon && data) {
      // Neighbours differ, so that wide fog has no pattern.
      const look = (data.col * 7 + data.row * 13) % 5;
      // The scale runs from 0.94 to 1.14, and an even `look` mirrors the icon. Tile (1, 0) gives 7
      // % 5 = 2, so 1.04 mirrored; tile (0, 1) gives 13 % 5 = 3, so 1.09 unmirrored.
      icon.scale = { x: (look % 2 ? 1 : -1) * (0.94 + 0.05 * look), y: 0.94 + 0.05 * look };
      pulse(icon);
    }
    if (data && ANNOUNCED_TAGS.includes(gmgr.get(EMgr.ZM_WAR)?.getMaskTag(data.col, data.row)))
      eventDispatcher.dispatchEvent(ZMWarEvent.ADDMASKTAG, { ...data });
  }

  override destroy(): void {
    const icon = isAlive(this._node) && this._node.childByName('icon');
    if (icon) stopTweens(icon);
    // Must precede `super.destroy`, which drops the data and the node. A second call finds no data
    // and sends nothing.
    if (this._data) eventDispatcher.dispatchEvent(ZMWarEvent.DELMASKTAG, { ...this._data });
    super.destroy();
  }
}

function pulse(icon: Node): void {
  // Without this, each refresh would add another pulse to the same icon.
  stopTweens(icon);
  icon.opacity = DIM;
  // The random delays are drawn once, here, so an icon keeps its own period of 2.3 to 4.5 seconds.
  const cycle = tween(icon)
    .to(1, { opacity: 255 })
    .delay(getRandomNum(0.1, 1) + getRandomNum(0.1, 0.5))
    .to(1, { opacity: DIM })
    .delay(getRandomNum(0.1, 1))
    .repeatForever();
  // The first wait is a tween of its own, as a delay inside the cycle would recur in every round.
  tween(icon)
    .delay(getRandomNum(0.1, 1))
    .call(() => cycle.start())
    .start();
}
