import { EMgr, gd, gmgr, gnet, gui, gxls } from '@/game';
import { ERoute } from '@/core/constants/serverRoutes';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { setDayLocalData } from '@/core/data/dayData';
import { mixins } from '@/core/data/objects';
import { Timer } from '@/core/time/timer';
import { bonusReaders } from '@/growth/cultivation/ownCultivation';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { EChatType } from '@/social/chat/chatTypes';
import { inspiredCards } from './boss/bossRules';
import { jmHongBao } from './redPackets/jmHongBao';
import { SectDot } from './sectDots';
import { SectProto, ZongMenEvent } from './sectEvents';
import { SectRequests } from './sectRequests';
import type { SectApplication, SectBargain, SectData, SectDetail, SectPoints, SectPush, SectSelf } from './sectTypes';
import { warMode } from './war/battle/warMode';
import type { WarWarn } from './war/warTypes';

declare module '@/core/registry' {
  interface Managers {
    zongMen: ZongMenManager;
  }
}

const WAR_MAP = 'lyZMWarMap';
/** The members' common counts, which the points read from here. */
const POINTS = [
  EPointKey.JM_JI_SI_PUBLIC,
  EPointKey.JM_EXC_PUBLIC,
  EPointKey.JM_LV,
  EPointKey.JM_ACTIVITY_PUBLIC,
] as const;

/**
 * Follows the player's sect: joining, changes and leaving. The state is in `SectStore`, and what the sect's screens ask
 * for in `SectRequests`.
 */
export class ZongMenManager extends SectRequests {
  /** Whether the war's map is about to look for the result of a round. */
  checkRound = false;

  constructor() {
    super();
    this.onLoginData(this.open);
    this.onPush('jm', this.notify);
    this.onPushRoute(ERoute.NOTIFY_JM, this.notify);
    this.on(TimeTriggerEvent.H_24, () => {
      this.sect.bargains = [];
      // The open market may have noted yesterday's purchase for today.
      setDayLocalData(KEYS.ZONGMENBARGAIN, false);
    });
  }

  // --- The login

  open(isNew: boolean): void {
    if (isNew) {
      this.reset();
      // What the player has seen today counts until the game is started again. A reconnection lights none of these dots.
      setDayLocalData(KEYS.ZM_MAGIC, []);
      setDayLocalData(KEYS.ZM_DC, 0);
      setDayLocalData(KEYS.ZM_ASSIST, false);
    }
    // They may be those of an earlier day.
    this.sect.bargains = [];
    // Pushes may have been lost with the connection.
    gnet.query(SectProto.GET_INFO, {});
    gmgr.get(EMgr.ZM_WAR)?.open(isNew);
  }

  protected override setData({ jmDetail, sqList, selfDetail, jmPoint, war }: SectData): void {
    if (jmDetail) {
      const wasMember = !!this.id;
      this.sect.detail = jmDetail;
      // The membership ended while the line was down.
      if (wasMember && !this.id) this.onRemoved(jmDetail, (selfDetail?.leaveTs ?? 0) > this.leaveTs);
    }
    this.sect.applications = sqList ?? this.sect.applications;
    if (selfDetail) {
      this.state.self = selfDetail as SectSelf;
      if (selfDetail.magic) gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.MAGIC_DIRTY);
      if (selfDetail.hongBao) jmHongBao.setData(selfDetail.hongBao);
    }
    if (jmPoint) {
      this.state.points = jmPoint;
      this.checkPoints(jmPoint);
    }
    if (war) {
      const { groupId, isSettle, isDestroyWarn, warns = [] } = war;
      this.sect.war = { groupId, isSettle, isDestroyWarn };
      gmgr.get(EMgr.ZM_WAR)?.setWarn(warns as WarWarn[]);
    }
  }

  /** Announces the points that these counts carry. A weekly reset sends zeros. */
  private checkPoints(points: SectPoints): void {
    const changed = POINTS.filter((key) => points[key] !== undefined);
    if (!changed.length) return;
    pointMgr.notify_ext(changed.map((key) => gxls.getter.getPointType(key, EPointCycleType.WEEKLY)));
    redPointMgr.refresh(SectDot.BUILDING);
  }

  // --- Pushes

  notify(_route: string, push: SectPush | undefined): void {
    if (!push) return;
    const before = this.id;
    const dots: RedPointName[] = [];
    let hasNewMembers = false;
    const { leaveTs } = this;
    if (push.selfDetail) {
      hasNewMembers = push.selfDetail.zhiWeiId !== undefined;
      dots.push(...this.mergeSelf(push.selfDetail));
    }
    if (push.jmDetail) {
      const { id, memberNum, buildValue, mengZhu } = push.jmDetail;
      mixins(push.jmDetail, this.sect.detail);
      if (id === 0) this.onRemoved(push.jmDetail, this.leaveTs > leaveTs);
      hasNewMembers ||= !!memberNum || buildValue !== undefined || !!mengZhu;
    }
    if (push.sqList?.length) {
      this.addApplications(push.sqList);
      dots.push(SectDot.APPLICATIONS);
    }
    if (push.answered) {
      this.dropApplications(push.answered);
      dots.push(SectDot.APPLICATIONS);
    }
    if (push.jmPoint) {
      mixins(push.jmPoint, this.state.points);
      this.checkPoints(push.jmPoint);
    }
    if (push.war) dots.push(...this.mergeWar(push.war));
    if (push.bargain?.uid) {
      this.mergeBargain(push.bargain);
      dots.push(SectDot.BARGAIN);
    }
    if (this.id !== before) {
      // What changes in the sect may be pushed before the data of the login arrive.
      if (this.id && this.hasInit) this.welcome();
      redPointMgr.refreshIterChild(SectDot.ALL);
      // The new sect's log and talk.
      if (this.id && gmgr.get(EMgr.CHAT).hasHistory) gmgr.get(EMgr.CHAT).initChatData();
    } else redPointMgr.refresh(dots);
    this.emit(ZongMenEvent.UPDATE_DETAIL);
    if (hasNewMembers && this.id) this.emit(ZongMenEvent.MEMBER_CHANGE);
  }

  /** `hasLeft` says that it was the player's own wish. */
  private onRemoved(detail: SectDetail, hasLeft: boolean): void {
    this.clearZMData();
    if (!hasLeft) gui.tidTip('LYZMMAIN_10');
    this.emit(ZongMenEvent.JM_LOCAL_LEAVE, detail);
  }

  private mergeSelf(change: SectPush['selfDetail'] & {}): RedPointName[] {
    const { jiSiNum, daoChang, assist, magic, hongBao, zhiWeiId } = change;
    const held = this.state.self;
    const dots: RedPointName[] = [];
    if (jiSiNum !== undefined && jiSiNum !== held.jiSiNum) dots.push(SectDot.SACRIFICE);
    if (zhiWeiId !== undefined) dots.push(SectDot.APPLICATIONS);
    if (daoChang) dots.push(SectDot.BOSS);
    if (assist?.free !== undefined) dots.push(SectDot.OTHERS_ASSIST);
    if (assist?.tasks || held.assist?.isReceivedBox !== undefined) dots.push(SectDot.OWN_ASSIST);
    mixins(change, held);
    if (assist?.tasks) this.emit(ZongMenEvent.SELF_ASSIST_CHANGE);
    if (magic) {
      gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.MAGIC_DIRTY);
      dots.push(SectDot.MAGIC);
    }
    // Whoever joins a sect gets the first counts by a push.
    if (hongBao && !jmHongBao.data && !hongBao.list) jmHongBao.setData(hongBao);
    else if (hongBao) jmHongBao.notify(hongBao);
    return dots;
  }

  /** An application may come twice: by a push and in the list. */
  private addApplications(list: readonly SectApplication[]): void {
    this.dropApplications(list.map(({ userInfo }) => userInfo?.uid ?? ''));
    this.sect.applications = [...this.sect.applications, ...list];
  }

  private dropApplications(applicants: readonly string[]): void {
    this.sect.applications = this.sect.applications.filter(({ userInfo }) => !applicants.includes(userInfo?.uid ?? ''));
  }

  private mergeWar(war: SectPush['war'] & {}): RedPointName[] {
    const manager = gmgr.get(EMgr.ZM_WAR);
    const dots: RedPointName[] = [];
    const isOnMap = !!gui.getLayer(WAR_MAP);
    manager?.notify(war);
    if (war.isSettle !== undefined) {
      this.sect.war.isSettle = war.isSettle;
      if (war.isSettle && this.hasInit) {
        this.sect.war.isDestroyWarn = false;
        manager?.delWarn(manager.warns);
        dots.push(SectDot.WAR_WARNING);
        this.closeZMWarMap();
      }
    }
    if (war.isDestroyWarn !== undefined) {
      this.sect.war.isDestroyWarn = war.isDestroyWarn;
      dots.push(SectDot.WAR_WARNING);
    }
    if (war.groupId !== undefined) this.sect.war.groupId = war.groupId;
    if (isOnMap && war.round && !this.checkRound) {
      this.checkRound = true;
      // The map first shows what has fallen.
      const timer = Timer.by(1.5).then(() => {
        timer.stop();
        if (this.checkRound) this.checkWarRoundSettle(false);
      });
      timer.start();
    }
    return dots;
  }

  private mergeBargain(bargain: SectBargain): void {
    const held = this.sect.bargains.find(({ uid }) => uid === bargain.uid);
    if (held) mixins(bargain, held);
    else this.sect.bargains.push({ ...bargain });
  }

  /** Forgets the sect. The player's own record stays, with the magics. */
  clearZMData(): void {
    this.forgetSect();
    gd.user.set(KEYS.ZM_MAIN, {});
    for (const channel of [EChatType.JM_SYS, EChatType.JM]) gmgr.get(EMgr.CHAT).setChatDataByType([], channel);
  }

  // --- The sect war

  /** Shows the result of the war's last round once. With `settles`, the war's own result follows it. */
  checkWarRoundSettle(settles: boolean): boolean {
    this.checkRound = false;
    const war = gmgr.get(EMgr.ZM_WAR);
    if (!war || war.round <= 2 || war.hasSeenRound || !gui.getLayer(WAR_MAP)) return false;
    sequenceLayerMgr.announce(
      'lyZMWarRoundSettle',
      () => (settles || this.isSettle) && war.openSettel(),
      () => !!gui.getLayer(WAR_MAP),
    );
    return true;
  }

  /** Shows how the war has ended, which leaves the map. */
  closeZMWarMap(): void {
    if (gui.getLayer(WAR_MAP)) gmgr.get(EMgr.ZM_WAR)?.openSettel();
  }
}

export const zongMenMgr = new ZongMenManager();

joinGrowth('magic', () => zongMenMgr.magic);
bonusReaders.jm = () => (zongMenMgr.id ? { lv: zongMenMgr.getData().lv } : undefined);
addBattleMode(EFightType.WAR, warMode);
addBattleMode(EFightType.JM_DC, { cardOpts: () => inspiredCards(zongMenMgr.getDcBossInfo() ?? {}, gd.sysTs) });
addPointSources(Object.fromEntries(POINTS.map((key) => [key, () => zongMenMgr.getPointData(key)])));
addRedPointRules({
  [SectDot.SACRIFICE]: () => zongMenMgr.canSacrifice(),
  [SectDot.APPLICATIONS]: () => zongMenMgr.hasApplications(),
  [SectDot.BOSS]: () => zongMenMgr.refreshDCRedPoint(),
  [SectDot.MAGIC]: () => zongMenMgr.refreshMagicRedPoint(),
  [SectDot.OWN_ASSIST]: () => zongMenMgr.refreshSelfAssist(),
  [SectDot.OTHERS_ASSIST]: () => zongMenMgr.refreshOtherAssist(),
  [SectDot.BARGAIN]: () => zongMenMgr.refreshRedPointByBargainirg(),
  [SectDot.BUILDING]: () => zongMenMgr.hasGetBuildRewards(),
  [SectDot.WAR_WARNING]: () => zongMenMgr.isWarDestroyWarning,
});
