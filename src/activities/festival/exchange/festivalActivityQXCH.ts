import { gd, getNumById, gnet, type Goods, gui, gxls, type PendingRequest, showRewardsByLY } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { hasFreePack } from '../../template/templateLists';
import { contentsOf } from '../../template/templateRules';
import type { TemplateShop } from '../../template/templateTypes';
import { FestivalAvtivityQXCHEvent, FestivalAvtivityQXCHProto } from '../festivalProto';
import { festivalId, festivalInfo, festivalPart, isFestivalRunning } from '../festivalRecord';
import { FestivalLink, FestivalSub } from '../festivalTypes';

const DOT = 'lyFestivalActivityMain_lyFestivalActivityQXCHMain_main';

/** What drives off the spirit, with the coins that each earns. */
export function exchanges(): { consume: Goods; get: Goods }[] {
  const { integralConsume = [], integralGet = [] } = gxls.getter.getGreatFestiBase();
  return integralConsume.map((consume, index) => ({ consume, get: integralGet[index]! }));
}

/** The festival's exchange, where firecrackers drive off a spirit that drops coins. */
export class FestivalActivityQXCH extends EventProtoContract {
  static readonly instance = new FestivalActivityQXCH();

  private constructor() {
    super();
    this.onSuccess(FestivalAvtivityQXCHProto.BUY_QXCH, ({ body: { id, num = 0 } }) => {
      const { get } = exchanges().find(({ consume }) => consume[0] === id) ?? {};
      if (get) showRewardsByLY([{ id: get[0], num: get[1] * num }]);
      redPointMgr.refresh(DOT);
      this.emit(FestivalAvtivityQXCHEvent.BUY_QXCH);
    });
  }

  /** Tells the player if the festival is over. Without its record it counts as running. */
  isActivityEnd(): boolean {
    const { endTs } = festivalInfo();
    const isOver = !!endTs && gd.sysTs >= endTs;
    if (isOver) gui.tidTip('sameless_178');
    return isOver;
  }

  buyIntegral(id: number, num: number): PendingRequest<typeof FestivalAvtivityQXCHProto.BUY_QXCH> | undefined {
    return this.isActivityEnd() ? undefined : gnet.request(FestivalAvtivityQXCHProto.BUY_QXCH, { id, num });
  }

  /** The stall, with what the player has bought there. */
  shop(): TemplateShop | undefined {
    const [shopId] = contentsOf(festivalPart(FestivalSub.EXCHANGE_SHOP));
    return festivalInfo().shops?.find(({ id }) => id === shopId);
  }

  isOpen(): boolean {
    return isFestivalRunning() && uiLink.checkLink(FestivalLink.EXCHANGE);
  }

  /** Whether the player has anything to light. */
  redPointMain(): boolean {
    return exchanges().some(({ consume: [id] }) => getNumById(id) > 0);
  }

  /** Whether a gift is free. */
  redPointGift(): boolean {
    const part = festivalPart(FestivalSub.EXCHANGE_GIFTS);
    return !!part && hasFreePack(festivalId(), part.id, true);
  }

  /** Whether the stall's gift of the day waits. */
  redPointShangHui(): boolean {
    return this.shop()?.freeItems?.length === 0;
  }

  clear(): void {}
}
