import { EXlsName, getTxt, gui } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { createDialog, type ETileListView, fill, ink, type Node, part, UIBase } from '@/ui';
import { wanJieMgr } from '../../wanJieMgr';
import { WJCityEvent } from '../../worldEvents';
import { bountyTaskRow } from '../cityRules';
import type { Bounty } from '../cityTypes';
import { wjCity } from '../wjCityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZCXuanShangDetail: Bounty;
  }
}

/** One bounty with its tasks and rewards. */
export class LyZCXuanShangDetail extends UIBase {
  content!: Node;
  list!: ETileListView<number>;

  private bounty!: Bounty;

  override init(bounty: Bounty): void {
    this.bounty = bounty;
    createDialog({ content: this.content, host: this, tid: 'ZC_XUAN_SHANG' });
    this.on(WJCityEvent.LING_JIANG, () => {
      this.bounty = wjCity.getItems(bounty.cityId).find(({ id }) => id === bounty.id) ?? this.bounty;
      this.draw();
    });
    this.draw();
  }

  private draw(): void {
    const { txtDesc, tasks, innerArr, reward, status, cur: done, total: needed } = this.bounty;
    const received = status === EReceiveStatus.RECEIVED;
    fill(this, {
      lbTitle: getTxt(EXlsName.TXT_DESC, txtDesc),
      lbDetail: getTxt(EXlsName.TXT_DESC, txtDesc, 'rule'),
      btnLingQu: { disabled: received, grey: done < needed, click: () => this.claim() },
    });
    part(this, 'goods', GoodsRowView).show(reward, { received });
    this.list.setRows(tasks?.[0] ?? [], (cell, id) => {
      const { num: total = 0, txtDesc: text } = bountyTaskRow(id) ?? {};
      // A claimed bounty carries no progress, and all of its tasks are complete.
      const cur = innerArr.find((task) => task.id === id)?.cur ?? total;
      fill(cell, {
        title: { text: getTxt(EXlsName.TXT_DESC, text, 'desc'), color: cur >= total ? ink.darkGood : ink.dark },
        progress: `${cur}/${total}`,
        check: cur >= total,
      });
    });
  }

  private claim(): void {
    const { id, cityId, cur, total } = this.bounty;
    if (cityId > wanJieMgr.worldIdMax) return gui.tidTip('LYZCXUANSHANGDETAIL_2');
    if (cur < total) return gui.tidTip('LYZCXUANSHANGDETAIL_0');
    if (!this.isWaiting) this.waitFor(wjCity.lingJiang({ id, num: 0 }));
  }
}
