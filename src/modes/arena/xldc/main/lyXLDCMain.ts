/*
 * Runs the ladder's main screen, mostly by listening: requests go out to the managers, and their
 * events redraw the part concerned. Opening the screen draws everything once and asks for
 * opponents and rank; a login or the end of a battle asks for both again. The opponents' request
 * and the rope purchase share one short guard, while the rank is requested without it. The last
 * list of opponents is kept, both to fill the stands and to decide whether the notice for an empty
 * gorge is shown.
 */
import {
  convertNum,
  convertSecondToTime5,
  gd,
  getItemIconByID,
  getNumById,
  goodsOf,
  gui,
  gxls,
  sprintf_g,
  thisHour,
} from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { FormationEvent } from '@/cards/formation/formationTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERankingType } from '@/core/constants/rankings';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { PfPlayerModelBig } from '@/player/head';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { lLArenaMgr } from '../../lLArenaMgr';
import { offerRopes, ropeId } from '../ropes';
import { XldcDot, xldcMgr } from '../xldcMgr';
import { XldcEvent, type XldcRival } from '../xldcProto';
import { FORMATION, type Goal, goalsOf, TEAMS } from '../xldcRules';
import { RivalStandView } from './rivalStand';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCMain: void;
  }
}

const TYPE = ERankingType.XLDC;
const [MARKET, SHOP] = [3004, 3172];
/** Seconds in which neither the opponents nor the purchase can be asked for again. */
const GUARD = 0.5;
const { FINISHED, UNFINISHED } = EReceiveStatus;

/** The ladder's gorge: three opponents across the bridges, and what the week has brought so far. */
export class LyXLDCMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  chests!: MilestoneBarView;

  private rivals: readonly XldcRival[] = [];
  private isGuarded = false;
  /**
   * Set by the first list that has an opponent; from then on the stands change without the drop.
   */
  private hasEntered = false;

  override onInit(): void {
    this.on(XldcEvent.GET_XLDC_PK_LIST, ({ list = [] }) => this.showRivals(list));
    this.on([XldcEvent.OPEN_XLDC_BOX, XldcEvent.XLDC_FIGHT_RESULT_CLOSE], this.showChests);
    this.on(XldcEvent.XLDC_DATA_CHANGE, (change) => {
      // Comparing with undefined matters here: a count that has fallen to 0 must still put out the
      // last lamp.
      if (change?.free !== undefined) this.showFree();
      if (change?.totalFightNum !== undefined) this.showChests();
      // The record also comes when another player has fought a match with this one.
      this.requestPlace();
    });
    this.on(XldcEvent.BUY_XLDC_ITEM, () => gui.tidTip('sameless_98'));
    this.on(BagEvent.BAG_CHANGE, this.showRopes);
    this.on(FormationEvent.SET, this.showPower);
    this.on(TimeTriggerEvent.H_24, this.showFree);
    // Each login brings the times and new counts, also below an open screen.
    this.on(XldcEvent.GET_XLDC_OPEN, this.showWeek);
    // Links lead here between two windows, too.
    this.on(XldcEvent.XLDC_TIME_CHANGE, () => void (xldcMgr.isOpen() && this.reload()));
    this.on(FightEvent.FIGHT_CLOSE, this.reload);
    // This event also answers requests made elsewhere, such as those of the ranking dialog, so the
    // type is checked before the player's row is read.
    this.on(SJRankingEvent.GET_RANKING, ({ body: { types = [] }, data }) => {
      if (types[0] === TYPE) this.showPlace(data.data?.[0]?.myRankData);
    });
    this.bindButtons();

    part(this, 'own/pfPlayerModelBig', PfPlayerModelBig).init();
    this.showPower();
    this.showRopes();
    this.showWeek();
    this.schedule(this.showCountdown, 1);
    this.followTime(thisHour, this.requestPlace);
    xldcMgr.getFormation();
  }

  private showWeek(): void {
    this.showFree();
    this.showChests();
    this.showCountdown();
    this.reload();
  }

  private bindButtons(): void {
    fill(this, {
      btnTask: () => gui.openLayer('lyXLDCTask'),
      btnRank: () => gui.openLayer('lyXLDCRank'),
      btnRecord: () => gui.openLayer('lyXLDCFightRecord'),
      btnDefence: () => this.openDefence(),
      // The shop opens only if the check of the `MARKET` link succeeds.
      btnShop: () => void (uiLink.checkLink(MARKET, true) && uiLink.open(SHOP)),
      btnRefresh: () => this.requestRivals(),
      btnAdd: () => void (this.mayAsk() && offerRopes()),
    });
    redPointMgr.setRedPointNode(XldcDot.TASK, part(this, 'btnTask'));
    redPointMgr.setRedPointNode(XldcDot.FORMATION, part(this, 'btnDefence'));
  }

  /** Returns true at most twice a second. */
  private mayAsk(): boolean {
    if (this.isGuarded) return false;
    this.isGuarded = true;
    // The flag is raised before the timer starts, so a second call in the same frame is refused
    // too. Refreshing and buying share it: a refresh within half a second of a tap on the plus
    // button is dropped.
    this.scheduleOnce(() => (this.isGuarded = false), GUARD);
    return true;
  }

  // --- The player

  private reload(): void {
    this.requestRivals();
    this.requestPlace();
  }

  private requestPlace(): void {
    // Only `myRankData` of the reply is read on this screen, so the range of rows stays at 0 to 0.
    sjRankingMgr.getRankingData([TYPE], 0, 0);
  }

  private showPlace({ rank = 0, score = 0 }: { rank?: number; score?: number } = {}): void {
    // A rank of 0 shows a fixed text instead of a number. The score falls back to the configured
    // one when it is missing or 0.
    fill(this, {
      myRank: rank > 0 ? sprintf_g('LYXLDC_22', rank) : { tid: 'LYXLDC_32' },
      myScore: sprintf_g('LYXLDC_23', score || (gxls.getter.getArenaConfig('xldcScore') ?? 0)),
    });
  }

  private showPower(): void {
    fill(this, { myPower: sprintf_g('LYXLDC_POWER', convertNum(formationMgr.ce(FORMATION))) });
  }

  /** One lamp burns for each free match that is left. */
  private showFree(): void {
    const count = gxls.getter.getArenaConfig('xldcChallCount') ?? 0;
    const free = xldcMgr.freeMatches;
    fill(this, { free: sprintf_g('LYXLDC_21', free) });
    showRows(
      part(this, 'lamps'),
      Array.from({ length: count }, (_, index) => index < free),
      (lamp, isLit, index) => {
        // Centres the row on its node whatever the count: five lamps would stand at -68, -34, 0,
        // 34 and 68.
        lamp.x = 34 * (index - (count - 1) / 2);
        fill(lamp, { '.': { frame: isLit ? 'ladder:lamp' : 'ladder:lamp-out' } });
      },
    );
  }

  private showRopes(): void {
    // Only the first entry of the configured cost is shown; without one, both the item id and the
    // amount become 0.
    const [spent = 0, num = 0] = gxls.getter.getArenaConfig('xldcItemSpend')?.[0] ?? [];
    fill(this, {
      cost: sprintf_g('LYXLDC_18', getItemNameByID(spent), num),
      'ropes/icon': { frame: getItemIconByID(ropeId()) },
      'ropes/num': convertNum(getNumById(ropeId())),
    });
  }

  private openDefence(): void {
    xldcMgr.noteDefenceSeen();
    const powers = Array.from({ length: TEAMS }, (_, team) => formationMgr.ce(FORMATION, team));
    // Opens the first team without any power: powers of 5200, 0 and 0 give tab 1. If every team
    // has some, `indexOf` returns -1, which is raised to tab 0.
    const defaultTab = Math.max(0, powers.indexOf(0));
    gui.openLayer('lyFormationMain', { type: EFightType.XLDC, formationType: FORMATION, defaultTab });
  }

  private showCountdown(): void {
    // The times are in milliseconds, hence the division below: 90000 left are shown as 90 seconds.
    // Outside the opening time, 0 leads to the fixed text.
    const left = xldcMgr.isOpen() ? xldcMgr.getEndTs() - gd.sysTs : 0;
    fill(this, {
      countdown: left > 0 ? sprintf_g('LYXLDC_24', convertSecondToTime5(left / 1000)) : { tid: 'sameless_178' },
    });
  }

  // --- Chests

  private showChests(): void {
    const { totalFightNum = 0, receivedIds } = lLArenaMgr.getXldcData();
    const goals = goalsOf('xldcSessionRewards', totalFightNum, receivedIds);
    // The bar gets the needed number of matches as `activity` too, while the other fields of the
    // goal stay for drawing and tapping the chest.
    const stops = goals.map((goal) => ({ ...goal, activity: goal.need }));
    fill(this, { fought: sprintf_g('LYXLDC_20', totalFightNum) });
    this.chests.show(totalFightNum, stops, (cell, goal, idx) => {
      const { need: value, status } = goal;
      const end = idx === stops.length - 1;
      part(cell, '.', PfBaoXiangItem).init({ value, status, idx, end, cb: () => this.tapChest(goal) });
      fill(cell, { '.': { dot: status === FINISHED } });
    });
  }

  private tapChest({ idx, reward, status }: Goal): void {
    // An unfinished goal previews its reward, a finished one is opened unless an answer is still
    // awaited, and any other status gives a tip. The chests are redrawn by the event that follows
    // the opening, not here.
    if (status === UNFINISHED) gui.openLayer('lyCommonRewardPreview', { rewards: goodsOf(reward) });
    else if (status === FINISHED) void (!this.isWaiting && this.waitFor(xldcMgr.openXldcBox(idx)));
    else gui.tidTip('sameless_1');
  }

  // --- The opponents

  private requestRivals(): void {
    // While the ladder is closed, the stands are emptied at once, without a request and without
    // using up the guard.
    if (!xldcMgr.isOpen()) return this.showRivals([]);
    // Reads `rivals` when it is called, not when it is created, so it judges the list held at that
    // moment.
    const showNobody = () => fill(this, { nobody: !this.rivals.length });
    if (this.mayAsk()) this.waitFor(xldcMgr.getXldcPKList(), undefined, showNobody);
  }

  private showRivals(list: readonly XldcRival[]): void {
    this.rivals = list;
    fill(this, {
      nobody: !list.length,
      'nobody/lb_tip': { tid: xldcMgr.isOpen() ? 'LYXLDC_NOBODY' : 'LYXLDC_14' },
    });
    // The index ties an opponent to a stand. A shorter list hides the remaining stands, and
    // entries beyond the last stand are not shown.
    part(this, 'rivals').children.forEach((stand, index) => {
      const rival = this.rivals[index];
      stand.active = !!rival;
      if (!rival) return;
      const view = part(stand, '.', RivalStandView);
      view.show(
        rival,
        () => gui.openLayer('lyXLDCRivalInfo', { info: rival }),
        () => gui.openLayer('lyXLDCFightReady', { pkInfo: rival }),
      );
      // The one in the middle comes first.
      if (!this.hasEntered) view.drop(index === 1 ? 0.1 : 0.25 + 0.1 * index);
    });
    // Set after the loop, so that every stand of the first filled list drops: the middle one after
    // 0.1 seconds, the left after 0.25 and the right after 0.45. An empty list leaves the entrance
    // for a later one.
    this.hasEntered ||= list.length > 0;
  }
}
