import { EMgr, EXlsName, getNumById, getTxt, gmgr, gui, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, type Skeleton, stopTweens, tween } from '@/ui';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { holds, priceQuestion } from '@/cards/recruit/askToDraw';
import { EDrawSpendType } from '@/core/constants/goods';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import type { DrawCount, DrawPanelView } from '@/items/kit';
import { showFloatingPrize } from '../../kit/floatingPrize';
import { currencyDrawsLeft, drawPricesOf, freeDrawsLeft, paidWith } from '../drawCosts';
import { TemplateActivityEvent } from '../templateEvents';
import { tasksOfPart } from '../templateLists';
import { CeremonyPage, ceremonyPart } from './ceremonyPage';
import { wear } from './dressed';

const PREVIEW = 3109;
/** How far the shuttle flies to each side, and how long a flight lasts. */
const [REACH, FLIGHT] = [250, 0.22];
/** How long the petals are seen before the rewards open. */
const BURST = 0.5;

const wrap = (index: number, length: number) => (index + length) % length;

/** The loom: it shows the robes of this ceremony and draws them from heavenly silk. */
export class PfActivityCeremonyMain extends CeremonyPage {
  panel!: DrawPanelView;
  figure!: Node;
  shuttle!: Node;
  /** Petals that burst from the finished cloth. */
  burst!: Skeleton;
  prizes!: Node;

  private _robe = 0;
  private _isWeaving = false;

  override init(): void {
    this.on(TemplateActivityEvent.LOTTERY, () => this.refresh());
    sliderLR(
      this.figure,
      () => this.showRobe(this._robe - 1),
      () => this.showRobe(this._robe + 1),
    );
    fill(this, {
      btnLeft: () => this.showRobe(this._robe - 1),
      btnRight: () => this.showRobe(this._robe + 1),
      btnPreview: () => this.tryOn(),
      btnOdds: () => gui.openLayer('lyBlessingTips', { type: -1, subActivityId: this.ids.subId }),
      btnLog: () => (this.isRunning ? gui.openLayer('lyCeremonyDrawRecord', this.ids) : gui.tidTip('LYJZFYMAIN_23')),
    });
    this.showRobe(0);
    this.showPrizes();
    super.init();
  }

  override onDisable(): void {
    super.onDisable?.();
    this.rest();
  }

  private get robes() {
    return this.row?.modelShow ?? [];
  }

  private showRobe(index: number): void {
    const { robes } = this;
    if (!robes.length) return;
    this._robe = wrap(index, robes.length);
    const [, clothes] = robes[this._robe]!;
    const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_CLOTHES, clothes);
    fill(this, { robe: getTxt(EXlsName.TXT_CLOTHES, row?.txtClothes, 'name') });
    wear(this.figure, robes[this._robe]!);
  }

  private tryOn(): void {
    const [gender, clothes] = this.robes[this._robe] ?? [];
    if (clothes) gmgr.get(EMgr.FIGHT).fight(EFightTypeExt.PREVIEW, { linkId: PREVIEW, clothes, gender });
  }

  private get pool() {
    return gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, this.ids.subId);
  }

  private showPrizes(): void {
    this.prizes.children.forEach((prize, index) => showFloatingPrize(prize, this.pool?.rewards[index]));
  }

  // --- Draws

  private get used() {
    return gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityInfoByActivityId(this.ids.activityId).lottery ?? {};
  }

  private get prices() {
    return drawPricesOf(this.ids.subId);
  }

  protected override refresh(): void {
    const { prices, used } = this;
    if (!prices) return;
    const free = freeDrawsLeft(prices, used);
    this.panel.show({
      single: [prices.items[0]],
      ten: [prices.items[1]],
      free: free && this.isRunning ? sprintf_g('LYDFRECRUIT_10', free) : '',
      note: sprintf_g('PFACTIVITYCEREMONYMAIN_0', currencyDrawsLeft(prices, used)),
      onDraw: (count) => this.weave(count, count === 1 && free ? EDrawSpendType.FREE : EDrawSpendType.ITEM),
      onShort: (count) => this.offerJade(count),
    });
    this.lightLanterns();
  }

  /** Each lantern on the beam is a stage of the scroll. */
  private lightLanterns(): void {
    const { activityId, subId } = ceremonyPart('pfActivityCeremonyTask');
    const stages = tasksOfPart(activityId, subId);
    part(this, 'lanterns').children.forEach((lantern, index) => {
      const stage = stages[index];
      lantern.active = !!stage;
      if (stage)
        fill(lantern, { '.': { frame: `sprite/ceremony/lantern-${stage.cur >= stage.total ? 'on' : 'off'}` } });
    });
  }

  /** Asks before jade pays for the draws, or only for those that the player has no silk for. */
  private offerJade(count: DrawCount): void {
    const { prices, used } = this;
    if (!prices || this._isWeaving) return;
    const [item] = prices.items[0];
    const whole = paidWith(prices, used, count, EDrawSpendType.CURRENCY, 0);
    const payment = whole ?? paidWith(prices, used, count, EDrawSpendType.ITEM, getNumById(item));
    if (!payment) return gotoItemSource({ id: item });
    const jade = payment.costs.at(-1)!;
    const question = whole
      ? priceQuestion('PFACTIVITYCEREMONYMAIN_3', jade, count)
      : priceQuestion('LYDFRECRUIT_12', jade, payment.paidDraws, getItemNameByID(item));
    gui.confirm(question, () => holds(jade) && this.weave(count, payment.type));
  }

  /** Nothing is paid before the shuttle has flown, so that whoever leaves meanwhile loses nothing. */
  private weave(count: DrawCount, spendType: EDrawSpendType): void {
    if (this._isWeaving || this.isWaiting) return;
    if (!this.isRunning) return gui.tidTip('LYJZFYMAIN_23');
    const { activityId, subId } = this.ids;
    const send = () =>
      this.waitFor(
        gmgr.get(EMgr.TEMPLATEACTIVITY).getLottery({ activityId, subActivityId: subId, num: count, spendType }),
      );
    if (this.panel.skipsAnimation) return send();
    this._isWeaving = true;
    this.shuttle.active = true;
    this.shuttle.setPosition(-REACH, this.shuttle.y);
    const flights = count === 1 ? 3 : 5;
    const flight = tween(this.shuttle);
    for (let each = 0; each < flights; each++)
      flight.to(FLIGHT, { x: each % 2 ? -REACH : REACH }, { easing: 'sineInOut' });
    flight
      .call(() => {
        this.shuttle.active = false;
        this.burst.node.active = true;
        this.burst.play('animation');
      })
      .delay(BURST)
      .call(() => {
        this.rest();
        send();
      })
      .start();
  }

  private rest(): void {
    this._isWeaving = false;
    stopTweens(this.shuttle);
    this.shuttle.active = this.burst.node.active = false;
  }
}
