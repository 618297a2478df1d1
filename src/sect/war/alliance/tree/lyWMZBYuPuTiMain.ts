import {
  convertNum,
  EXlsName,
  gd,
  type Goods,
  gui,
  gutil_char,
  gxls,
  type RewardItem,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import { fill, type Node, part, Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { showRewardsTwoRow } from '@/ui/frame/helpers/rewards';
import { numToChn } from '@/core/text/chineseNumber';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { CostLineView } from '@/items/kit';
import { poolOdds } from '@/items/previews/odds';
import type { PoolEntry } from '@/items/previews/poolSheet';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { firstPlaces, laterPlaces } from './budPlaces';
import { budCost, budPool } from './treeRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBYuPuTiMain: void;
  }
}

type Drop = Partial<RewardItem>;

/** Whether the player skips the opening of buds. */
const SKIP = 'LYWMZBYUPUTIMAIN_SKIP';
/** The seconds after which an opening counts as over, even if its animation never ends. */
const LONGEST = 8;
const SMOOTH = { easing: 'smooth' } as const;
const DRIFT = 10;

/** What a pool holds, with the chances. */
export function ratesOf(pool: readonly Goods[]): PoolEntry[] {
  const odds = poolOdds(pool);
  return pool.map(([id, num], index) => {
    const { quality = 1 } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    return { id, num, quality, per: odds[index] };
  });
}

/** A tree of many floors. Dew opens its buds, and one on each floor leads to the next. */
export class LyWMZBYuPuTiMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  container!: Node;
  turnNext!: Skeleton;
  entrance!: Skeleton;
  /** They appear after the entrance. */
  faded: Node[] = [];
  cost!: CostLineView;

  private readonly rates = ratesOf(budPool());
  private isShowAni = false;
  /** Shows the prizes of the bud that is opening. */
  private showPrizes: (() => void) | undefined;

  override init(): void {
    this.on(WmzbEvent.OPEN_FLOWER, ({ body, data }) => this.showOpened(body.id ?? 1, data.reward, data.coreReward));
    this.on(WmzbEvent.TO_NEXT, this.climb);
    this.on(WmzbEvent.GET_CURRENT_INFO, this.showFloor);
    fill(this, {
      btnYuLan: () => !this.isShowAni && gui.openLayer('lyWMZBYPTRewardYuLan'),
      btnProbability: () =>
        gui.openLayer('lyRewardGeneralShow', { title: gutil_char('LYWMZBYUPUTIMAIN_6'), data: this.rates }),
      btnJumpAnim: () => this.switchSkip(),
      check: this.isSkipping,
    });
    this.showFloor();
    this.playEntrance();
    if (wmzbMgr.getSpecialStatus()) wmzbMgr.toNext();
  }

  private get isSkipping(): boolean {
    return gd.user.get(SKIP, false);
  }

  private switchSkip(): void {
    if (this.isShowAni) return;
    gd.user.set(SKIP, !this.isSkipping);
    fill(this, { check: this.isSkipping });
  }

  // --- The buds

  private get buds(): readonly Node[] {
    return this.container.children;
  }

  private showFloor(): void {
    const { layer = 1, receiveList = [] } = wmzbMgr.getYuPuTiData();
    this.buds.forEach((bud, index) => {
      const open = receiveList.find(({ id }) => id === index + 1);
      const [item] = open?.reward ?? [];
      const frame = open?.specialStatus ? 'heart' : open ? 'flower' : 'bud';
      fill(bud, {
        bg: { frame: `wmzbTree:${frame}` },
        icon: { show: !!item, frame: item ? getItemSpriteFrameById(item.id!) : null },
        num: { show: !!item, text: convertNum(item?.num ?? 0) },
        '.': () => (open ? item && showItemDetail(item.id!) : this.openBud(index + 1)),
      });
    });
    const cost = budCost(layer);
    this.cost.show(cost ? [cost] : []);
    fill(this, { step: sprintf_g('LYWMZBYUPUTIMAIN_FLOOR', numToChn(layer)) });
  }

  private openBud(id: number): void {
    if (this.isShowAni || this.isWaiting) return;
    // The way up was found, but the request that leads there was lost.
    if (wmzbMgr.getSpecialStatus()) return this.waitFor(wmzbMgr.toNext());
    if (this.cost.check()) this.waitFor(wmzbMgr.openFlower(id));
  }

  private showOpened(id: number, reward: Drop[] = [], coreReward: Drop[] = []): void {
    const isHeart = wmzbMgr.getSpecialStatus();
    this.showPrizes = () => (isHeart ? this.showHeart(reward, coreReward) : showRewardsByLY(reward));
    this.showFloor();
    if (this.isSkipping) return this.endAni();
    this.isShowAni = true;
    this.unschedule(this.endAni);
    this.scheduleOnce(this.endAni, LONGEST);
    const flash = part(this.buds[id - 1]!, isHeart ? 'jin' : 'lan');
    flash.active = true;
    part(flash, '.', Skeleton).play('animation', false, () => {
      flash.active = false;
      this.endAni();
    });
  }

  private endAni(): void {
    this.unschedule(this.endAni);
    this.isShowAni = false;
    this.showPrizes?.();
    this.showPrizes = undefined;
  }

  /** The player may leave while a bud is opening. */
  override onClose(): void {
    this.showPrizes?.();
  }

  private showHeart(reward: Drop[], coreReward: Drop[]): void {
    const climb = () => void wmzbMgr.toNext();
    if (!reward.length && !coreReward.length) return climb();
    showRewardsTwoRow({
      rewards1: reward,
      rewards2: coreReward,
      title1: gutil_char('LYWMZBYUPUTIMAIN_4'),
      title2: gutil_char('LYWMZBYUPUTIMAIN_5'),
      closeCB: climb,
    });
  }

  // --- Motion

  private playEntrance(): void {
    for (const node of this.faded) node.opacity = 1;
    this.entrance.node.parent!.active = true;
    this.entrance.play('ruchang', false, () => {
      for (const node of this.faded) tween(node).to(0.05, { opacity: 255 }, SMOOTH).start();
    });
    this.buds.forEach((bud, index) => {
      const { x, y, scale } = firstPlaces[index]!;
      bud.setPosition(x, y);
      bud.scale = 0;
      tween(bud)
        .delay(0.08 * index)
        .to(0.1, { scale: scale + 0.15 }, SMOOTH)
        .to(1 / 15, { scale }, SMOOTH)
        .call(() => this.float(bud))
        .start();
    });
  }

  /** Lets a bud sway for ever. */
  private float(bud: Node): void {
    const { y } = bud;
    const way = Math.random() < 0.5 ? DRIFT : -DRIFT;
    const sway = tween(bud)
      .to(1, { y: y + way })
      .to(1, { y })
      .to(1, { y: y - way })
      .to(1, { y });
    tween(bud)
      .delay(Math.random())
      .call(() => sway.repeatForever().start())
      .start();
  }

  /** The buds close and move on while the next floor comes down. */
  private climb(): void {
    const { container, turnNext } = this;
    this.showFloor();
    tween(container).to(0.05, { opacity: 1 }).start();
    turnNext.node.active = true;
    turnNext.play('animation', false, () => {
      turnNext.node.active = false;
      tween(container).to(0.05, { opacity: 255 }).start();
      this.buds.forEach((bud, index) => {
        const { x, y } = laterPlaces[index]!;
        stopTweens(bud);
        bud.setPosition(x, y);
        bud.opacity = 1;
        tween(bud)
          .delay(0.1)
          .to(0.22 * (index + 0.05), { opacity: 255 })
          .start();
        this.float(bud);
      });
    });
  }
}
