import { EXlsName, getItemIconByID, gui, gxls } from '@/game';
import { fill, isAlive, type Node } from '@/ui';
import { IThing } from '@/world/iso/isoThings';
import type { IsoItemInfo } from '@/world/iso/isoTypes';
import { EZMWarTagType } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

/** A closed box. A marker at the screen's edge leads back to it. */
export class BoxThing extends IThing {
  constructor(data: IsoItemInfo, node: Node, key: string) {
    super(data, node, key);
    zMWarMgr.addTag([{ idPos: key, type: EZMWarTagType.BOX }]);
    this.refresh();
  }

  /** An opened box ends. */
  override refresh(): void {
    if (this.invalid) return;
    if (!zMWarMgr.activeBox(this.key)) {
      zMWarMgr.delTag(this.key, EZMWarTagType.BOX);
      this.destroy();
    } else if (isAlive(this._node)) {
      const item = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, this._data!.id)?.item ?? 0;
      fill(this._node, { icon: { frame: getItemIconByID(item) } });
    }
  }

  active(): void {
    gui.openLayer('lyZMWarBox', this.key);
  }
}

/** A box whose goods go to the whole sect. */
export class JmBoxThing extends BoxThing {}
