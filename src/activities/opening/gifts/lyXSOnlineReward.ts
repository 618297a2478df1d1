import {
  convertSecondToTime5,
  EMgr,
  EXlsName,
  gmgr,
  gnet,
  goodsOf,
  gutil_char,
  receiveStatus,
  rowsOf,
  sprintf_g,
} from '@/game';
import { ClaimButtonView, fill, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { NormalActivityEvent } from '../../activityEvents';
import { NormalActivityProto } from '../../activityProto';
import { activityNormal } from '../../normal/activityNormal';
import type { OnlineRewardRow } from '../../tables/activityRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSOnlineReward: void;
  }
}

/** The distance between two gifts. */
export const STEP = 165;

/** Gifts for the time spent in the game since the character was created. */
export class LyXSOnlineReward extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  private reached = -1;

  override init(): void {
    this.on([NormalActivityEvent.ONLINE_REWARD, NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], this.drawGifts);
    this.burn();
    this.schedule(this.burn, 1);
  }

  private get seconds(): number {
    return gmgr.get(EMgr.USER).onlineMs / 1000;
  }

  private drawGifts(): void {
    const rows = rowsOf(EXlsName.ONLINE_REWARD);
    showRows(part(this, 'gifts'), rows, (gift, row, index) => this.drawGift(gift, row, index));
  }

  private drawGift(gift: Node, { id, time, reward }: OnlineRewardRow, index: number): void {
    const status = receiveStatus(this.seconds / 60, time, activityNormal.onlineReward().receivedIds.includes(id));
    gift.y = (2.5 - index) * STEP;
    fill(gift, { minutes: sprintf_g('ONLINE_GIFT_MINUTES', time) });
    part(gift, 'goods', GoodsRowView).show(goodsOf(reward), { received: status === EReceiveStatus.RECEIVED });
    part(gift, 'claim', ClaimButtonView).show({ status, onClaim: () => this.claim(id) });
  }

  /** Moves the ember between the gifts: each stretch of the stick lasts until the next one. */
  private burn(): void {
    const times = rowsOf(EXlsName.ONLINE_REWARD).map(({ time }) => 60 * time);
    const { seconds } = this;
    const next = times.findIndex((time) => time > seconds);
    const reached = next < 0 ? times.length : next;
    const before = times[reached - 1] ?? 0;
    const share = next < 0 ? 0 : (seconds - before) / (times[next]! - before);
    const left = (times.length - reached - share + 0.5) * STEP;
    const length = Math.max(0, Math.min(times.length * STEP, left));
    part(this, 'stick').height = length;
    part(this, 'ember').y = length - (times.length / 2) * STEP;
    fill(this, {
      next:
        next < 0
          ? gutil_char('ONLINE_GIFT_ALL')
          : sprintf_g('ONLINE_GIFT_NEXT', convertSecondToTime5(times[next]! - seconds)),
      total: sprintf_g('ONLINE_GIFT_TEXT', Math.floor(seconds / 60)),
    });
    if (reached !== this.reached) this.drawGifts();
    this.reached = reached;
  }

  private claim(id: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(NormalActivityProto.ONLINE_REWARD, { ids: [id] }));
  }
}
