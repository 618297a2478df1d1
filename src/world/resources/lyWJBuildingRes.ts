import { gui, gutil_char } from '@/game';
import { clamp } from '@/engine/math';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { pointMgr } from '@/shell/points/pointMgr';
import { copyNode, createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { wanJieMgr } from '../wanJieMgr';
import { npcRow, npcText } from '../worldRules';
import { cyclesHeld, producerRow, type ProducerRow, storeOf } from './poolRules';
import { gatheredText, pictureOf, rateText } from './poolTexts';
import { openStoreOf } from './resourceHooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJBuildingRes: { id: number };
  }
}

/** One resource building: what it yields, and what it has gathered or what unlocks it. */
export class LyWJBuildingRes extends UIBase {
  content!: Node;
  panel_reward!: Node;
  itempre!: Node;

  override init({ id }: Layers['lyWJBuildingRes']): void {
    createDialog({ content: this.content, host: this, tid: 'WJ_POOLS' });
    const isUnlock = wanJieMgr.isNpcUnlock(id);
    fill(this, {
      btn: { tid: isUnlock ? 'sameless_2' : 'LYWJBUILDINGMAP_2', disabled: !isUnlock, click: () => this.openPools() },
      btnStore: { show: isUnlock && !!storeOf(id), click: () => openStoreOf(id) },
    });
    const row = producerRow(id);
    if (!row) return;

    const { point, para = 1 } = npcRow(id) ?? {};
    const reached = point ? pointMgr.getPointValueByPointType(point) : 0;
    fill(this, {
      lbName: npcText(id),
      lbdesc: npcText(id, 'desc'),
      picture: { frame: pictureOf(row) },
      panel_lock: !isUnlock,
      lbpoint: `${gutil_char('LYWJNPCINFO_2')}${reached}/${para}`,
      loading1: { progress: clamp(reached / para, 0, 1) },
    });
    for (const [item, count] of row.timeReward ?? [])
      fill(this.addCell(item, 'WJ_RATE'), { txt: rateText(count, row) });
    if (isUnlock) this.showGathered(row);
  }

  private showGathered(row: ProducerRow): void {
    const cells = (row.timeReward ?? []).map(([item, count]) => ({ cell: this.addCell(item, 'WJ_GATHERED'), count }));
    const refresh = () => {
      const cycles = cyclesHeld(row, wanJieMgr.getBuildingResTs(row.id));
      for (const { cell, count } of cells)
        fill(cell, { txt: gatheredText(count * cycles, count * cyclesHeld(row, Infinity)) });
    };
    refresh();
    this.schedule(refresh, 1);
  }

  private addCell(id: number, tid: string): Node {
    const cell = copyNode(this.itempre);
    cell.active = true;
    cell.parent = this.panel_reward;
    setItemInfo({ item: part(cell, 'item'), id });
    fill(cell, { caption: { tid } });
    return cell;
  }

  private openPools(): void {
    gui.openLayer('lyWJResPool');
    gui.closeLayer('lyWJBuildingRes');
  }
}
