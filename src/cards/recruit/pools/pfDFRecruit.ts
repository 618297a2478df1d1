import {
  colorStr,
  convertSecondToTime,
  getItemIconByID,
  gui,
  gutil_char,
  gxls,
  isItemsEnough,
  sprintf_g,
} from '@/game';
import { type CountdownView, fill, ink, type Node, part, Skeleton, TapLayer, TapPage, tween } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import type { DrawPanelView } from '@/items/kit';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { smCreatNewCardDataById } from '../../cardValues';
import { setInfoBigCard } from '../../cells';
import { askToDraw, drawsToday, freeNote, judgeFreeTimeById, shownCost } from '../askToDraw';
import { energyLevel, FIRST_ENERGY_POOL, poolOf } from '../drawRules';
import { SUMMONING_LOOKS } from '../reveal/summoningLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFRecruit: TapParams<RecruitData> | void;
  }
}

interface RecruitData {
  /** The pool's index. */
  type?: unknown;
}

const HIGH = 2;
/** A pool's index here is its id minus one. */
const POOLS = [
  { moneyBar: 10, dot: 'lyDFMain_lyDFRecruit_normalRecruit', progress: () => cardMgr.normalCardNum },
  { moneyBar: 22, dot: 'lyDFMain_lyDFRecruit_friendRecruit', progress: () => cardMgr.friendCardNum },
  { moneyBar: 11, dot: 'lyDFMain_lyDFRecruit_hightRecruit', progress: () => cardMgr.seniorCardNum },
] as const;

/** The asked-for pool, or else the best one that the player can draw ten from. */
function openingIndex(type: unknown): number {
  if (type !== undefined) return typeof type === 'number' && type in POOLS ? type : HIGH;
  return [2, 1, 0].find((index) => isItemsEnough(poolOf(index + 1)?.multiItem ?? [])) ?? HIGH;
}

/** The summoning terrace: three pools, their prices and limits, and the energy that their draws leave. */
export class PfDFRecruit extends TapPage<RecruitData> {
  panel!: DrawPanelView;
  freeTime!: CountdownView;
  qiuSkeleton!: Skeleton;
  pools!: Node;
  curIdx = HIGH;

  override init({ type }: RecruitData): void {
    this.on(
      [SMCardEvent.REFRESH_DFRECRUIT_EXTRACT, BagEvent.BAG_CHANGE, PointEvent.CHANGE, AccountEvent.LOGIN],
      this.refresh,
    );
    this.pools.children.forEach((cell, index) => {
      fill(cell, { icon: { frame: getItemIconByID(poolOf(index + 1)?.singleItem?.[0]?.[0] ?? 0) } });
      gui.onclick(cell, () => this.select(index, true), false);
      redPointMgr.setRedPointNode(POOLS[index]!.dot, cell);
    });
    const showcase = gxls.getter.getGlobalParamById('recruitShowcase') ?? [];
    showcase.forEach((id, index) =>
      setInfoBigCard(part(this, `showcase${index}`), { ...smCreatNewCardDataById(id), lv: 0 }),
    );
    fill(this, {
      btnFlask: () => gui.openLayer('lyDFRecruitEneger'),
      tipEneger: () => gui.openLayer('lyDFRecruitEneger2'),
    });
    redPointMgr.setRedPointNode('lyDFMain_lyDFRecruit_enegerNum', part(this, 'tipEneger'));
    this.select(openingIndex(type), false);
    // The frame sets the layer's own money bar after this call.
    this.scheduleOnce(this.showMoneyBar);
    this.preloadSummoning();
  }

  override onTap(data: RecruitData | undefined): void {
    if (data?.type) this.select(openingIndex(data.type), false);
    this.scheduleOnce(this.showMoneyBar);
  }

  /** Loads the circle's skeletons one at a time, so that a draw doesn't wait for them. */
  private preloadSummoning(): void {
    const paths = new Set(SUMMONING_LOOKS.flatMap(({ backdrop, top }) => [backdrop, top]));
    [...paths].forEach((path, index) =>
      this.scheduleOnce(() => this.load(path, 'skeleton', null, () => {}), 0.1 * (index + 1)),
    );
  }

  private select(index: number, flashes: boolean): void {
    this.curIdx = index;
    this.pools.children.forEach((cell, each) => fill(cell, { selected: each === index }));
    this.qiuSkeleton.path = SUMMONING_LOOKS[index]!.orb;
    this.qiuSkeleton.play('chuxian|animation');
    tween(part(this, 'highScene'))
      .to(flashes ? 0.3 : 0, { opacity: index === HIGH ? 255 : 0 })
      .start();
    if (flashes) {
      const flash = part(this, 'spineFG', Skeleton);
      flash.node.parent = this.pools.children[index]!;
      flash.node.active = true;
      flash.play('animation');
    }
    fill(this, { about: gutil_char<string[]>('LYDFRECRUIT_4')[index] ?? '' });
    this.showMoneyBar();
    this.refresh();
  }

  private showMoneyBar(): void {
    gui.getLayer('lyDFRecruit')?.getComponent(TapLayer)?.tapGroup.setMoneyGroup(POOLS[this.curIdx]!.moneyBar, false);
  }

  private refresh(): void {
    const id = this.curIdx + 1;
    const { max = 0, guarantees = 0 } = poolOf(id) ?? {};
    const { hasFree, endTime } = judgeFreeTimeById(this.curIdx);
    const today = drawsToday(id);
    this.panel.show({
      single: shownCost(id, 1),
      ten: shownCost(id, 10),
      free: freeNote(id, 1),
      onDraw: (num) => this.draw(num),
      onShort: (num) => this.draw(num),
    });
    fill(this, {
      recruitNum: sprintf_g('LYDFRECRUIT_6', `${colorStr(String(today), today >= max ? '#cd4f4f' : '#50da61')}/${max}`),
      countNode: guarantees > 0,
      times: guarantees - POOLS[this.curIdx]!.progress(),
      hint: !guarantees,
      freeTime: !hasFree && endTime > 0,
    });
    if (!hasFree && endTime)
      this.freeTime.until(endTime, { template: gutil_char('LYDFRECRUIT_11'), format: convertSecondToTime, ended: '' });
    this.showEnergy();
  }

  private showEnergy(): void {
    const price = poolOf(FIRST_ENERGY_POOL)?.spendPower ?? 0;
    const power = cardMgr.PowerNum;
    fill(this, { enegerNum: formatColor(price, power, 3, undefined, ink.text) + colorStr(`/${price}`, '#ffda78') });
    part(this, 'spineEneger', Skeleton).play(`yaoshui${energyLevel(power, price, 5)}`, true);
  }

  private draw(num: number): void {
    if (this.isWaiting) return;
    const { curIdx } = this;
    askToDraw({ id: curIdx + 1, num, curIdx }, (request) => this.waitFor(cardMgr.recurit(request)));
  }
}
