import { type Sprite, stopTweens, tween, UIBase } from '@/ui';
import type { IsoMaskInfo } from '@/world/iso/isoTypes';
import { EJmWarGridType } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

const REACH = 10;

/** A marker over a fogged tile under which the sect has scouted a tower or a building. */
export class PfZMWarMaskTag extends UIBase {
  /** For a tower, and for a building. */
  bgs: string[] = [];
  bg!: Sprite;

  override init({ col, row }: IsoMaskInfo): void {
    const isBuilding = zMWarMgr.getMaskTag(col, row) === EJmWarGridType.BUILDING;
    this.bg.frame = this.bgs[Number(isBuilding)]!;
    this.bob();
  }

  private bob(): void {
    const { node } = this;
    const { y } = node;
    const reach = Math.random() < 0.5 ? REACH : -REACH;
    stopTweens(node);
    tween(node)
      .to(1, { y: y + reach })
      .to(1, { y })
      .to(1, { y: y - reach })
      .to(1, { y })
      .repeatForever()
      .start();
  }
}
