import { gnet } from '@/game';
import { cardMgr } from '@/cards/cardMgr';
import { getItemIdByCardId, starTiers } from './ipLinkRules';
import { ipLinkInfo } from './ipLinkRecord';
import { IpLinkGiftProto } from './ipLinkTypes';

/** The star gifts, for one card that the player chooses. */
export class IPLinkGift {
  static readonly instance = new IPLinkGift();

  readonly getItemIdByCardId = getItemIdByCardId;

  /** The highest star of the player's own cards with that id; 0 without one. */
  getCardMaxStarById(cardId: number): number {
    return Math.max(0, ...cardMgr.getCardListById(cardId).map(({ star }) => star));
  }

  /** Whether a card is to be chosen, or a free gift waits. */
  isGiftPoint(): boolean {
    const { starUp } = ipLinkInfo();
    if (!starUp?.shenMoId) return !!starUp;
    const star = this.getCardMaxStarById(starUp.shenMoId);
    return starTiers().some((tier) => tier.star <= star && !starUp.freeReceivedIds?.includes(tier.id));
  }

  setCard(id: number) {
    return gnet.request(IpLinkGiftProto.SETCARD, { id });
  }

  receiveStar(id: number) {
    return gnet.request(IpLinkGiftProto.RECEIVESTAR, { id });
  }
}
