import { EMgr, gd, getNumById, gmgr, gnet, gui, today } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { EKuaFuFunId } from '@/core/constants/gameCodes';
import { ERoute } from '@/core/constants/serverRoutes';
import { assign, mixins } from '@/core/data/objects';
import { daysBetween } from '@/core/time/days';
import { moreUnitsTs } from '@/core/time/regeneration';
import { Timer } from '@/core/time/timer';
import { BagEvent, type BagChange } from '@/items/bag/bagData';
import { userMgr } from '@/player/userMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/popUp';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { healthShare } from './explore/exploreRules';
import { ShenYuanEvent, ShenYuanProto } from './shenYuanProto';
import {
  AbyssDot,
  AbyssKey,
  canExplore,
  hasApplications,
  hasChestNews,
  hasFreePack,
  hasWonAssist,
} from './shenYuanRedPoints';
import { LINK, staminaGrowth } from './shenYuanRules';
import { ShenYuanRequests } from './shenYuanRequests';
import { EShenYuanOpenState, type SymyAssist, type SymyPush, type SymyRecord } from './shenYuanTypes';

declare module '@/core/registry' {
  interface Managers {
    shenYuan: ShenYuanManager;
  }
}

const LAYERS = [
  'lyShenYuanAlert',
  'lyShenYuanAllTeams',
  'lyShenYuanApply',
  'lyShenYuanBox',
  'lyShenYuanDetail',
  'lyShenYuanExplore',
  'lyShenYuanGift',
  'lyShenYuanLog',
  'lyShenYuanHelpBook',
  'lyShenYuanMain',
  'lyShenYuanMainTeamDetail',
  'lyShenYuanMap',
  'lyShenYuanMoLing',
  'lyShenYuanNextFloor',
  'lyShenYuanOnLine',
  'lyShenYuanRank',
  'lyShenYuanRankTeam',
  'lyShenYuanReplace',
  'lyShenYuanShop',
  'lyShenYuanTeamSearch',
  'lyShenYuanTeamSetting',
] as readonly string[];

/** Follows the season, the player's way through the abyss and his team. */
export class ShenYuanManager extends ShenYuanRequests {
  private _keyNum = 0;
  private _timer: Timer | undefined;
  private _staminaTimer: Timer | undefined;
  /** The floor to which a push has moved the player; 0 once it has been shown. */
  newFloor = 0;

  constructor() {
    super();
    this.onLoginData((isNew, { fuBen }) => this.setData(fuBen?.symy, isNew));
    this.onPush('fuBen', this.notify);
    this.onPush('refreshFuBen', (route, record) => this.notify(route, record, true));
    this.onPushRoute(ERoute.NOTIFY_SYMY, this.notify);
    this.on(TimeTriggerEvent.H_24, () => this.updateTimes());
    this.on(BagEvent.BAG_CHANGE, this.onBagChange);
    this.on(PointEvent.DATA, this.announce);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(AbyssDot.GIFT));
  }

  // --- The login and pushes

  setData(symy: SymyRecord | undefined, isNew: boolean): void {
    if (isNew) {
      this.reset();
      gd.user.set(AbyssKey.ALERT, false);
    }
    this.state.record = symy ?? {};
    this.updateTimes();
    this.awaitStamina();
    this.askForTeam();
    userMgr.resetKuaFuGroup(EKuaFuFunId.SYMY);
    this.updateHaveBoxKeyNum();
    this.newFloor = 0;
    if (pointMgr.inited) this.announce();
    // After a lost connection, the screens are still open.
    if (!isNew) this.emit(ShenYuanEvent.CHANGE);
  }

  /** Takes a push of the abyss, or the abyss's part of a push or refresh of the trial record. */
  notify(route: string, data: SymyPush | null | undefined, isRefresh = false): void {
    if (!data) return;
    const { symy } = data;
    if (isRefresh) {
      assign(this.state.record, symy);
      this.emit(ShenYuanEvent.CHANGE);
      // A new season begins without teams.
      this.askForTeam();
    } else {
      if (symy) this.merge(symy, route === ERoute.NOTIFY_SYMY);
      this.emit(ShenYuanEvent.CHANGE_INFO);
    }
    if (symy) this.followRecord(symy);
    this.followNews(data);
  }

  private merge({ event, ...rest }: SymyRecord, isOwnRoute: boolean): void {
    const { record } = this.state;
    if (event) {
      const isOver = event.id === 0;
      const isSigned = !!record.event?.isSign;
      // An enemy belongs to its event, so that a new one doesn't inherit its wounds.
      const isSame = event.id === undefined || event.id === record.event?.id;
      if (isSame && !isOver) mixins(event, (record.event ??= {}));
      else record.event = isOver ? {} : event;
      if (isOver && isOwnRoute) {
        if (rest.curFloor) {
          this.newFloor = record.curFloor = rest.curFloor;
          this.clearAssistEvents();
        }
        // Whoever has beaten the enemy himself needs no help any more.
        if (rest.curFloor || isSigned) this.getAssistList();
        this.emit(ShenYuanEvent.ISATTACK);
      }
    }
    const { silverBox = 0, goldBox = 0 } = record;
    if ((rest.silverBox ?? 0) > silverBox || (rest.goldBox ?? 0) > goldBox) gd.user.set(AbyssKey.NEW_BOX, true);
    mixins(rest, record);
  }

  private followRecord(symy: SymyRecord): void {
    if ('silverBox' in symy || 'goldBox' in symy) redPointMgr.refresh(AbyssDot.BOX);
    if (symy.stamina !== undefined || symy.staminaRefreshTs) {
      this.awaitStamina();
      redPointMgr.refreshIterChild(AbyssDot.STATE);
    }
    if (symy.liBao) redPointMgr.refresh(AbyssDot.GIFT);
    if (symy.attrBag) this.emit(ShenYuanEvent.MO_LING_CHANGE);
    if (symy.startTs || symy.endTs) this.updateTimes();
  }

  private followNews(data: SymyPush): void {
    if (data.sq || data.revoke) {
      this.getSqList();
      redPointMgr.refresh(AbyssDot.APPLY);
    }
    if (data.members) this.getTeamInfo();
    if (data.join) {
      this.getTeamInfo();
      gui.tidTip('ABYSS_JOINED');
      this.emit(ShenYuanEvent.JOIN, { id: data.join });
    }
    if (data.dismiss) {
      this.getTeamInfo();
      this.emit(ShenYuanEvent.DISMISS, data);
    }
    if (data.assist) {
      this.noteAssist(data.assist);
      redPointMgr.refresh(AbyssDot.EXPLORE);
    }
  }

  private noteAssist({ uid, name, id, data, coldEndTs = 0, winName, reward }: SymyAssist): void {
    const assist = { uid, name, id, data, coldEndTs, winName, reward };
    const { assists } = this.state;
    const index = assists.findIndex((each) => each.uid === uid);
    this.state.assists = index < 0 ? [...assists, assist] : assists.with(index, assist);
    if (winName) redPointMgr.refresh(AbyssDot.LOG);
    this.emit(ShenYuanEvent.GET_ASSIST_LIST);
  }

  /** Asks for all that concerns the own team. Nobody has one before the abyss opens to him. */
  private askForTeam(): void {
    if (!uiLink.check(LINK)) return;
    this.getTeamInfo();
    this.getSqList();
    this.getAssistList();
  }

  // --- The season

  /** Computes the times anew now and at each of their boundaries, so that no screen counts down to a time gone by. */
  private updateTimes(): void {
    this.state.times = this.getSYMYOpenTs();
    this._timer?.stop();
    const next = Math.min(...Object.values(this.state.times).filter((ts) => ts > gd.sysTs));
    this._timer = Number.isFinite(next)
      ? Timer.to(next)
          .then(() => {
            this.updateTimes();
            // The season begins in the morning, hours after the day's first login.
            this.announce();
          })
          .start()
      : undefined;
    this.emit(ShenYuanEvent.CHANGE_TIME);
  }

  /** Whether the player can open the abyss; its main screen tells what can be done there now. */
  checkCanEnterShenYuan(showTip = false): boolean {
    if (!uiLink.check(LINK, showTip)) return false;
    if (!this.isInGroup && showTip) gui.tidTip('sameless_161');
    return this.isInGroup;
  }

  /** Whether the player's server takes part. */
  get isInGroup(): boolean {
    const servId = gmgr.get(EMgr.ACCOUNT).servId;
    return userMgr.getKuaFuGroup(EKuaFuFunId.SYMY)?.includes(servId) ?? false;
  }

  /** Queues the announcement of a new season on its first day, at most once a login. */
  private announce(): void {
    const { startTs } = this.state.times;
    if (this.state.isAnnounced || !startTs || !sequenceLayerMgr.loginCheckValid()) return;
    const isFirstDay = this.getCurState() !== EShenYuanOpenState.END && daysBetween(startTs, gd.sysTs) <= 0;
    const isWanted = gd.user.get(AbyssKey.ANNOUNCED, '') !== today();
    if (!isFirstDay || !isWanted || !uiLink.check(LINK)) return;
    this.state.isAnnounced = true;
    sequenceLayerMgr.add({
      layerName: 'lyShenYuanOnLine',
      popType: SequenceLayerType.Login,
      priority: SequenceLayerPriority.LOGIN_SHEN_YUAN_ONLINE,
    });
  }

  closeAllLy(): void {
    for (const name of LAYERS) gui.closeLayer(name);
  }

  // --- Keys and stamina, which light red dots

  updateHaveBoxKeyNum(): void {
    this._keyNum = this.boxKeys.reduce((sum, [key]) => sum + getNumById(key), 0);
  }

  private onBagChange({ keys, ids }: BagChange): void {
    if (!keys.includes(bagKeyOf(EBagType.PROP)) || !this.boxKeys.some(([key]) => ids.includes(key))) return;
    const before = this._keyNum;
    this.updateHaveBoxKeyNum();
    if (this._keyNum <= before) return;
    gd.user.set(AbyssKey.NEW_KEY, true);
    redPointMgr.refresh(AbyssDot.BOX);
  }

  refreshBox(): boolean {
    return hasChestNews(this);
  }

  /** Asks for the stamina once it has grown enough for an exploration, which lights the dot. */
  private awaitStamina(): void {
    this._staminaTimer?.stop();
    const { stamina = 0, staminaRefreshTs = 0 } = this.state.record;
    const missing = this.exploreCost - stamina;
    if (missing <= 0 || !staminaRefreshTs || !Number.isFinite(missing)) return;
    this._staminaTimer = Timer.to(moreUnitsTs(missing, staminaRefreshTs, staminaGrowth()))
      .then(() => void gnet.query(ShenYuanProto.REFRESH_STAMINA, {}))
      .start();
  }
}

export const shenyuanMgr = new ShenYuanManager();

addRedPointRules({
  [AbyssDot.APPLY]: () => hasApplications(shenyuanMgr),
  [AbyssDot.BOX]: () => shenyuanMgr.refreshBox(),
  [AbyssDot.GIFT]: hasFreePack,
  [AbyssDot.EXPLORE]: () => canExplore(shenyuanMgr),
  [AbyssDot.LOG]: () => hasWonAssist(shenyuanMgr),
});

addBattleMode([EFightType.SYMY_EVENT, EFightType.SYMY_ASSIST], {
  cardOpts: () => shenyuanMgr.getFormationCardOpts(),
  successPanel: 'pfFightSymyResult',
  failurePanel: 'pfFightSymyResult',
});
addBattleMode(EFightType.SYMY_EVENT, {
  cardHpMpList() {
    const hpPer = healthShare(shenyuanMgr.getSYMYData());
    return hpPer < 1 ? formationMgr.get(EFormationType.DEFAULT).map(({ uniqueId }) => ({ uniqueId, hpPer })) : [];
  },
});
