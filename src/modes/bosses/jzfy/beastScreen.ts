import {
  colorStr,
  EBtnShow,
  EXlsName,
  gd,
  getTxt,
  gui,
  gutil_char,
  gxls,
  isShowActiv,
  type PendingRequest,
  sprintf_g,
} from '@/game';
import { getDayStartTime } from '@/core/time/days';
import { levelNameOf } from '@/player/levelName';
import { CountdownView, type ETapButtonGroup, fill, part, UIBase, UIType } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { ERankingType } from '@/core/constants/rankings';
import { userMgr } from '@/player/userMgr';
import { columnTitles, type PfPaiHangBang } from '@/ranks/kit';
import { type RankReply, SJRankingEvent } from '@/ranks/rankTypes';
import { endScreen } from '@/shell/popUps/endScreen';
import { showBoss } from '../kit/bossStage';
import { clockOf, crossServerNote } from '../kit/eventTimes';
import { activityJZFY } from './jzfyMgr';
import { type JzfyBoss, jzfyParams } from './jzfyRules';
import type { StageRewards } from './lyActivityJZFYRewards';

export const triesLeft = (): number => (jzfyParams().bossLimit ?? 0) - activityJZFY.count;

/**
 * Base class of the overview and the boss screen. It handles one beast, the event's state, its rankings and its
 * rewards.
 */
export abstract class BeastScreen extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  ranking!: PfPaiHangBang;

  protected boss!: JzfyBoss;
  protected _isCrossServer = false;
  /** How often a visible ranking is requested again, in milliseconds. */
  protected abstract readonly gapTime: number;
  /** The server time at which the visible ranking is requested again. */
  private _refreshTs = Infinity;
  private _rankRequest?: PendingRequest;
  /** The player's ranks on the beast, on this server and across servers, as far as they have been received. */
  private _myRanks: (number | undefined)[] = [];

  override onInit(): void {
    this._isCrossServer = activityJZFY.isCrossServerOpen;
    this.on([ActivityEvent.CHANGE, ActivityEvent.CHANGE_INFO], (changes) => {
      const own = changes.filter(({ type }) => type === EActivityType.JZFY);
      const isNew = own.some(({ status }) => status === EActivityStatus.PREVIEW);
      if (isNew && activityJZFY.isCrossServerOpen !== this._isCrossServer) endScreen(this, 'LYJZFYMAIN_30');
      else if (own.length && this.boss) this.refreshState();
    });
    this.on(FightEvent.FIGHT_FINISH, () => this.ranking.refreshData());
    this.on(ActivityEvent.GET_JZFY_GETRANKING, ({ body, data: { data: block } }) => {
      if (!block?.type || body.bossId !== this.boss?.id) return;
      this._myRanks[Number(!!body.isKf)] = block.myRankData?.rank;
      // The generated types make every field of a row optional; the server always sends rank and score.
      this.emit(SJRankingEvent.GET_RANKING, {
        body: { ...body, types: [block.type] },
        data: { data: [block] },
      } as RankReply);
    });
    fill(this, {
      crossServerTips: crossServerNote(this._isCrossServer, jzfyParams().crossServerDay),
      btnRewardPreview: () => this.openRankRewards(),
      btnStageReward: {
        show: isShowActiv(EBtnShow.LYACTIVITYJZFYREWARDS),
        click: () => gui.openLayer('lyActivityJZFYRewards', this.rewardParm()),
      },
    });
  }

  override update(): void {
    const isDue = gd.sysTs >= this._refreshTs && !this._rankRequest?.isOpen;
    // A new first page would take the further ones away from under the reader.
    if (this.ranking.node.active && isDue && !this.ranking.hasFurtherPages) this.ranking.refreshData();
  }

  protected showBeast(boss: JzfyBoss): void {
    this.boss = boss;
    this._myRanks = [];
    showBoss(this, boss.monsterTeam);
    const world = getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.MAP_AREA, boss.mapId)?.txtDesc);
    fill(this, { titleTxt: `${levelNameOf(boss.unlock)} · ${gutil_char('LYJZFYMAIN_24')}${world}` });
    this.refreshState();
  }

  protected showRanking(isKf: boolean): void {
    this.ranking.setValue({
      type: isKf ? ERankingType.JZFY_KF : ERankingType.JZFY,
      subType: this.boss.id,
      tips: columnTitles(gutil_char('BOSS_DAMAGE')),
      emptyText: gutil_char('LYZMBOSS_12'),
      sendCB: (start, stop) => this.requestRanking(start, stop, isKf),
    });
  }

  private requestRanking(start: number, stop: number, isKf: boolean): PendingRequest {
    this._refreshTs = gd.sysTs + this.gapTime;
    return (this._rankRequest = activityJZFY.sendRankInfo(this.boss.id, start, stop, isKf));
  }

  /** The key of the tip that says why the beast can't be fought now. */
  protected obstacle(): string | undefined {
    const { status, endTs = 0 } = activityJZFY.checkShowAcitivity() ?? {};
    // In the early morning, yesterday's is still the latest one.
    if (status === EActivityStatus.END && endTs > getDayStartTime(gd.sysTs)) return 'LYJZFYMAIN_23';
    if (status !== EActivityStatus.ACTIVE) return 'LYJZFYMAIN_19';
    if (activityJZFY.getRecordData(this.boss.id)) return 'LYJZFYMAIN_20';
    if (triesLeft() <= 0) return 'LYJZFYMAIN_21';
    return userMgr.lv < this.boss.unlock ? 'LYJZFYMAIN_22' : undefined;
  }

  protected refreshState(): void {
    const { status, startTs = 0, endTs = 0 } = activityJZFY.checkShowAcitivity() ?? {};
    const isAhead = status === EActivityStatus.PREVIEW || status === EActivityStatus.STAND;
    const left = triesLeft();
    const tries = `${gutil_char('LYJZFYMAIN_3')}${colorStr(left, left > 0 ? '#65c363' : '#ff7c6a')}/${jzfyParams().bossLimit ?? 0}`;
    part(this, 'timeTxt', CountdownView).until(isAhead ? startTs : endTs, {
      template: gutil_char(isAhead ? 'LYJZFYMAIN_14' : 'LYJZFYMAIN_15'),
      ended: gutil_char('LYJZFYMAIN_23'),
    });
    const isOver = status === EActivityStatus.END;
    // What counts then is when it opens again, which stands alone.
    part(this, 'numTxt').x = isOver ? 0 : 176;
    fill(this, {
      timeTxt: !isOver,
      numTxt: status === EActivityStatus.ACTIVE ? tries : sprintf_g('LYJZFYMAIN_16', clockOf(startTs)),
      btnTaoFa: { grey: !!this.obstacle() },
      btnStageReward: { dot: activityJZFY.redPointState(this.boss.id) },
    });
    if (gui.checkLayer('lyActivityJZFYRewards')) gui.openLayer('lyActivityJZFYRewards', this.rewardParm());
  }

  private rewardParm(): StageRewards {
    const { id } = this.boss;
    const { score = 0, receivedIds = [] } = activityJZFY.getRecordData(id) ?? {};
    return {
      curNum: score,
      items: activityJZFY.getStageRewardsXls(id),
      receviedIds: receivedIds,
      receviedCB: (stageId) => !this.isWaiting && this.waitFor(activityJZFY.sendReceiveReward(id, stageId)),
    };
  }

  /** A ranking that has not been looked at shows no own rank. */
  private openRankRewards(): void {
    const local = activityJZFY.getRewardItems(this.boss.id);
    const across = local.map((band) => ({ ...band, reward: band.crossServerReward }));
    const data = (this._isCrossServer ? [local, across] : [local]).map((bands, index) => ({
      tabTxt: gutil_char<string[]>('LYJZFYMAIN_31')[index],
      data: bands,
      myRank: this._myRanks[index],
    }));
    gui.openLayer('lyRewardsPopup', { data, selectIdx: Number(this._isCrossServer) });
  }
}
