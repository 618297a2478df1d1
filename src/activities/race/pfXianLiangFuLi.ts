import { gnet, thisHour } from '@/game';
import { type ETileListView, part, TapPage, type TileNode } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import type { RankTaskRow } from '../tables/activityRows';
import { PfRankReward } from './pfRankReward';
import { giftsOf } from './raceKinds';
import type { RaceLampsView } from './raceLamps';

const { GET_XFCB_CURRENTINFO, GET_XFCB_GETRECORDS, GET_XFCB_RECEIVEFL, CHANGE } = NormalActivityEvent;

/** The limited gifts of the kind that runs. Their stock belongs to the whole server. */
export class PfXianLiangFuLi extends TapPage {
  lamps!: RaceLampsView;
  list!: ETileListView<RankTaskRow>;
  private kind = -1;

  override init(): void {
    this.on([GET_XFCB_CURRENTINFO, GET_XFCB_GETRECORDS, CHANGE], this.refresh);
    this.on(GET_XFCB_RECEIVEFL, this.requestStock);
    endWithRows(this.list);
    this.refresh();
    this.followTime(thisHour, this.requestStock);
    this.requestStock();
  }

  private requestStock(): void {
    gnet.query(NormalActivityProto.GET_XFCB_GETRECORDS, {});
  }

  private refresh(): void {
    const kind = activityNormal.getkfcbInfo().id;
    const keepPos = kind === this.kind;
    this.kind = kind;
    this.lamps.show(kind);
    this.list.setRows(giftsOf(kind), this.drawGift, { keepPos });
  }

  private drawGift(cell: TileNode, data: RankTaskRow): void {
    part(cell, '.', PfRankReward).setValue({ data, ext: this.kind });
  }
}
