import { EBtnShow, gd, gui, gutil_char, isShowActiv, sprintf_g } from '@/game';
import { CountdownView, type ETapButtonGroup, ETileListView, fill, part, TapPage } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { activityMgr } from '@/activities/activityMgr';
import { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { ERankingType } from '@/core/constants/rankings';
import { addDays } from '@/core/time/days';
import type { OtherPlayer } from '@/player/otherPlayer';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { columnTitles, type PfPaiHangBang, SectRow } from '@/ranks/kit';
import { endScreen } from '@/shell/popUps/endScreen';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { uiLink } from '@/shell/links/uiLink';
import { showBoss } from '../kit/bossStage';
import { clockOf, crossServerNote } from '../kit/eventTimes';
import { PlunderRow } from './plunderRow';
import { activityXKRQ, XkrqDot } from './xkrqMgr';
import { EChallengeKind, isSectRanking, rankingsOf, stageLengths, xkrqParams } from './xkrqRules';

const COLUMNS = [-287, -107, 136];

const info = () => ({ fightNum: 0, robNum: 0, ...activityXKRQ.curActivity()?.info });
const isRunning = () => activityXKRQ.curActivity()?.status === EActivityStatus.ACTIVE;
const plunderTs = () => (activityXKRQ.curActivity()?.startTs ?? 0) + 1000 * stageLengths()[0];
const countText = (tid: string, used: number, limit = 0) =>
  sprintf_g(tid, used < limit ? '#65f63e' : '#cd4f4f', used, limit);

/** Where the list has no later occurrence, the next one starts a day after the latest. */
function nextStartTs(): number {
  const items = activityMgr.getByType(EActivityType.XKRQ);
  return items.find(({ startTs }) => startTs > gd.sysTs)?.startTs ?? addDays(items.at(-1)?.startTs ?? 0, 1);
}

/** The invader with the player's counters, above a ranking whose rows can be plundered. */
export class PfActivityXKRQ extends TapPage {
  tabs!: ETapButtonGroup;
  ranking!: PfPaiHangBang;

  private _isCrossServer = false;
  /** True until the first list has been shown. */
  private _isInit = true;
  /** The player whose profile was requested for a plunder. */
  private _targetUid = '';

  override init(): void {
    this._isCrossServer = activityXKRQ.isCrossServerOpen;
    this.on(ActivityEvent.CHANGE, (changes) => {
      if (changes.some(({ type }) => type === EActivityType.XKRQ)) this.showTurn();
    });
    // A turn that began while the connection was down comes with the whole list.
    this.on(ActivityEvent.GET_ACTIVITY, this.showTurn);
    this.on(ActivityEvent.CHANGE_INFO, this.setBossBox);
    this.on(FightEvent.FIGHT_FINISH, () => this.ranking.refreshData());
    // Somebody has plundered the player, or the player reads about it now.
    this.on(RedPointEvent[XkrqDot.RECORD], () => this.ranking.refreshData());
    this.on(ActivityEvent.GET_WORLDBOSS_RANK, ({ type, myRankData, rankData }) => {
      const index = (myRankData?.rank ?? 0) - 1;
      if (this._isInit && type === ERankingType.XKRQ && rankData[index])
        this.scheduleOnce(() => part(this.ranking, 'list', ETileListView).scroll_to(index));
      this._isInit = false;
    });
    this.on(UserEvent.GET_USER_INFO, (data) => {
      const { ce, cardItems, userInfo } = data as OtherPlayer;
      if (!this._targetUid || userInfo?.uid !== this._targetUid) return;
      const ext = JSON.stringify({ uid: this._targetUid });
      this._targetUid = '';
      fightMgr.fight(EFightType.XKRQ, { ext, _$playerInfo: { ce, formation: cardItems, userInfo } });
    });
    fill(this, {
      fightBtn: () => this.fight(),
      btnChallenge: { show: isShowActiv(EBtnShow.LYXKRQCHALLENGE), click: () => this.openGoals() },
      btnRecord: () => gui.openLayer('lyActivityXKRQRecord'),
      btnRewards: () => gui.openLayer('lyActivityXKRQRewards'),
      crossServerTips: crossServerNote(this._isCrossServer, xkrqParams().crossServerDay),
    });
    redPointMgr.setRedPointNode(XkrqDot.RECORD, part(this, 'btnRecord'));
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.DEFAULT } });
    activityXKRQ.getBossInfo();
    this.initShow();
  }

  /** The sects' page shows another list in the meantime, and replies for this one may have been missed. */
  override onTap(): void {
    this.ranking.refreshData();
  }

  private showTurn(): void {
    if (activityXKRQ.isCrossServerOpen === this._isCrossServer) this.initShow();
    else endScreen(this, 'LYACTIVITYXKRQ_2', () => gui.closeLayer('lyActivityXKRQ'));
  }

  private initShow(): void {
    const names = gutil_char<string[]>(this._isCrossServer ? 'LYACTIVITYXKRQ_3' : 'LYZMBOSS_3');
    const types = rankingsOf(this._isCrossServer);
    const shown = names.filter((_name, index) => !isSectRanking(types[index]!) || uiLink.isOffered('lyZMMain'));
    const tab = this._isInit ? Number(this._isCrossServer) : this.tabs.selectIdx;
    this.tabs.setTabs(shown, (index) => this.showRanking(types[index]!), tab);
    this.setBossBox();

    const templates = gutil_char<string[]>('LYZMBOSS_7');
    const untilTs = isRunning() ? activityXKRQ.curActivity()!.endTs : nextStartTs();
    part(this, 'activityTimeLabel', CountdownView).until(untilTs, { template: templates[isRunning() ? 2 : 0] });
    fill(this, { bossTimeLabel: isRunning() });
    if (!isRunning()) return;
    part(this, 'bossTimeLabel', CountdownView).until(plunderTs(), {
      template: gutil_char('XKRQ_PLUNDER_IN'),
      ended: gutil_char('XKRQ_PLUNDER_OPEN'),
      onEnd: () => this.ranking.refreshList(),
    });
  }

  private setBossBox(): void {
    const { fightNum, robNum, monsterTeam } = info();
    const { bossLimit, robLimit } = xkrqParams();
    showBoss(this, monsterTeam?.[0]);
    fill(this, {
      bossSp: !monsterTeam?.length,
      bossCount: countText('LYZMBOSS_8', fightNum, bossLimit),
      bossCount2: countText('LYZMBOSS_9', robNum, robLimit),
      btnChallenge: {
        dot: [EChallengeKind.SINGLE, EChallengeKind.SERVER].some((kind) => activityXKRQ.refreshTaskRewards(kind)),
      },
    });
  }

  private showRanking(type: ERankingType): void {
    const Row = isSectRanking(type) ? SectRow : PlunderRow;
    this.ranking.setValue({
      type,
      force: true,
      ext: this,
      prefaprefab: { item: <Row />, selfItem: <Row own /> },
      tips: columnTitles(gutil_char('LYACTIVITYXKRQ_11')),
      tipsXPos: COLUMNS,
      emptyText: gutil_char(isSectRanking(type) ? 'LYZMBOSS_13' : 'LYZMBOSS_12'),
    });
  }

  /** Opens on the server's goals when only they have something to claim. */
  private openGoals(): void {
    const isDue = (kind: EChallengeKind) => activityXKRQ.refreshTaskRewards(kind);
    gui.openLayer('lyXKRQChallenge', { idx: Number(isDue(EChallengeKind.SERVER) && !isDue(EChallengeKind.SINGLE)) });
  }

  private fight(): void {
    const { fightNum, monsterTeam } = info();
    if (!isRunning()) gui.tidTip('LYZMBOSS_19');
    else if (fightNum >= (xkrqParams().bossLimit ?? 0)) gui.tidTip('LYZMBOSS_16');
    else if (!monsterTeam?.length) gui.tidTip('NET_INVALID_PARAM');
    else fightMgr.fight(EFightType.XKRQ, { monsterTeam, id: 1 });
  }

  plunder(uid: string): void {
    if (info().robNum >= (xkrqParams().robLimit ?? 0)) return gui.tidTip('LYZMBOSS_21');
    if (gd.sysTs < plunderTs()) return gui.tidTip('XKRQ_PLUNDER_LATER', clockOf(plunderTs()));
    this._targetUid = uid;
    userMgr.requestOtherUser(uid, EFormationType.DEFAULT, false);
  }
}
