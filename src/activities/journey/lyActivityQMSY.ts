import { EXlsName, gd, type Goods, gnet, goodsOf, gui, gutil_char, gxls, rowsOf, sprintf_g } from '@/game';
import {
  type CountdownView,
  createDialog,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { uiLink } from '@/shell/links/uiLink';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import type { QmsyRow } from '../tables/activityRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityQMSY: void;
  }
}
declare module '../tables/activityRows' {
  interface QmsyRow {
    /** GLOBAL_REWARD ids: for everybody, and for owners of the token. */
    common: number;
    reward: number;
  }
}

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;

/** The road is lit this far before anybody has set out. */
const FIRST_LIGHT = 0.04;

const serverCount = () => gxls.getter.getPointType(EPointKey.QMSY_NUM, EPointCycleType.FOREVER);

interface Tier {
  row: QmsyRow;
  free: EReceiveStatus;
  paid: EReceiveStatus;
}

/** The great journey: its tiers open as more tokens of god travel are bought on the server. */
export class LyActivityQMSY extends UIBase {
  content!: Node;
  countdown!: CountdownView;
  list!: ETileListView<Tier>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYACTIVITYQMSY_0' });
    // The token may be bought, or the last tier opened by others, while the dialog is open.
    this.on([NormalActivityEvent.REFRESH_QMSY, NormalActivityEvent.DATA], () => this.refresh());
    this.on(PointEvent.CHANGE, () => pointMgr.isChanged(serverCount()) && this.refresh());
    this.refresh(false);
  }

  private tiers(): Tier[] {
    const { payed, freeIds, payedIds } = activityNormal.getQMSYData();
    const tiers = rowsOf(EXlsName.QUAN_MIN_SHEN_YOU).map((row): Tier => {
      const isOpen = pointMgr.check(row.point, row.para);
      return {
        row,
        free: freeIds.includes(row.id) ? RECEIVED : isOpen ? FINISHED : UNFINISHED,
        paid: payedIds.includes(row.id) ? RECEIVED : payed ? FINISHED : UNFINISHED,
      };
    });
    return tiers.sort((a, b) => Number(a.paid === RECEIVED) - Number(b.paid === RECEIVED) || a.row.id - b.row.id);
  }

  private refresh(keepPos = true): void {
    const count = pointMgr.get(serverCount());
    const last = Math.max(1, ...rowsOf(EXlsName.QUAN_MIN_SHEN_YOU).map(({ para }) => para));
    const share = Math.min(1, FIRST_LIGHT + (1 - FIRST_LIGHT) * (count / last));
    fill(this, { count: sprintf_g('LYACTIVITYQMSY_1', count), road: { progress: share } });
    const road = part(this, 'road');
    part(this, 'traveller').x = road.x + (share - 0.5) * road.width;
    this.countdown.until(activityNormal.getQMSYData().endTs, {
      template: gutil_char('PFXIANSHISHENGXING_3'),
      ended: gutil_char('LYJZFYMAIN_23'),
    });
    this.list.setRows(this.tiers(), this.drawTier, { keepPos });
  }

  private drawTier(cell: TileNode, { row, free, paid }: Tier): void {
    const [[id, num]] = goodsOf(row.common) as [Goods];
    const claim = () => this.claim(row.id);
    setItemInfo({ item: part(cell, 'pfItem'), id, num, cb: () => (free === FINISHED ? claim() : showItemDetail(id)) });
    part(cell, 'reward', GoodsRowView).show(goodsOf(row.reward), { received: paid === RECEIVED });
    const isOpen = free !== UNFINISHED;
    fill(cell, {
      desc: sprintf_g('LYACTIVITYQMSY_4', row.para),
      'pfItem/mask': free === RECEIVED,
      'pfItem/gou': free === RECEIVED,
      'pfItem/dot': free === FINISHED,
      has: paid === RECEIVED,
      btnBuy: { show: paid === UNFINISHED, click: () => this.buyToken() },
      btnGet: { show: paid === FINISHED && isOpen, click: claim },
      btnNo: { show: paid === FINISHED && !isOpen, click: () => gui.tidTip('LYACTIVITYQMSY_3', row.para) },
    });
  }

  /** A token bought after the end would earn nothing here. */
  private buyToken(): void {
    if (activityNormal.getQMSYData().endTs > gd.sysTs) uiLink.goto(RechargeLink.PRIVILEGE);
    else gui.tidTip('LYJZFYMAIN_23');
  }

  private claim(id: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(NormalActivityProto.QMSY_RECEIVE, { id }));
  }
}
