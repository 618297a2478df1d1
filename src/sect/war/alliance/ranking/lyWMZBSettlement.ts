import { EXlsName, getTxt, gutil_char, gxls, sprintf } from '@/game';
import { fill, type Layers, type Node, UIBase } from '@/ui';
import { zmIconById } from '../../../sectHelpers';
import { zongMenMgr } from '../../../zongMenMgr';
import { byPlace, citiesIn, groupOf, isInStage } from '../cityGroups';
import { pointsOfPlace } from '../roundPoints';
import { roundName } from '../schedule/lyWMZBSchedule';
import { wmzbMgr } from '../wmzbMgr';
import { EIsWindowStatus, EWMZBCityWarStage } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBSettlement: {
      type: EIsWindowStatus;
      /** The sect's place among all sects, and its points. */
      myRank: number;
      score: number;
    };
  }
}

const { Low, Medium, High } = EWMZBCityWarStage;
const STAGES = [High, Medium, Low];
const [RISEN, NOT_RISEN, FOUGHT_LAST, FOUGHT, WATCHED] = [294001, 294002, 294003, 294004, 294005];
/** How many of a group rise if the table doesn't say. */
const RISING = 6;

/** The place of the player's city in its group of a stage; 0 if it isn't there. */
function placeIn(stage: EWMZBCityWarStage): number {
  const own = wmzbMgr.getSelfCityInfo();
  if (!own || !isInStage(own, stage)) return 0;
  const group = citiesIn(wmzbMgr.getJmCityInfoList() ?? [], stage, groupOf(own, stage));
  return byPlace(group, stage).findIndex(({ id }) => id === own.id) + 1;
}

/** The last stage that the player's city has reached. */
function lastStage(): EWMZBCityWarStage {
  const own = wmzbMgr.getSelfCityInfo();
  return STAGES.find((stage) => own && groupOf(own, stage) > 0) ?? Low;
}

/** Tells the player once how a round, or the war, has ended for the sect. */
export class LyWMZBSettlement extends UIBase {
  rays!: Node;

  override init({ type, myRank, score }: Layers['lyWMZBSettlement']): void {
    wmzbMgr.sendWindowOpenRequest(type);
    fill(this, { crest: { frame: zmIconById(zongMenMgr.getData().icon) } });
    if (type === EIsWindowStatus.HIGH) this.showFinal(myRank, score);
    else this.showRound(type === EIsWindowStatus.LOW ? Low : Medium, myRank);
  }

  private showFinal(myRank: number, score: number): void {
    const stage = lastStage();
    const place = placeIn(High);
    const isLast = stage === High;
    this.write('LYWMZB_FINAL', isLast ? FOUGHT_LAST : FOUGHT, {
      name: [roundName(stage - 1)],
      desc: [myRank],
      rule: isLast ? [place, pointsOfPlace(High, place), score] : [myRank, score],
    });
  }

  private showRound(stage: EWMZBCityWarStage, myRank: number): void {
    const rising = gxls.getter.getYyzcBaseConfig().wmzbRiseCill?.[stage - 1]?.[2] ?? RISING;
    const place = placeIn(stage);
    const hasRisen = place >= 1 && place <= rising;
    this.rays.active = hasRisen;
    // Whoever was out before this round has no place in it.
    const row = hasRisen ? RISEN : place ? NOT_RISEN : WATCHED;
    this.write(hasRisen ? 'LYWMZB_RISEN' : 'LYWMZB_NOT_RISEN', row, {
      name: [roundName(stage)],
      desc: [rising],
      rule: [place, pointsOfPlace(stage, place), myRank],
    });
  }

  private write(title: string, row: number, args: Record<'name' | 'desc' | 'rule', unknown[]>): void {
    const text = (field: keyof typeof args) => sprintf(getTxt(EXlsName.TXT_DESC, row, field), ...args[field]);
    const [place, points] = args.rule;
    fill(this, {
      numbers: !!place,
      'place/num': String(place),
      'place/caption': { tid: row === FOUGHT ? 'WMZB_PLACE' : 'WMZB_GROUP_PLACE' },
      'points/num': String(points),
      'ribbon/title': gutil_char(title),
      lbTitle1: text('name'),
      lbTitle2: text('desc'),
      lbDesc: text('rule'),
    });
  }
}
