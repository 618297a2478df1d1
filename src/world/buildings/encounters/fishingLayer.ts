import { convertSecondToTime7, EXlsName, gd, getTxt, type Goods, gui, gutil_char, gxls, sprintf } from '@/game';
import { fill, part, tween } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { input } from '@/engine/input/input';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { CostLineView } from '@/items/kit';
import type { RewardItem } from '@/net/proto/messages';
import { DiaoYuStatus } from '../../worldTypes';
import { newestLine } from '../buildingRules';
import { EncounterLayer, type EncounterSource } from './encounterLayer';

export interface Pond extends EncounterSource {
  /** Whether the screen also names the catch when the time ran out and the rod was lifted by itself. */
  namesLateCatch?: boolean;
  /** What the next cast costs. */
  cost?(this: void): Goods[];
  cast(this: void): PendingRequest;
  /** Lifts the rod at a line of the log. */
  lift(
    this: void,
    lineId: number,
  ): PendingRequest<
    'world.buildingHandler.doQiYuEvent' | 'world.playHandler.getFishReward' | 'main.sskjHandler.getFishReward'
  >;
}

const { KAISHI, QIGAN, QIGANJIESU, SHIJIANJIESU } = DiaoYuStatus;
/** The TXT_DESC row with the instructions and the text for a cast that has run out. */
const RULES = 9000;
/** Indexes of the result marks. */
const [CAUGHT, TIME_OVER, NOTHING] = [0, 1, 2];

/** Fishing: the log reveals a line every few seconds, and the line at which the rod is lifted decides the catch. */
export abstract class FishingLayer<Options extends object> extends EncounterLayer<Pond, Options> {
  private currStatus = KAISHI;
  /** Index of the newest revealed line. */
  private lastIdx = -1;

  protected override begin(): void {
    fill(this, { btnOk: () => this.onMainButton() });
    this.resume();
  }

  override update(): void {
    if (this.currStatus !== QIGAN || this.isWaiting) return;
    const { endTs = 0, riZhiIds = [] } = this.state ?? {};
    const leftMs = endTs - gd.sysTs;
    const newest = newestLine(leftMs);
    if (newest !== this.lastIdx) {
      this.lastIdx = newest;
      const labels = part(this, 'nLayoutRiZhi').children;
      const shown = riZhiIds.slice(0, newest + 1).slice(-labels.length);
      labels.forEach((label, index) => {
        fill(label, { '.': getTxt(EXlsName.TXT_WORLD_FISH, shown[index], 'desc') });
        label.opacity = index === shown.length - 1 ? 255 : 130;
      });
      this.stir(riZhiIds[newest]);
    }
    if (leftMs > 0) return fill(this, { lbTime: convertSecondToTime7(Math.ceil(leftMs / 1000), true) });
    this.controlStatus(SHIJIANJIESU, getTxt(EXlsName.TXT_DESC, RULES, 'rule'), TIME_OVER);
    this.lift();
  }

  /** Pulls at the float. The better the catch would be now, the deeper it sinks and the wider the rings grow. */
  private stir(lineId: number | undefined): void {
    const strength = gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, lineId)?.catch ?? 0;
    const depth = 8 + strength * 6;
    tween(part(this, 'float')).by(0.12, { y: -depth }).by(0.3, { y: depth }).start();
    tween(part(this, 'rings'))
      .to(0.4, { scale: 0.35 + strength * 0.25 })
      .start();
  }

  /** Goes on with a cast that is still running, and otherwise offers a new one. */
  private resume(): void {
    if (!this.state) return gui.closeLayer(this);
    this.lastIdx = -1;
    if (gd.sysTs < (this.state.endTs ?? 0)) this.controlStatus(QIGAN);
    else this.controlStatus(KAISHI, getTxt(EXlsName.TXT_DESC, RULES, 'desc'));
  }

  private controlStatus(status: DiaoYuStatus, desc = '', mark?: number): void {
    this.currStatus = status;
    // The same button casts and lifts, and a double click must not do both.
    input.cover();
    const isCast = status === QIGAN;
    part(this, 'cost', CostLineView).show((status === KAISHI && this.source.cost?.()) || []);
    fill(this, {
      btnOk: { tid: status === KAISHI ? 'LYDYMAIN_0' : isCast ? 'LYDYMAIN_1' : 'LYDYMAIN_2' },
      lbDesc: desc,
      nLayoutRiZhi: isCast,
      nTime: isCast,
      float: isCast,
      nStatus: { show: mark !== undefined, text: gutil_char<string[]>('FISHING_MARKS')[mark ?? 0] },
    });
    tween(part(this, 'rod'))
      .to(0.4, { angle: isCast ? -24 : 0 }, { easing: 'backOut' })
      .start();
  }

  private onMainButton(): void {
    if (this.isWaiting) return;
    if (this.currStatus === KAISHI) this.cast();
    else if (this.currStatus === QIGAN) this.lift();
    else gui.closeLayer(this);
  }

  private cast(): void {
    if (!part(this, 'cost', CostLineView).check()) return;
    const resume = () => this.resume();
    this.waitFor(this.source.cast(), resume, resume);
  }

  private lift(): void {
    const lineId = this.state?.riZhiIds?.[Math.max(0, this.lastIdx)];
    if (!lineId) return this.resume();
    this.waitFor(
      this.source.lift(lineId),
      ({ data: { reward = [] } }) => {
        if (this.currStatus === QIGAN || this.source.namesLateCatch) this.showCatch(lineId, reward);
        this.source.pay(reward);
      },
      () => this.resume(),
    );
  }

  private showCatch(lineId: number, reward: RewardItem[]): void {
    const caught = reward.map(({ id = 0, num }) => `${getItemNameByID(id)}*${num}`).join(', ');
    const outcome = sprintf(getTxt(EXlsName.TXT_WORLD_FISH, lineId, 'result'), caught);
    this.controlStatus(QIGANJIESU, outcome, reward.length ? CAUGHT : NOTHING);
  }
}
