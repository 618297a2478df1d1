import { convertNum, gd, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, stopTweens, tween, UIBase, UIType } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import { getShowSelfRole } from '@/config/lookups/figure';
import { EGender } from '@/core/constants/gameCodes';
import { Timer } from '@/core/time/timer';
import { PfPlayerModelBig } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { serverNameOf } from '@/ranks/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import type { PfFightCapacity } from '@/ui/controls/labels/pfFightCapacity';
import { zmIconById } from '../../sectHelpers';
import { guildFightMgr } from '../guildFightMgr';
import { type DuelEnemy, GuildFightEvent } from '../guildFightProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightChallenge: void;
  }
}

const SLOTS = [0, 1, 2];
/** The milliseconds after which a second tap counts although the first has had no answer. */
const GUARD = 5000;
const TIP_SECONDS = 7;
/** These clothes are drawn facing the other way on men. */
const MIRRORED_CLOTHES = 1004;

/** The rival's gate: its members step out three at a time, and the player fights one of them. */
export class LyGuildFightChallenge extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  capacity!: PfFightCapacity;
  energyLoss!: Node;

  private _power = userMgr.ce;
  private _energy = 0;
  /** Where the label of the energy lost begins to rise. */
  private _lossY = 0;
  private _tapTs = 0;
  private _hasUnticked = false;
  /** Asks for the match when the fights are over. The server then names none, and the gate closes. */
  private readonly _end = Timer.to(guildFightMgr.getOpenTimes().rewardTs + 1000).then(() =>
    guildFightMgr.sendGetInfo(),
  );

  override onInit(): void {
    this.on(GuildFightEvent.REFRESH_BATTLE_FIGHT, this.refresh);
    this.on(GuildFightEvent.SWEEP, (data) => {
      guildFightMgr.isClickPass = false;
      gui.closeLayer(this);
      gui.openLayer('lyGuildFightOver', { over: true, data });
    });
    this.on(GuildFightEvent.BUY_BUFF, (buff) => this.showPower(guildFightMgr.getCe(buff)));
    this.on(SJRankingEvent.GET_RANKING, this.showUnlocks);
    this.on(FormationEvent.SET, () => this.showPower(this.power));
    // Nothing closes after a battle that didn't begin.
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => {
      if (type !== EFightType.GUILD_BATTLE) return;
      guildFightMgr.isClickPass = false;
      guildFightMgr.sendGetInfo();
    });
    // The answer to the last battle was lost, and the run is over.
    this.on(GuildFightEvent.GET_INTO, () => (guildFightMgr.isMatched ? this.refresh() : gui.closeLayer(this)));
  }

  override init(): void {
    const { battleEnergyNum } = gxls.getter.getGuildBattleParam();
    const [fall = 0, energy = 0] = battleEnergyNum[0] ?? [];
    const { name = '', sid = 0, icon } = guildFightMgr.matchGuildInfo;
    this._energy = this.energy;
    this._lossY = this.energyLoss.y;
    fill(this, {
      sectName: name,
      server: serverNameOf(sid),
      'sect/crest': { frame: zmIconById(icon) },
      'tipBubble/txt': sprintf_g('LYGUILDFIGHT_6', energy, fall / 100),
      btnTip: () => this.showTip(),
      tipBubble: { click: () => this.hideTip() },
      btnSkip: () => this.toggleSkip(),
      btnSweep: () => this.sweep(),
    });
    this.showOwnFigure();
    this.refresh();
    this.showUnlocks();
    this._end.start();
    if (!this.buffs.length) this.scheduleOnce(() => gui.openLayer('lyGuildFightBuyState'), 0.1);
  }

  override onClose(): void {
    this._end.stop();
    gui.closeLayer('lyGuildFightBuyState');
  }

  // --- State

  private get buffs(): readonly number[] {
    return activityNormal.battle?.idx ?? [];
  }

  private get energy(): number {
    return activityNormal.battle?.energy ?? 0;
  }

  private get power(): number {
    return this.buffs.length ? guildFightMgr.getCe(this.buffs[0]!) : userMgr.ce;
  }

  // --- What the screen shows

  private showOwnFigure(): void {
    const { clothes, gender } = getShowSelfRole();
    const figure = part(this, 'mine/pfPlayerModelBig', PfPlayerModelBig);
    figure.init();
    if (gender === EGender.MALE && clothes === MIRRORED_CLOTHES) figure.node.scaleX = -Math.abs(figure.node.scaleX);
  }

  private refresh(): void {
    const { winCount = 0, died = [] } = activityNormal.battle ?? {};
    const { memberNum = 0 } = guildFightMgr.matchGuildInfo;
    const limit = gxls.getter.getGuildBattleParam().battleEnergyLimit || 500;
    const { energy } = this;
    const health = guildFightMgr.curHpPer;
    fill(this, {
      members: sprintf_g('LYGUILDFIGHT_104', Math.max(0, memberNum - died.length), memberNum),
      energy: { progress: energy / limit, text: `${energy}/${limit}` },
      health: { progress: health, text: `${Math.floor(health * 100)}%` },
      streakBadge: { show: winCount > 1, text: sprintf_g('DUEL_STREAK', winCount) },
    });
    if (energy < this._energy) this.showLoss(energy - this._energy);
    this._energy = energy;
    for (const slot of SLOTS) this.drawEnemy(slot, guildFightMgr.matchEnemies[slot], winCount + 1);
    this.showPower(this.power);
  }

  private showLoss(loss: number): void {
    const { energyLoss, _lossY: y } = this;
    stopTweens(energyLoss);
    energyLoss.y = y;
    fill(this, { energyLoss: { show: true, text: loss } });
    tween(energyLoss)
      .by(1.5, { y: 30 }, { easing: 'cubicOut' })
      .delay(0.5)
      .call(() => {
        energyLoss.active = false;
        energyLoss.y = y;
      })
      .start();
  }

  private showPower(power: number): void {
    this.capacity.init(this._power, power, false);
    this._power = power;
  }

  private drawEnemy(slot: number, enemy: DuelEnemy | undefined, streak: number): void {
    const cell = part(this, `enemy${slot}`);
    fill(cell, { body: !!enemy, empty: !enemy, name: enemy?.name ?? gutil_char('LYGUILDFIGHT_69') });
    if (!enemy) return;
    const { uid = '', lv = 1, ce = 0, clothes, gender } = enemy;
    const score = gxls.getter.calcBattleScore(streak, lv);
    part(cell, 'pfPlayerModelBig', PfPlayerModelBig).init({ clothes, gender });
    fill(cell, {
      ce: convertNum(ce),
      lv: levelNameOf(lv),
      score: sprintf_g('LYGUILDFIGHT_7', score),
      streak: sprintf_g('LYGUILDFIGHT_8', gxls.getter.battleBonusOf(streak) / 100),
      btnFight: { show: uid !== userMgr.uid, click: () => this.challenge(uid, score) },
      btnDetail: () => userMgr.requestOtherUser(uid, EFormationType.PVP, true),
    });
  }

  // --- Fighting

  /** False while a challenge or a sweep is under way. */
  private begin(): boolean {
    if (guildFightMgr.isClickPass && gd.sysTs - this._tapTs < GUARD) return false;
    const { sid, name = '' } = guildFightMgr.matchGuildInfo;
    if (sid) guildFightMgr.resultInfo = { sid, name };
    this._tapTs = gd.sysTs;
    guildFightMgr.isClickPass = true;
    return true;
  }

  private challenge(uid: string, score: number): void {
    if (!this.begin()) return;
    guildFightMgr.curScore = score;
    fightMgr.fight(EFightType.GUILD_BATTLE, { ext: JSON.stringify({ uid }), skipFight: guildFightMgr.isGoTo });
  }

  private sweep(): void {
    const { battleOneClick } = gxls.getter.getGuildBattleParam();
    if (guildFightMgr.myScore < battleOneClick) return gui.tidTip('LYGUILDFIGHT_38', battleOneClick);
    if (this.begin()) this.waitFor(guildFightMgr.sendSweep(), undefined, () => (guildFightMgr.isClickPass = false));
  }

  private get canSkip(): boolean {
    return guildFightMgr.myScore >= gxls.getter.getGuildBattleParam().battleSkip;
  }

  private showUnlocks(): void {
    const { battleOneClick } = gxls.getter.getGuildBattleParam();
    fill(this, { btnSweep: { grey: guildFightMgr.myScore < battleOneClick } });
    this.setSkip(this.canSkip && !this._hasUnticked);
  }

  private setSkip(isOn: boolean): void {
    guildFightMgr.isGoTo = isOn;
    fill(this, { 'btnSkip/check': isOn });
  }

  private toggleSkip(): void {
    if (guildFightMgr.isGoTo) {
      this._hasUnticked = true;
      this.setSkip(false);
    } else if (this.canSkip) {
      this._hasUnticked = false;
      this.setSkip(true);
    } else gui.tidTip('LYGUILDFIGHT_38', gxls.getter.getGuildBattleParam().battleSkip);
  }

  // --- The tip about energy

  private showTip(): void {
    fill(this, { tipBubble: true });
    this.unschedule(this.hideTip);
    this.scheduleOnce(this.hideTip, TIP_SECONDS);
  }

  private hideTip(): void {
    fill(this, { tipBubble: false });
  }
}
