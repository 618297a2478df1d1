import { convertNum, gd, gnet, gui, gutil_char, sprintf_g, type Success, thisHour } from '@/game';
import { type CountdownView, fill, type Node, part, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { checkFormation } from '@/cards/formation/checkFormation';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { ERankingType } from '@/core/constants/rankings';
import { byLanguage } from '@/core/text/byLanguage';
import { PfPlayerModelBig } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { LLArenaEvent } from '../arenaProto';
import { JzjxDot, jzjxgr } from './jzjxMgr';
import { EBuyTime, EJZJXOpenState, JzjxEvent, JzjxProto } from './jzjxProto';
import { challengesForSale } from './jzjxRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZJXMain: void;
  }
}

type Rival = NonNullable<Success<typeof JzjxProto.GETPKLIST>['data']['list']>[number];

const SHOP_LINK = 3165;

/** Whether the ladder is open; a tip names the time of its next opening. */
function checkOpen(): boolean {
  if (jzjxgr.state === EJZJXOpenState.RUNNING) return true;
  const start = new Date(jzjxgr.data.startTs ?? 0);
  const weekday = gutil_char<string[]>('WEEKDAYS')[start.getDay()];
  gui.tidTip('LYJZJXMAIN_4', `${weekday}${byLanguage('', ' at ')}${start.getHours()}`);
  return false;
}

/** The stair on which each opponent stands one step above the next. */
export class LyJZJXMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  countdown!: CountdownView;
  steps!: Node;

  override onInit(): void {
    this.on([JzjxEvent.SWEEP, JzjxEvent.BUYCHALLENGETIME], this.showTries);
    // It also comes when another player has taken this one's place.
    this.on(LLArenaEvent.UPDATEDETA, () => {
      this.showTries();
      this.requestPlace();
    });
    // This one follows a reconnection, before which the replies may have been lost.
    this.on(LLArenaEvent.GETLLOPEN, () => {
      this.showTries();
      this.reload();
    });
    this.on(JzjxEvent.GETINFO, () => {
      this.showCountdown();
      this.reload();
    });
    this.on(JzjxEvent.GETPKLIST, ({ data }) => void (data.list && this.showRivals(data.list)));
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (body.types?.[0] === ERankingType.JZJX) this.showRank(data.data?.[0]?.myRankData?.rank);
    });
    this.on(FightEvent.FIGHT_CLOSE, ({ type, result }) => {
      if (type !== EFightType.JZJX) return;
      if (result) this.reload();
      this.showTries();
    });
    // A refused duel often means that the realm has offered other opponents since.
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => void (type === EFightType.JZJX && this.reload()));
    const { JZJX: type } = EFightType;
    fill(this, {
      btnRank: () => gui.openLayer('lyJZJXRank'),
      btnRank123: () => gui.openLayer('lyJZJXRank123'),
      btnRecord: () => gui.openLayer('lyXDZDMyDetail', { type, subFightType: EFightSubType.JZJX }),
      btnShop: () => uiLink.open(SHOP_LINK),
      btnOthers: () => void (checkOpen() && this.reload()),
      btnAdd: () => void (checkOpen() && this.offerChallenges()),
      btnSweep: () => void (checkOpen() && this.sweep()),
    });
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.PVP, type } });
    redPointMgr.setRedPointNode(JzjxDot.LIKES, part(this, 'btnRank123'));
    redPointMgr.setRedPointNode(JzjxDot.FREE, part(this, 'btnSweep'));
    this.showRivals([]);
    fill(this, { nobody: false, myRank: '' });
    this.showTries();
    this.showCountdown();
    this.reload();
    // The opponents stay, since the player may be about to choose one.
    this.followTime(thisHour, this.requestPlace);
  }

  private reload(): void {
    if (jzjxgr.state === EJZJXOpenState.RUNNING) this.requestRivals();
    else this.showRivals([]);
    this.requestPlace();
  }

  private requestPlace(): void {
    sjRankingMgr.getRankingData([ERankingType.JZJX], 0, 0);
  }

  private requestRivals(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(JzjxProto.GETPKLIST, {}));
  }

  private showCountdown(): void {
    const { startTs = 0, endTs = 0 } = jzjxgr.data;
    const isRunning = gd.sysTs >= startTs;
    this.countdown.until(isRunning ? endTs : startTs, {
      template: gutil_char(isRunning ? 'LYJZJXBUY_2' : 'LYJZJXBUY_3'),
      ended: '',
      onEnd: () => gnet.query(JzjxProto.GETINFO, {}),
    });
  }

  private showTries(): void {
    fill(this, { tries: sprintf_g('LYJZJXBUY_4', jzjxgr.freeTimes) });
  }

  private showRank(rank = -1): void {
    fill(this, { myRank: sprintf_g('LYJZJXMAIN_0', rank >= 0 ? rank : gutil_char('sameless_69')) });
  }

  private showRivals(list: readonly Rival[]): void {
    // A double click passes over nobody unseen.
    input.cover();
    const sorted = list.toSorted((a, b) => (a.rank ?? 0) - (b.rank ?? 0));
    this.steps.children.forEach((step, index) => {
      const rival = sorted[index];
      step.active = !!rival;
      if (rival) this.drawRival(step, rival);
    });
    fill(this, { nobody: !list.length && jzjxgr.state === EJZJXOpenState.RUNNING });
  }

  private drawRival(step: Node, rival: Rival): void {
    const { rank = -1, userInfo = {}, ce = 0 } = rival;
    fill(step, {
      figureArea: () => userMgr.requestOtherUser(userInfo.uid ?? '', EFormationType.PVP),
      rank: rank >= 0 ? sprintf_g('LYJZJXMAIN_1', rank) : gutil_char('sameless_163'),
      lv: levelNameOf(userInfo.lv),
      userName: userInfo.name ?? '',
      power: convertNum(ce),
      btnDuel: () => void (checkOpen() && this.challenge(rival)),
    });
    const figure = part(step, 'pfPlayerModelBig', PfPlayerModelBig);
    figure.init(userInfo);
    figure.fadeIn();
  }

  /** Without challenges left it offers some, and then goes on with the same opponent. */
  private challenge(rival: Rival): void {
    if (jzjxgr.freeTimes <= 0) return this.offerChallenges(() => this.challenge(rival));
    fightMgr.fight(EFightType.JZJX, { _$playerInfo: rival, ext: JSON.stringify({ uid: rival.userInfo?.uid }) });
  }

  private offerChallenges(then?: () => void): void {
    if (!challengesForSale(jzjxgr.data)) return gui.tidTip('LYJZJXBUY_6');
    const cb = (num: number) => this.waitFor(jzjxgr.buyChallenges(num), () => void (jzjxgr.freeTimes && then?.()));
    gui.openLayer('lyJZJXBuy', { type: EBuyTime.JZJX, cb });
  }

  private sweep(): void {
    if (this.isWaiting || !checkFormation(EFightType.JZJX, EFormationType.PVP)) return;
    if (jzjxgr.freeTimes <= 0) return this.offerChallenges();
    this.waitFor(gnet.request(JzjxProto.SWEEP, {}));
  }
}
