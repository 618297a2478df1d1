/*
 * Applies the heart demon rules on top of RunFightController. A request to fight leads to a
 * battle, an offer to reset the run or a tip, depending on the floor and the cards left. A
 * finished battle is announced to the title panel, which may take over the timing of the result;
 * otherwise the result follows at once.
 */
import { gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fightDataMgr } from '@/battle/flow/fightDataMgr';
import type { FightParams, FinishNotice, PrepareData, RewardData } from '@/battle/flow/flowTypes';
import { formationCards } from '@/battle/flow/ownSide';
import { EFormationType } from '@/cards/formation/formationTypes';
import { uiLink } from '@/shell/links/uiLink';
import { luoPanMgr } from '@/world/compass/luoPanMgr';
import { liLianMgr } from '../liLianMgr';
import { type FloorReward, LiLianEvent, LiLianProto } from '../liLianProto';
import { type BuffOffer, RunFightController } from '../runs/runFightController';
import { xinMoFloors } from '../runs/runFloors';

/** The heart demons: the run goes on for as long as a card lives. */
export class XinMoFightController extends RunFightController {
  protected readonly floors = xinMoFloors;

  protected get run() {
    return liLianMgr.getXinMo();
  }

  protected get offer(): BuffOffer {
    const autoTime = gxls.getter.getGlobalParamById('xinMoBuffAutoTime') ?? 30;
    return { tipTop: gutil_char('LYBUFFSELECT_0'), autoTime, formationType: EFormationType.XIN_MO };
  }

  override do({ isRe }: FightParams): void {
    if (!this.run) return;
    // An explicit restart comes before the checks of floor and wounds, so it is offered in those
    // states too. An empty formation is not taken for a fallen team and goes on to super.do.
    if (isRe) this.offerReset('LYLLZYCHALLENGE_20');
    else if (!this.floors.at(this.run.curFloor)) gui.tidTip('LYLLZYCHALLENGE_21');
    else if (formationCards(EFormationType.XIN_MO).length && !this.hasLivingCard())
      this.offerReset('LYLLZYCHALLENGE_16');
    else super.do({});
  }

  override onPrepare(data: PrepareData, request: FightParams): boolean {
    luoPanMgr.installBuffs();
    luoPanMgr.subFightBuffs();
    return super.onPrepare(data, request);
  }

  /** The title panel shows each floor's goods before the run goes on. Without a panel it goes on at once. */
  override onFinish(data: RewardData, { typeStr }: FinishNotice): void {
    const record = fightDataMgr.getItem(typeStr);
    // Without a stored record there is nothing to attach a result to, so the notice is dropped.
    if (!record) return;
    record.fightResult = this.resultOf(record, data);
    // Absent ids and amounts become 0, so that the panel can add the amounts up.
    const reward = (data.reward ?? []).map(({ id = 0, num = 0 }) => ({ id, num }));
    const notice: FloorReward = { reward, result: record };
    if (!record.isInBackground) this.emit(LiLianEvent.XIN_MO_FIGHT_REWARD, notice);
    // A listener sets isShown while the event is being emitted. A background fight emits nothing,
    // so its result is always handled here.
    if (!notice.isShown) this.result(record);
  }

  protected continuesAfter(): boolean {
    return this.hasLivingCard() && !!this.floors.at(this.run?.curFloor);
  }

  protected override abandon(): void {
    super.abandon();
    uiLink.open('lyXinMoChallenge');
  }

  private offerReset(question: string): void {
    // `||` also turns an initFloor of 0 into 1, which `??` would let through.
    const { round, bout } = this.floors.nearest(this.run?.initFloor || 1);
    // The next fight waits for the reset request to end; started sooner, it could still meet the
    // old floor and wounds.
    const reset = () => gnet.request(LiLianProto.XIN_MO_RESET, {}).onEnd(() => liLianMgr.fightTiaoZhan(false));
    gui.confirm(sprintf_g(question, round, bout), reset);
  }
}
