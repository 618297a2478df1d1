import { convertNum, gnet, gui, gxls, sprintf_g } from '@/game';
import { CountdownView, fill, part, UIBase } from '@/ui';
import { Bar, Countdown, Enter, IconButton, ink, Note, Panel, size, SignButton, Text } from '@/ui/kit';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import { battleCard } from '@/cards/battleCard';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanProto } from '../shenYuanProto';
import { floorOf, WOUNDS_FROM_FLOOR } from '../shenYuanRules';

/** Frames in which a grown bonus counts up. */
const STEPS = 50;

/** The formation's hit points in the abyss. */
function fullHealth(): number {
  const growth = { ...getRoleOpts(), ...getCardExtraOpts() };
  const bonus = shenyuanMgr.getFormationCardOpts();
  return formationMgr.get(EFormationType.DEFAULT).reduce((sum, { uniqueId }) => {
    const card = cardStorage.getCardByUid(uniqueId);
    return sum + (card ? (battleCard(card.cardItem, growth, {}, bonus).baseAttr.hp ?? 0) : 0);
  }, 0);
}

/** What the spirits add to the formation's power. */
function powerGain(): number {
  const powerWith = (options = {}) => formationMgr.realCeOpt(EFormationType.DEFAULT, options);
  return Math.max(0, Math.round(powerWith(shenyuanMgr.getFormationCardOpts()) - powerWith()));
}

/** The team's health, the stamina, and what the spirits add. */
export class OwnPanelView extends UIBase {
  /** -1 before the first drawing. */
  private _gain = -1;
  private _wanted = 0;
  private _step = 0;

  override onInit(): void {
    fill(this, { btnSpirits: () => gui.openLayer('lyShenYuanMoLing'), btnAdd: () => this.offerOil() });
  }

  showHealth(): void {
    const record = shenyuanMgr.getSYMYData();
    const isCarried = floorOf(record) >= WOUNDS_FROM_FLOOR && !!record.maxHp;
    const maxHp = isCarried ? record.maxHp! : fullHealth();
    const hp = isCarried ? (record.hp ?? 0) : maxHp;
    fill(this, {
      bar: { progress: hp / Math.max(1, maxHp) },
      'bar/txt': sprintf_g('ABYSS_TEAM_HEALTH', convertNum(hp), convertNum(maxHp)),
    });
  }

  /** A bonus that has grown counts up. */
  showGain(): void {
    this._wanted = powerGain();
    this._step = (this._wanted - this._gain) / STEPS;
    this.unschedule(this.count);
    if (this._gain >= 0 && this._step > 0) this.schedule(this.count);
    else this.writeGain(this._wanted);
  }

  private count(): void {
    const next = this._gain + this._step;
    const isThere = next >= this._wanted - this._step / 2;
    if (isThere) this.unschedule(this.count);
    this.writeGain(isThere ? this._wanted : next);
  }

  private writeGain(gain: number): void {
    this._gain = gain;
    fill(this, { gain: gain ? `+${convertNum(Math.round(gain))}` : '' });
  }

  showStamina(): void {
    const { stamina = 0, staminaRefreshTs = 0 } = shenyuanMgr.getSYMYData();
    const { symyStamina = 0 } = gxls.getter.getYyzcBaseConfig();
    const isGrowing = stamina < symyStamina && staminaRefreshTs > 0;
    fill(this, { stamina: sprintf_g('LYSHENYUANEXPLORE_4', `${stamina}/${symyStamina}`), countdown: isGrowing });
    if (!isGrowing) return;
    part(this, 'countdown', CountdownView).until(staminaRefreshTs, {
      template: '%s',
      ended: '',
      onEnd: () => gnet.query(ShenYuanProto.REFRESH_STAMINA, {}),
    });
  }

  showRank({ rank = 0, score = 0 }: { rank?: number; score?: number }): void {
    fill(this, { rank: rank > 0 ? sprintf_g('ABYSS_RANK', rank, score) : sprintf_g('ABYSS_SCORE', score) });
  }

  /** A row of victories raises what the next one scores. */
  showStreak(wins: number): void {
    const bonus = gxls.getter.getYyzcBaseConfig().symyWinningStreak?.findLast(([from]) => wins + 1 >= from)?.[1];
    fill(this, { streak: wins < 2 ? '' : sprintf_g(bonus ? 'ABYSS_STREAK_BONUS' : 'ABYSS_STREAK', wins, bonus ?? 0) });
  }

  /** Offers to refill the lamp, one measure of oil at a time. */
  offerOil(): void {
    const [id, gain] = gxls.getter.getYyzcBaseConfig().symyStaminaItem?.[0] ?? [0, 0];
    gui.openLayer('lyOperatorResource', {
      desc: sprintf_g('ABYSS_REFILL', gain),
      resourceId: id,
      consumeNum: 1,
      okCb: () => gnet.send(ShenYuanProto.USESTAMINAITEM, { id, num: 1 }),
    });
  }
}

export const OwnPanel = () => (
  <Panel name="own" bottom={12} width={696} height={196} safe>
    <OwnPanelView />
    <Enter />
    <node name="health" x={-70} y={56}>
      <Bar width={500} text="" />
    </node>
    <IconButton name="btnSpirits" icon="ui:icon-spectre" tid="ABYSS_SPIRITS" x={276} y={34} />
    <Text name="gain" x={276} y={-62} size={size.small} bold color={ink.good} width={130} height={32} />
    <Text name="stamina" x={-320} y={0} align="left" width={230} height={36} />
    <SignButton name="btnAdd" sign="plus" x={-66} y={0} width={52} height={52} />
    <Countdown x={-30} y={0} anchorX={0} />
    <Note name="rank" x={-320} y={-58} align="left" width={300} height={32} />
    <Note name="streak" x={180} y={-58} align="right" width={200} height={32} color={ink.gold} />
  </Panel>
);
