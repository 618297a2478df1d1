import { EXlsName, getTxt, gnet, gui, gxls } from '@/game';
import { createDialog, fill, type Node, part, showRows, UIBase } from '@/ui';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { checkEnterNextFloor, enterNewFloor } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanEvent, ShenYuanProto } from '../shenYuanProto';
import { floorOf } from '../shenYuanRules';
import type { SymyMember } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `isNextFloor` opens the way down at once. */
    lyShenYuanMap: { isNextFloor?: boolean } | void;
  }
}

const MATE = 94;

export class LyShenYuanMap extends UIBase {
  content!: Node;
  /** Its children are the floors, from the first on. */
  ui!: Node;

  private members: readonly SymyMember[] = [];

  override init({ isNextFloor = false }: { isNextFloor?: boolean } = {}): void {
    createDialog({ host: this, content: this.content, tid: 'ABYSS_MAP' });
    this.on(ShenYuanEvent.GETMEMBERFLOOR, ({ data }) => {
      this.members = data.members ?? [];
      this.refresh();
    });
    this.on(ShenYuanEvent.CHANGE_INFO, this.refresh);
    this.on(ShenYuanEvent.CHANGE_FLOOR, () => {
      this.refresh();
      enterNewFloor(this.floor);
    });
    this.refresh();
    gnet.query(ShenYuanProto.GETMEMBERFLOOR, {});
    if (isNextFloor) gui.openLayer('lyShenYuanNextFloor', { mapId: this.floor + 1 });
  }

  /** The floor that the player stands on. */
  private get floor(): number {
    return floorOf(shenyuanMgr.getSYMYData());
  }

  private refresh(): void {
    this.ui.children.forEach((node, index) => this.drawFloor(node, index + 1));
  }

  private drawFloor(node: Node, floor: number): void {
    const row = gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floor);
    node.active = !!row;
    if (!row) return;
    const isReachable = floor === this.floor + 1 && checkEnterNextFloor(floor);
    const isOpen = floor <= this.floor || isReachable;
    fill(node, {
      view: { grey: !isOpen, click: () => this.go(floor) },
      name: { text: getTxt(EXlsName.TXT_DESC, row.txtDesc, 'name'), color: isOpen ? '#f3dfae' : '#9aa6a4' },
      title: { dot: isReachable },
      lock: !isOpen,
      selfNode: floor === this.floor,
    });
    part(node, 'selfNode/pfHeadInfo', PfHeadInfo).init(userMgr.getUserData());
    const mates = this.members.filter((each) => floorOf(each) === floor && each.userInfo?.uid !== userMgr.uid);
    showRows(part(node, 'others'), mates, (cell, { userInfo = {} }, place) => {
      cell.x = MATE * place;
      part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo);
      fill(cell, { name: userInfo.name ?? '' });
    });
  }

  /** There is no way back up, and none past a floor. */
  private go(floor: number): void {
    if (floor === this.floor) return;
    if (floor < this.floor) gui.tidTip('LYSHENYUANMAP_1');
    else if (floor > this.floor + 1) gui.tidTip('LYSHENYUANMAP_2');
    else gui.openLayer('lyShenYuanNextFloor', { mapId: floor });
  }
}
