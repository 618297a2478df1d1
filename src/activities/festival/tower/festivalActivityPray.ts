import { getNumById, type Goods, showRewardUnlessOpen } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { uiLink } from '@/shell/links/uiLink';
import { drawPricesOf } from '../../template/drawCosts';
import { hasFreePack, hasTaskToClaim } from '../../template/templateLists';
import { FestivalActivityPrayTowerEvent, FestivalActivityPrayTowerProto } from '../festivalProto';
import { festivalId, festivalPart, isFestivalRunning } from '../festivalRecord';
import { FestivalLink, FestivalSub } from '../festivalTypes';
import { floorsOf } from './prayRules';

interface PrayItem {
  id: number;
  num: number;
}
/** What one prayer and ten prayers cost. */
export interface FestivalPrayCost {
  singleItem: PrayItem;
  multiItem: PrayItem;
}

const asItem = ([id, num]: Goods): PrayItem => ({ id, num });
const canPay = ({ id, num }: PrayItem) => getNumById(id) >= num;

/** The rules of the prayer tower: its price, and what waits there for the player. */
export class FestivalActivityPray extends EventProtoContract {
  static readonly instance = new FestivalActivityPray();

  private constructor() {
    super();
    this.onSuccess(FestivalActivityPrayTowerProto.BUY_PRAY_TOWER, (reply) => {
      showRewardUnlessOpen('lyFestivalActivityPrayTower')(reply);
      this.emit(FestivalActivityPrayTowerEvent.BUY_PRAY_TOWER, reply.data);
    });
  }

  /** The price of praying in the tower whose first floor has this id. */
  getPrayLotteryConsume(floorId: number): FestivalPrayCost | undefined {
    const prices = drawPricesOf(floorId);
    return prices && { singleItem: asItem(prices.items[0]), multiItem: asItem(prices.items[1]) };
  }

  private currentCost(): FestivalPrayCost | undefined {
    const [floor] = floorsOf(festivalPart(FestivalSub.PRAY_TOWER));
    return floor && this.getPrayLotteryConsume(floor.id);
  }

  /** Whether a reward for the number of prayers waits. */
  isTaskRedPoint(): boolean {
    const part = festivalPart(FestivalSub.PRAY_TASKS);
    return !!part && hasTaskToClaim(festivalId(), part.id);
  }

  /** Whether the player can pay for one prayer (1), for ten (2) or, without an argument, for either. */
  isLotteryRedPoint(which?: 1 | 2): boolean {
    const cost = this.currentCost();
    return !!cost && ((which !== 2 && canPay(cost.singleItem)) || (which !== 1 && canPay(cost.multiItem)));
  }

  /** Whether a gift can be taken without money. */
  isGiftRedPoint(): boolean {
    const part = festivalPart(FestivalSub.PRAY_GIFTS);
    return !!part && hasFreePack(festivalId(), part.id);
  }

  isOpen(): boolean {
    return isFestivalRunning() && uiLink.checkLink(FestivalLink.PRAY_TOWER);
  }

  isPrayTowerRedPoint(): boolean {
    return this.isOpen() && (this.isTaskRedPoint() || this.isLotteryRedPoint() || this.isGiftRedPoint());
  }

  clear(): void {}
}
