import { copyNode, isAlive, type Node, part, stopTweens, UIBase } from '@/ui';
import { cellKey } from '@/world/map/ground/cellRect';
import type { IsoMaskInfo } from '@/world/iso/isoTypes';
import { ZMWarEvent } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';
import { PfZMWarMaskTag } from './pfZMWarMaskTag';

const LIFT = 5;

/** Puts a marker over each fogged tile under which the sect has scouted something. */
export class PfZMWarMaskTagContent extends UIBase {
  pfMaskTag!: Node;
  private readonly pool: Node[] = [];
  private readonly curItemNodes = new Map<number, Node>();

  override onInit(): void {
    this.pfMaskTag.active = false;
    this.on(ZMWarEvent.ADDMASKTAG, this.add);
    this.on(ZMWarEvent.DELMASKTAG, this.remove);
  }

  private add(info: IsoMaskInfo): void {
    const { col, row, x, y } = info;
    if (!zMWarMgr.isomap?.handler.isMask(col, row)) return;
    const key = cellKey(col, row);
    let node = this.curItemNodes.get(key);
    if (!node) {
      node = this.pool.pop() ?? copyNode(this.pfMaskTag);
      if (!node.parent) this.node.addChild(node);
      this.curItemNodes.set(key, node);
    }
    node.active = true;
    node.setPosition(x, y + LIFT);
    part(node, '.', PfZMWarMaskTag).init(info);
  }

  private remove({ col, row }: IsoMaskInfo): void {
    const key = cellKey(col, row);
    const node = this.curItemNodes.get(key);
    this.curItemNodes.delete(key);
    if (!isAlive(node)) return;
    stopTweens(node);
    node.active = false;
    this.pool.push(node);
  }
}
