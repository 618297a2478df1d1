import {
  convertNum,
  convertSecondToTime,
  convertSecondToTime3,
  gd,
  gnet,
  gui,
  gutil_char,
  gxls,
  sprintf_g,
  thisHour,
} from '@/game';
import { type CountdownView, type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import type { jm } from '@/net/proto/messages';
import { serverNameOf } from '@/ranks/rankTexts';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { needsSect } from '../../needsSect';
import { ZongMenEvent } from '../../sectEvents';
import { zmIconById } from '../../sectHelpers';
import { zongMenMgr } from '../../zongMenMgr';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarMain: void;
  }
}

type Participant = jm.warHandler.WarBrief;

/** The way into the sect war: who takes part, and how long it lasts. */
export class LyZMWarMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  svList!: ETileListView<Participant>;
  endtime!: CountdownView;
  nextTime!: CountdownView;

  private items: Participant[] = [];
  private withinGroup = false;

  override onInit(): void {
    needsSect(this);
    this.on(TimeTriggerEvent.H_24, this.showTimes);
    // The war may end for the sect while the screen is open.
    this.on(ZongMenEvent.UPDATE_DETAIL, this.showStart);
    this.on(ZMWarEvent.GETJOINGROUPS, ({ data }) => this.showSects(data.joinGroups ?? []));
    fill(this, { btnStart: () => this.enter(), btnDetail: () => gui.openLayer('lyJMInfoShowLayer') });
  }

  override init(): void {
    this.showTimes();
    this.askForSects();
    this.followTime(thisHour, this.askForSects);
  }

  private askForSects(): void {
    this.waitFor(gnet.query(ZMWarProto.GETJOINGROUPS, {}));
  }

  private showTimes(): void {
    this.showWeek();
    this.showHours();
  }

  private showWeek(): void {
    const { startTs, endTs } = zMWarMgr.openInterVal;
    const isOn = startTs <= gd.sysTs && gd.sysTs <= endTs;
    this.endtime.until(isOn ? endTs : startTs, {
      template: gutil_char(isOn ? 'LYZMWARMAIN_1' : 'LYZMWARMAIN_4'),
      format: convertSecondToTime3,
      onEnd: () => {
        zMWarMgr.fixOpenInterVal();
        this.showTimes();
      },
    });
    this.showStart();
  }

  private showStart(): void {
    const hasOutcome = zongMenMgr.isSettle && !this.isBetweenWars;
    fill(this, { btnStart: { tid: hasOutcome ? 'ZMWAR_RESULT' : 'ZMWAR_ENTER' } });
  }

  private get isBetweenWars(): boolean {
    const { startTs, resetTs } = zMWarMgr.openInterVal;
    return resetTs <= gd.sysTs && gd.sysTs < startTs;
  }

  private showHours(): void {
    const { startTs, endTs } = zMWarMgr.timeInterVal;
    const hasBegun = gd.sysTs > zMWarMgr.openInterVal.startTs;
    const isOn = hasBegun && startTs <= gd.sysTs && gd.sysTs <= endTs;
    fill(this, { beacon: isOn });
    if (!hasBegun) return this.nextTime.until(0, { ended: gutil_char('LYZMWARMAIN_5') });
    this.nextTime.until(isOn ? endTs : startTs, {
      template: gutil_char(isOn ? 'LYZMWARMAIN_3' : 'LYZMWARMAIN_2'),
      format: convertSecondToTime,
      onEnd: () => {
        zMWarMgr.fixACTInterVal();
        this.showHours();
      },
    });
  }

  private showSects(sects: Participant[]): void {
    this.items = sects;
    this.withinGroup = sects.some(({ id }) => id === zongMenMgr.id);
    this.svList.setRows(sects, this.drawSect, { keepPos: true });
    this.showStart();
  }

  private drawSect(cell: TileNode, { id, sid = 0, name = '', ce = 0, icon }: Participant): void {
    fill(cell, {
      crest: { frame: zmIconById(icon) },
      serverName: sprintf_g('sameless_134', `${serverNameOf(sid)} ${sid}`),
      jmName: name,
      'layout/ce': convertNum(ce),
      own: id === zongMenMgr.id,
    });
  }

  private enter(): void {
    if (zongMenMgr.warGroupId <= 0 && !this.withinGroup) {
      const isFull = this.items.length > gxls.getter.getJmConfig().funNum;
      return gui.tidTip(isFull ? 'LYZMWARBUID_26' : 'LYZMWARBUID_32');
    }
    if (this.isBetweenWars) return gui.tidTip('LYZMWARBUID_31');
    if (zongMenMgr.isSettle) return zMWarMgr.openSettel();
    if (gd.sysTs < zMWarMgr.openInterVal.startTs) return gui.tidTip('LYZMWARMAIN_5');
    gui.openLayer('lyZMWarMap');
    gui.closeLayer(this);
  }
}
