import { convertNum, convertSecondToTime, gd, gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { userMgr } from '@/player/userMgr';
import { EUserDataType } from '@/player/userRecord';
import { fill, part, showRows, TapPage } from '@/ui';
import { getItemNameByID, getItemSpriteFrameById } from '../../cells/itemLooks';
import { makeMgr } from '../makeMgr';
import { EMakeType, MakeEvent, MakeProto } from '../makeTypes';
import { offerSpeedUp } from '../speedUp';

const type = EMakeType.ITEM_SMELT;
const RULES = 68;
/** How many of the things in the fire are shown. */
const SHOWN = 7;

/** The smelter: shows the running job, and collects it by itself when it is complete. */
export class PfSTRongLian extends TapPage {
  /** The end time of the job that was last asked for, so that a refusal isn't repeated every second. */
  private askedFor = 0;

  override init(): void {
    this.on(MakeEvent.CHOOSEMAKE, () => this.refresh('PFSTRONGLIAN_5'));
    this.on(MakeEvent.SPEEDUP, ({ body }) => body.type === type && this.refresh('PFSTRONGLIAN_3'));
    fill(this, {
      btnSmelt: () => this.smelt(),
      btnSpeedUp: () => (this.endTs ? offerSpeedUp(type) : gui.tidTip('PFSTRONGLIAN_6')),
      btnRules: () => gui.openLayer('lyHelp', { id: RULES }),
      // The powers' screen leads here, so it may be open below this one.
      btnShenTong: () => (gui.checkLayer('lySTMain') ? gui.closeLayer('lySTRongLian') : gui.openLayer('lySTMain')),
    });
    this.schedule(() => this.refresh(), 1);
    this.refresh();
  }

  private get endTs(): number {
    return makeMgr.getMakeData(type)?.endTs ?? 0;
  }

  private refresh(tip?: string): void {
    const { endTs } = this;
    const left = Math.max(0, endTs - gd.sysTs);
    const points = getItemNameByID(gxls.getter.getIdByAttr(EUserDataType.SHEN_TONG_DIAN) ?? 0);
    fill(this, {
      points: sprintf_g('PFSTRONGLIAN_2', points, convertNum(userMgr.shenTong)),
      bar: { progress: endTs ? Math.max(0, 1 - left / (makeMgr.getMakeData(type)?.totalTime || 1)) : 0 },
      time: endTs ? convertSecondToTime(Math.ceil(left / 1000)) : gutil_char('PFSTRONGLIAN_6'),
      btnSmelt: { tid: left ? 'PFSTRONGLIAN_1' : 'PFSTRONGLIAN_0' },
      fire: left > 0,
    });
    if (left) this.drawThings();
    if (tip) gui.tidTip(tip);
    if (endTs && !left && endTs !== this.askedFor) this.receive();
  }

  private drawThings(): void {
    const things = makeMgr.getMakeData(type)?.smelted ?? [];
    showRows(part(this, 'things'), things.slice(0, SHOWN), (thing, id) =>
      fill(thing, { icon: { frame: getItemSpriteFrameById(id) } }),
    );
  }

  private receive(): void {
    if (this.isWaiting) return;
    this.askedFor = this.endTs;
    this.waitFor(gnet.request(MakeProto.RECEIVEMAKE, { type }), () => this.refresh());
  }

  private smelt(): void {
    if (this.endTs > gd.sysTs) gui.tidTip('PFSTRONGLIAN_1');
    else if (this.endTs) this.receive();
    else gui.openLayer('lySTRongLianSelect');
  }
}
