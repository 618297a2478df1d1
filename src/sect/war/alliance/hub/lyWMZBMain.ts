import { convertSecondToTime5, convertSecondToTime7, EXlsName, gd, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, tween, UIBase, UIType } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import type { ResponseOf } from '@/core/events/reply';
import { PfChengHaoItem, PfPlayerModelBig } from '@/player/head';
import { serverNameOf } from '@/ranks/kit';
import { type RankReply, SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { zmIconById } from '../../../sectHelpers';
import { zongMenMgr } from '../../../zongMenMgr';
import { groupOf, isInStage } from '../cityGroups';
import { healthText } from '../healthText';
import { FIGHTS, isFight, settlementAt } from '../warPhases';
import { WmzbDot } from '../wmzbDots';
import { ASK_AGAIN_MS, wmzbMgr } from '../wmzbMgr';
import { WmzbEvent, type WmzbProto } from '../wmzbProto';
import { EWMZBState } from '../wmzbTypes';
import { WmzbUtils } from '../wmzbUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBMain: void;
  }
}

const { NotOpen, Review, Prepare, Fight2, Award } = EWMZBState;

/** The home of the alliance war. It follows the phases, and leads to everything that they allow. */
export class LyWMZBMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  figure!: Node;

  private _curState = NotOpen;
  private _isShowAwardState = false;
  private _myJmRankData: ResponseOf<typeof WmzbProto.JM_LIST_KF>['myJmInfo'];
  private _askedTs = 0;

  override onInit(): void {
    this.on(WmzbEvent.JM_LIST_KF, ({ myJmInfo }) => {
      this._myJmRankData = myJmInfo;
      this.showOwnRank();
    });
    this.on(SJRankingEvent.GET_RANKING, this.onRanking);
    this.on([WmzbEvent.GET_CURRENT_INFO, WmzbEvent.REFRESH_INFO], this.showTop);
    fill(this, {
      btnPrepare: () => this.enterFromPrepare('lyWMZBCityPreWarMain', 'LYWMZB_79'),
      // The title bar has a button of the same name.
      'foot/btnHelp': () => this.enterFromPrepare('lyWMZBJMAssist', 'LYWMZB_83'),
      btnYPT: () => gui.openLayer('lyWMZBYuPuTiMain'),
      btnReward: () => gui.openLayer('lyWMZBRankReward'),
      btnRank: () => gui.openLayer('lyWMZBRank'),
      btnQuiz: () => this.openQuiz(),
      btnSchedule: () => gui.openLayer('lyWMZBSchedule'),
      btnGift: () => gui.openLayer('lyWMZBGift'),
      btnMore: () => gui.openLayer('lyWMZBJoinInfo'),
      btnDetail: () => gui.openLayer('lyWMZBGuildRank'),
      btnEnter: () => this.enterCities(),
    });
    const dots = {
      btnPrepare: WmzbDot.DONATIONS,
      'foot/btnHelp': WmzbDot.ASSIST,
      btnYPT: WmzbDot.TOWER,
      btnQuiz: WmzbDot.QUIZ_ALL,
      btnGift: WmzbDot.GIFT,
    };
    for (const [button, dot] of Object.entries(dots)) redPointMgr.setRedPointNode(dot, part(this, button));
  }

  override init(): void {
    this.content.opacity = 0;
    tween(this.content).delay(0.2).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
    wmzbMgr.sendGetInfoRequest();
    this.showTop();
    this.tick();
    this.schedule(this.tick, 1);
    if (this._curState === Prepare) wmzbMgr.sendOnlineData();
  }

  // --- The phases

  private tick(): void {
    const before = this._curState;
    const state = (this._curState = wmzbMgr.getCurrentState());
    const left = wmzbMgr.secondsLeft(state);
    if (state === Review) {
      this.askForOwnRank();
      fill(this, { lbSign: sprintf_g('LYWMZB_5', convertSecondToTime7(left, true)) });
    } else if (state === Award) {
      fill(this, { lbAwardTime: sprintf_g('LYWMZB_65', convertSecondToTime5(left)) });
    } else if (state !== NotOpen) {
      fill(this, {
        lbState: sprintf_g(state === Prepare ? 'LYWMZB_53' : 'LYWMZB_54', convertSecondToTime7(left, true)),
      });
    }
    const settlement = settlementAt(wmzbMgr.getStateTimeStamp(), state, gd.sysTs);
    if (settlement) wmzbMgr.showSettleLayer(settlement);
    if (state === before) return;
    this.showPhase();
    this.emit(WmzbEvent.STATE_CHANGE);
    if (state === Award) sjRankingMgr.getRankingData([ERankingType.WMZB_JM], 0, 2, true);
  }

  private showPhase(): void {
    const state = this._curState;
    const isRunning = state !== Award && state !== NotOpen;
    const hasCity = wmzbMgr.getMyCityId() > 0;
    fill(this, {
      awardScene: state === Award,
      signNode: state === Review,
      enterNode: state === Prepare || isFight(state),
      awardNode: state === Award && this._isShowAwardState,
      lbAward: state === Award,
      btnPrepare: isRunning && hasCity,
      ...Object.fromEntries(['btnSchedule', 'btnGift', 'topNode', 'skel', 'foot'].map((name) => [name, isRunning])),
      noZG: !hasCity,
    });
    this.showRounds();
    this.showStanding();
    this.showOwnRank();
  }

  private showRounds(): void {
    FIGHTS.forEach((fight, index) => {
      const [start, end] = [wmzbMgr.getStartStampByState(fight), wmzbMgr.getEndStampByState(fight)];
      const date = new Date(start);
      fill(this, {
        [`round${index}/fire`]: this._curState === fight,
        [`round${index}/brazier`]: { color: gd.sysTs >= end ? '#b98a72' : gd.sysTs < start ? '#6d6a86' : '#ffffff' },
        [`round${index}/name`]: gutil_char(`LYWMZB_3${index + 2}`),
        [`round${index}/date`]: gd.sysTs >= end ? gutil_char('WMZB_ROUND_OVER') : sprintf_g('WMZB_ROUND_DATE', gutil_char<string[]>('WMZB_WEEKDAYS')[date.getDay()], date.getHours()), // prettier-ignore
      });
    });
  }

  // --- What the screen shows

  private showTop(): void {
    const [start, end] = [wmzbMgr.getStartTs(), wmzbMgr.getEndTs()].map((ts) => WmzbUtils.getDateStringByStamp(ts));
    const servers = wmzbMgr
      .getJoinServerIds()
      .slice(0, 2)
      .map((sid) => sprintf_g('LYWMZB_61', serverNameOf(sid), sid));
    fill(this, {
      lbTime: sprintf_g('LYWMZB_82', start, end),
      lbServer: servers.length > 1 ? sprintf_g('LYWMZB_59', ...servers) : (servers[0] ?? ''),
      lbDesc: sprintf_g('LYWMZB_3', gxls.getter.getYyzcBaseConfig().wmzbEnterCillTime),
    });
    this.showPhase();
  }

  /** The own city's group and what is left of its guard. */
  private showStanding(): void {
    const { myCityInfo: city, cityWarStage: stage } = wmzbMgr.wmzbCityWar;
    fill(this, { standing: !!city });
    if (!city) return;
    fill(this, {
      'standing/crest': { frame: zmIconById(city.icon) },
      'standing/sect': city.name ?? '',
      'standing/group': isInStage(city, stage)
        ? sprintf_g('WMZB_OWN_GROUP', gutil_char(`LYWMZB_3${stage + 1}`), groupOf(city, stage))
        : gutil_char('WMZB_OWN_OUT'),
      'standing/health': healthText(city.residueCityHp, city.cityHp),
    });
  }

  private askForOwnRank(): void {
    if (!zongMenMgr.id || this._myJmRankData || gd.sysTs < this._askedTs + ASK_AGAIN_MS) return;
    this._askedTs = gd.sysTs;
    wmzbMgr.sendGetGuildRankRequest(0, 2);
  }

  private showOwnRank(): void {
    if (this._curState !== Review) return;
    const rank = this._myJmRankData && sprintf_g('LYWMZB_4', this._myJmRankData.rank ?? 0);
    fill(this, { lbRank: zongMenMgr.id ? (rank ?? '') : gutil_char('LYWMZB_81') });
  }

  // --- The winners

  private onRanking({ data }: RankReply): void {
    const { ranking = [], myJmRankData } = data.data?.find(({ type }) => type === ERankingType.WMZB_JM) ?? {};
    if (this._curState !== Award || this._isShowAwardState || !ranking.length) return;
    this._isShowAwardState = true;
    const { rank = 0, score = 0 } = myJmRankData ?? {};
    const noPlace = gutil_char(wmzbMgr.getMyCityId() > 0 ? 'WMZB_NO_PLACE' : 'LYWMZB_58');
    fill(this, { ownPlace: rank > 0 ? sprintf_g('WMZB_FINAL_PLACE', rank, score) : noPlace });
    for (const place of [1, 2, 3]) {
      const sect = ranking[place - 1]?.jm;
      fill(this, {
        [`rank${place}`]: !!sect,
        [`rank${place}/logo`]: { frame: zmIconById(sect?.icon) },
        [`rank${place}/name`]: sect?.name ?? '',
      });
    }
    const { id = 0, mengZhuName = '', sid = 0 } = ranking[0]!.jm ?? {};
    const leader = wmzbMgr.wmzbCityWar.getCityInfoByCityID(id)?.mengZhu ?? '';
    const look = wmzbMgr.getGuildMasterClothes(id, leader);
    const title = gxls.getter.getByIdAndName(EXlsName.YYZC_BASE, 'wmzbAwardShow')?.content as number | undefined;
    this.figure.active = !!look;
    if (look) this.figure.getComponent(PfPlayerModelBig)!.init(look);
    part(this, 'pfChengHaoItem', PfChengHaoItem).reset(title);
    fill(this, {
      awardNode: true,
      'imgLevel/lb1': sprintf_g('LYWMZB_22', mengZhuName),
      'imgLevel/lb2': sprintf_g('sameless_192', serverNameOf(sid), sid),
    });
  }

  // --- Buttons

  private enterFromPrepare(layer: 'lyWMZBCityPreWarMain' | 'lyWMZBJMAssist', tipInReview: string): void {
    if (this._curState === Review) gui.tidTip(tipInReview);
    else if (wmzbMgr.getMyCityId() <= 0) gui.tidTip('LYWMZB_58');
    else gui.openLayer(layer);
  }

  private openQuiz(): void {
    if (gd.sysTs <= wmzbMgr.getEndStampByState(Fight2)) gui.tidTip('LYWMZB_78');
    else if (wmzbMgr.getMyCityId() <= 0) gui.tidTip('LYWMZB_58');
    else gui.openLayer(this._curState === Award ? 'lyWMZBQuizResult' : 'lyWMZBQuizMain');
  }

  private enterCities(): void {
    if (this._curState !== Prepare && !isFight(this._curState)) gui.tidTip('LYWMZB_57');
    else if (wmzbMgr.getMyCityId() <= 0) gui.tidTip('LYWMZB_58');
    else gui.openLayer('lyWMZBCityMap');
  }
}
