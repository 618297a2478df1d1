import {
  convertSecondToTime5,
  convertSecondToTime7,
  gd,
  getItemIconByID,
  getNumById,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  iconNameOf,
  sprintf_g,
} from '@/game';
import { fill, type Node, part, Skeleton, tween, UIBase, UIType } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { MINUTE_MS } from '@/core/time/days';
import { BagEvent } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { serverNameOf } from '@/ranks/kit';
import { type RankReply, SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { needsSect } from '../needsSect';
import { zmIconById } from '../sectHelpers';
import { zongMenMgr } from '../zongMenMgr';
import { dateOf, EGuildFightState } from './duelRules';
import { DuelDot } from './duelRedPoints';
import { guildFightMgr } from './guildFightMgr';
import { GuildFightEvent } from './guildFightProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFight: void;
  }
}

const { NoStart, Readying, Fight, Matched, Reward } = EGuildFightState;
const RANKS_SHOWN = 10;
const [ENOUGH, SHORT] = ['#63e172', '#ff7558'];
/** The sword falls between the two sects before anything else appears. */
const FALL = { delay: 0.5, seconds: 2.22, way: -245 };
const CONTENT = { delay: 1.55, seconds: 0.25 };

const secondsTo = (ts: number) => Math.max(0, Math.floor((ts - gd.sysTs) / 1000));

/** The home of the duels between sects. */
export class LyGuildFight extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  blade!: Node;
  content!: Node;
  sword!: Skeleton;

  private _hasEntered = false;
  /** Whether the first reply is still to come. */
  private _isPending = true;
  /** Whether a request for news is open. Its reply doesn't open the gate. */
  private _isAsking = false;
  /** Whether the screen shows a rival. */
  private _hasRival = false;

  override onInit(): void {
    this.on(GuildFightEvent.GET_INTO, this.onInfo);
    this.on([GuildFightEvent.REFRESH_BATTLE, GuildFightEvent.MATCH], this.showPrice);
    this.on(BagEvent.BAG_CHANGE, this.showPrice);
    this.on(GuildFightEvent.CHALLENGE, () => gui.openLayer('lyGuildFightMate', { quick: true }));
    this.on(GuildFightEvent.FIGHT_FINSH_TIP, (outcome) => {
      if (!outcome.over) return;
      gui.closeLayer('lyGuildFightChallenge');
      gui.openLayer('lyGuildFightOver', outcome);
    });
    this.on(SJRankingEvent.GET_RANKING, this.onRanking);
  }

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.GUILD_BATTLE);
    this.setUpButtons();
    this.enter();
    this.showTexts();
    this.showOwnPlace(-1, guildFightMgr.myScore);
    this.applyPhase();
    this.followTime(() => guildFightMgr.getCurrentState(), this.applyPhase);
    this.tick();
    this.schedule(this.tick, 1);
    guildFightMgr.sendGetInfo();
    needsSect(this);
  }

  private enter(): void {
    this.sword.play('ruchang|daiji');
    const { blade, content } = this;
    tween(blade)
      .delay(FALL.delay)
      .by(FALL.seconds, { y: FALL.way }, { easing: 'cubicOut' })
      .call(() => this.endEntrance())
      .start();
    content.opacity = 1;
    tween(content).delay(CONTENT.delay).to(CONTENT.seconds, { opacity: 255 }).start();
  }

  private setUpButtons(): void {
    const actions: Record<string, () => void> = {
      btnMatch: () => this.match(),
      btnLog: () => this.openFresh('lyGuildFightLogMain'),
      btnAchieve: () => this.openFresh('lyGuildFightAchieveMain'),
      btnGift: () => gui.openLayer('lyGuildFightGift'),
      btnRank: () => gui.openLayer('lyGuildFightRankMain'),
      btnReward: () => gui.openLayer('lyGuildFightReward'),
      btnExchange: () => gui.openLayer('lyGuildFightExchangeShop'),
      btnExplain: () => gui.openLayer('lyGuildFightExplain'),
      priceItem: () => showItemDetail(this.priceItem),
    };
    // No button answers before the sword has come to rest.
    for (const [name, act] of Object.entries(actions)) fill(this, { [name]: () => this._hasEntered && act() });
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.PVP } });
  }

  private endEntrance(): void {
    this._hasEntered = true;
    const dots = { btnMatch: DuelDot.MATCH, btnGift: DuelDot.GIFT, btnAchieve: DuelDot.ACHIEVE, btnLog: DuelDot.LOG };
    for (const [button, dot] of Object.entries(dots)) redPointMgr.setRedPointNode(dot, part(this, button));
  }

  // --- What the screen shows

  private get priceItem(): number {
    return gxls.getter.getGuildBattleParam().battleMatchSpent[0]?.[0] ?? 0;
  }

  private get freeMatches(): number {
    return activityNormal.battle?.count ?? 0;
  }

  private showTexts(): void {
    const { readyTs, rewardTs } = guildFightMgr.getOpenTimes();
    fill(this, {
      openTime: sprintf_g('LYGUILDFIGHT_201', `${dateOf(readyTs)} - ${dateOf(rewardTs)}`),
      tip: sprintf_g('LYGUILDFIGHT_203', gxls.getter.getGuildBattleParam().battleAttendLimit),
      rewardTip: gutil_char('LYGUILDFIGHT_237'),
      'own/crest': { frame: zmIconById(zongMenMgr.icon) },
      'own/name': zongMenMgr.name,
      'priceItem/icon': { frame: getItemIconByID(this.priceItem) },
    });
    this.showServers();
    this.showRival();
    this.showPrice();
  }

  private showServers(): void {
    const names = guildFightMgr.sids.slice(0, 2).map((sid) => serverNameOf(sid));
    fill(this, { servers: sprintf_g('LYGUILDFIGHT_202', names.join(' · ')) });
  }

  private showRival(): void {
    const { name, icon } = guildFightMgr.matchGuildInfo;
    const { isMatched } = guildFightMgr;
    this._hasRival = isMatched;
    fill(this, {
      'rival/crest': { frame: isMatched ? zmIconById(icon) : 'zongMen:unknown' },
      'rival/name': isMatched ? (name ?? '') : '',
    });
  }

  private showPrice(): void {
    const [item = 0, num = 0] = gxls.getter.getGuildBattleParam().battleMatchSpent[0] ?? [];
    const held = getNumById(item);
    const { battleMatchLimit } = gxls.getter.getGuildBattleParam();
    const isFree = this.freeMatches > 0;
    fill(this, {
      free: isFree
        ? sprintf_g('LYGUILDFIGHT_207', `${this.freeMatches}/${battleMatchLimit}`)
        : sprintf_g('LYGUILDFIGHT_208', iconNameOf(item), num > held ? SHORT : ENOUGH, held),
      priceItem: !isFree,
    });
    this.showRival();
  }

  private tick(): void {
    const phase = guildFightMgr.getCurrentState();
    const { readyTs, rewardTs, endTs } = guildFightMgr.getOpenTimes();
    const isOver = phase === Reward;
    fill(this, {
      rewardPhase: isOver,
      rewardTime: sprintf_g('LYGUILDFIGHT_236', convertSecondToTime7(secondsTo(endTs), true)),
      price: !isOver,
      btnMatch: !isOver,
      'times/phase': !isOver,
    });
    this.showRecovery();
    if (phase === NoStart) return;
    const [key, until] =
      phase === Readying
        ? ['LYGUILDFIGHT_205', readyTs]
        : phase === Reward
          ? ['LYGUILDFIGHT_233', endTs]
          : ['LYGUILDFIGHT_206', rewardTs];
    fill(this, {
      'times/phase': { text: sprintf_g(key as string, convertSecondToTime7(secondsTo(until as number), true)) },
    });
  }

  private showRecovery(): void {
    const { battle } = activityNormal;
    const { battleMatchTime, battleMatchLimit } = gxls.getter.getGuildBattleParam();
    const count = battle?.count ?? battleMatchLimit;
    const next = (battle?.lastTs ?? 0) + battleMatchTime * MINUTE_MS;
    const isGrowing = !!battle && next > gd.sysTs && count < battleMatchLimit;
    fill(this, {
      recover: { show: isGrowing, text: sprintf_g('LYGUILDFIGHT_209', convertSecondToTime5(secondsTo(next))) },
    });
    // A free match has grown back.
    if (battle && !isGrowing && count < battleMatchLimit && !this._isAsking) this.askForNews();
  }

  private applyPhase(): void {
    const phase = guildFightMgr.getCurrentState();
    const isBurning = phase === Fight || phase === Matched;
    fill(this, {
      tip: phase === Readying || phase === NoStart,
      btnMatch: { text: gutil_char<string[]>('DUEL_MATCH')[phase], grey: phase === NoStart || phase === Readying },
      anim: phase === Fight,
      'own/fire': isBurning,
      'rival/fire': isBurning,
      ...(phase === NoStart && { 'times/phase': gutil_char('LYGUILDFIGHT_204') }),
    });
  }

  // --- News

  private askForNews(): void {
    this._isAsking = true;
    guildFightMgr.sendGetInfo();
  }

  /** Other players may have fought since this screen was opened. */
  private openFresh(layer: 'lyGuildFightLogMain' | 'lyGuildFightAchieveMain'): void {
    gui.openLayer(layer);
    this.askForNews();
  }

  private onInfo(): void {
    // This also comes by the hour, when the player may have left the gate for something else.
    const isNewRival = (this._isPending || !this._hasRival) && guildFightMgr.isMatched;
    const opensGate = isNewRival && !this._isAsking && !gui.checkLayer('lyGuildFightChallenge');
    this._isPending = this._isAsking = false;
    // The sect and the week's times may have arrived after the screen was opened.
    this.showTexts();
    this.tick();
    this.applyPhase();
    if (opensGate) {
      // It still searches if the answer to its request was lost.
      gui.closeLayer('lyGuildFightMate');
      gui.openLayer('lyGuildFightChallenge');
    }
    sjRankingMgr.getRankingData([ERankingType.GUILD_BATTLE_PERSONAL], 0, RANKS_SHOWN);
  }

  private onRanking({ data }: RankReply): void {
    const own = data.data?.find(({ type }) => type === ERankingType.GUILD_BATTLE_PERSONAL)?.myRankData;
    if (!own) return;
    const { rank = -1, score = 0 } = own;
    guildFightMgr.myScore = score;
    this.showOwnPlace(rank, score);
  }

  private showOwnPlace(rank: number, score: number): void {
    fill(this, {
      myRank: sprintf_g('LYGUILDFIGHT_211', rank > 0 ? rank : gutil_char('LYGUILDFIGHT_212')),
      myScore: sprintf_g('LYGUILDFIGHT_210', score),
    });
  }

  private match(): void {
    if (this._isPending) return gui.tidTip('LYGUILDFIGHT_235');
    const phase = guildFightMgr.getCurrentState();
    if (phase === Reward) gui.tidTip('LYGUILDFIGHT_232');
    else if (phase === Matched) gui.openLayer('lyGuildFightChallenge');
    else if (phase === Readying) gui.tidTip('LYGUILDFIGHT_234');
    else if (phase === NoStart) gui.tidTip('LYGUILDFIGHT_204');
    else if (this.freeMatches > 0 || hasEnoughSpends(gxls.getter.getGuildBattleParam().battleMatchSpent, true))
      gui.openLayer('lyGuildFightMate');
  }
}
