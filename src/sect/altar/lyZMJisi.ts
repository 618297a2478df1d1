import {
  convertNum,
  EXlsName,
  gd,
  getNumById,
  gnet,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  iconNameOf,
  sprintf,
  sprintf_g,
  timeAgo,
} from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { getDayStartTime } from '@/core/time/days';
import { formatColor } from '@/core/text/richText';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { GoodsRowView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { needsSect } from '../needsSect';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { zmIconById } from '../sectHelpers';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import { sacrificeCost } from './altarRules';
import type { SmokeView } from './smoke';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMJisi: void;
  }
}

interface SacrificeLog {
  id?: number;
  params?: string[];
  ts?: number;
}

/** The sect's altar, where members burn incense for merit and construction. */
export class LyZMJisi extends UIBase {
  content!: Node;
  list!: ETileListView<SacrificeLog>;
  smoke!: SmokeView;

  private _logs: SacrificeLog[] | undefined;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMJISI_0' });
    needsSect(this);
    this.on(ZongMenEvent.JI_SI, () => {
      gui.tidTip('LYZMJISI_4');
      this.showLogs();
      this.showCost();
      this.requestLogs();
    });
    this.on(ZongMenEvent.GET_JI_SI_LOGS, ({ data }) => {
      this._logs = data.logs ?? [];
      this.showLogs();
    });
    this.on([UserEvent.USERINFO_CHANGE, ZongMenEvent.UPDATE_DETAIL, ZongMenEvent.GET_INFO], this.showCost);
    this.on(TimeTriggerEvent.H_24, this.requestLogs);
    part(this, 'goods', GoodsRowView).show(gxls.getter.getJmConfig().jiSiReward);
    fill(this, { btnJiSi: () => this.sacrifice() });
    redPointMgr.setRedPointNode(SectDot.SACRIFICE, part(this, 'btnJiSi'));
    this.showCost();
    this.showLogs();
    this.requestLogs();
  }

  private requestLogs(): void {
    gnet.query(ZongMenProto.GET_JI_SI_LOGS, {});
  }

  private showCost(): void {
    const [item, num] = sacrificeCost(zongMenMgr.jiSiNum);
    fill(this, {
      costIcon: { frame: getItemSpriteFrameById(item) },
      cost: num ? `${formatColor(num, getNumById(item), 1)}/${convertNum(num)}` : gutil_char('sameless_120'),
    });
  }

  private sacrifice(): void {
    const cost = sacrificeCost(zongMenMgr.jiSiNum);
    if (this.isWaiting || !hasEnoughSpends([cost])) return;
    const send = () =>
      this.waitFor(
        gnet.request(ZongMenProto.JI_SI, {}),
        () => {},
        () => this.requestLogs(),
      );
    const [item, num] = cost;
    if (num) gui.confirm(sprintf_g('LYZMJISI_2', `'${iconNameOf(item)}'`, num), send, 'lyZMJisi');
    else send();
  }

  private showLogs(): void {
    this.list.setRows(this._logs, this.drawLog, { keepPos: true });
    const today = getDayStartTime(gd.sysTs);
    const burnt = this._logs?.filter(({ ts = 0 }) => ts >= today) ?? [];
    this.smoke.show(zmIconById(zongMenMgr.icon), burnt.length);
  }

  private drawLog(cell: TileNode, { id, params = [], ts = 0 }: SacrificeLog): void {
    const text = String(gxls.getter.getByIdAndName(EXlsName.TXT_LOG, id)?._desc ?? '');
    const [name = '', num = '', item] = params;
    const itemName = item && getItemNameByID(Number(item));
    fill(cell, {
      txt: itemName ? sprintf(text, name, convertNum(Number(num)), itemName) : sprintf(text, name, num),
      age: timeAgo(ts),
    });
  }
}
