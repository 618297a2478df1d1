import { convertNum, EXlsName, getTxt, gui, gutil_char, gxls, sprintf } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView } from '@/items/kit';
import { PfHeadInfo } from '@/player/head';
import { SJRankingEvent } from '../rankTypes';
import { type RankAchievement, sjRankingMgr } from '../sjRankingMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySJRankingReward: { type: ERankingType };
  }
}

/** The list stops scrolling this many rows before its end. */
const ROWS_IN_VIEW = 5;

/** The server-wide firsts of one ranking, and their rewards. */
export class LySJRankingReward extends UIBase {
  content!: Node;
  list!: ETileListView<RankAchievement>;

  private _type = ERankingType.CE;

  override init({ type }: Layers['lySJRankingReward']): void {
    this._type = type;
    createDialog({ content: this.content, host: this, tid: 'LYSJRANKINGREWARD_1' });
    this.on([SJRankingEvent.GET_ACHIEVEMENTS, SJRankingEvent.RECEIVE_ACHIEVEMENT], () => this.refresh(true));
    this.refresh(false);
    this.waitFor(sjRankingMgr.getAchievements([type]), () => this.refresh(false));
  }

  private refresh(keepPos: boolean): void {
    const type = this._type;
    const rows = sjRankingMgr.getUAchievementsByType(type);
    const canClaim = sjRankingMgr.checkRedPoint(type);
    fill(this, {
      btnAll: { grey: !canClaim, click: () => (canClaim ? this.claim({ type }) : gui.tidTip('sameless_146')) },
    });
    this.list.setRows(rows, this.drawRow, { keepPos });
    const firstOpen = rows.findIndex(({ id }) => !sjRankingMgr.isClaimed(type, id));
    if (!keepPos) this.list.scroll_to(Math.max(0, Math.min(firstOpen, rows.length - ROWS_IN_VIEW)));
  }

  private claim(which: Parameters<typeof sjRankingMgr.receiveAchievement>[0]): void {
    if (!this.isWaiting) this.waitFor(sjRankingMgr.receiveAchievement(which));
  }

  private drawRow(cell: TileNode, { id = 0, score = 0, userInfo }: RankAchievement): void {
    const { txtDesc, reward = [] } = gxls.getter.getByIdAndName(EXlsName.RANK_ACHIEVEMENT, id) ?? {};
    const isReached = !!userInfo?.uid;
    const received = sjRankingMgr.isClaimed(this._type, id);
    part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? null);
    part(cell, 'goods', GoodsRowView).show(reward, { received });
    fill(cell, {
      title: getTxt(EXlsName.TXT_DESC, txtDesc),
      desc: sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), convertNum(score)),
      holder: isReached ? (userInfo.name ?? '') : gutil_char('LYSJRANKINGMAIN_2'),
      btnClaim: { show: isReached && !received, click: () => this.claim({ id }) },
      stamp: received,
      unreached: !isReached,
    });
  }
}
