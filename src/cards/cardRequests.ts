import { gnet, IManager, type PendingRequest } from '@/game';
import type { RequestOf, Route } from '@/core/events/reply';
import { SMCARD_PROTO } from './cardProto';

const sender =
  <R extends Route>(route: R) =>
  (body: RequestOf<R> & object): PendingRequest<R> =>
    gnet.request(route, body);

/** The card manager's requests. Each returns the pending request, for `waitFor`. */
export abstract class CardRequests extends IManager {
  /** `num` is the level to reach. */
  readonly lvUp = sender(SMCARD_PROTO.DFRECRUIT_LVUP);
  readonly starUp = sender(SMCARD_PROTO.DFRECRUIT_STARUP);
  /** `cardSpends` begins with the card that receives the stars. */
  readonly disPlaceStar = sender(SMCARD_PROTO.ZSD_DISPLACESTAR);
  readonly perfectChange = sender(SMCARD_PROTO.SKTZ_PERFECTCHANGE);
  readonly changeCard = sender(SMCARD_PROTO.DFRECRUIT_CHANGECARD);
  readonly extendCardNum = sender(SMCARD_PROTO.DFRECRUIT_EXTENDCARDNUM);
  readonly cardCardLock = sender(SMCARD_PROTO.CARD_LOCKCARD);
  readonly cardCardUnlock = sender(SMCARD_PROTO.CARD_UNLOCKCARD);
  readonly cardCardReset = sender(SMCARD_PROTO.CARD_RESETCARD);
  readonly selectCamp = sender(SMCARD_PROTO.CARD_SELECTCAMP);
  readonly unLockQn = sender(SMCARD_PROTO.UNLOCK_QN);
  readonly changeQn = sender(SMCARD_PROTO.CHANGE_QN);
  readonly wearResonanceCard = sender(SMCARD_PROTO.GM_WEARRESONANCECARD);
  readonly unWearResonanceCard = sender(SMCARD_PROTO.GM_UNWEARRESONANCECARD);
  readonly refreshResonanceSlotTs = sender(SMCARD_PROTO.GM_REFRESHRESONANCESLOTTS);
  readonly wearCardEquip = sender(SMCARD_PROTO.DFRECRUIT_WEARCARDEQUIP);
  readonly unWearCardEquip = sender(SMCARD_PROTO.DFRECRUIT_UNWEARCARDEQUIP);
  /** Without `num`, these two gain as many levels as the player can pay. */
  readonly strongEquipment = sender(SMCARD_PROTO.DFRECRUIT_STRONGEQUIPMENT);
  readonly refineEquipment = sender(SMCARD_PROTO.DFRECRUIT_REFINEEQUIPMENT);
  readonly lvUpWeapon = sender(SMCARD_PROTO.EQUIPMENT_LVUPWEAPON);
  readonly recycleWeapon = sender(SMCARD_PROTO.EQUIPMENT_RECYCLEWEAPON);
  readonly unlockFaQi = sender(SMCARD_PROTO.FAQI_UNLOCKFAQI);
  readonly lvUpFaQi = sender(SMCARD_PROTO.FAQI_LVLUPFAQI);
  readonly recastJade = sender(SMCARD_PROTO.EQUIPMENT_RECASTJADE);
  readonly saveJadeAttrSkills = sender(SMCARD_PROTO.EQUIPMENT_SAVEJADEATTRSKILLS);
  readonly quenchingJade = sender(SMCARD_PROTO.EQUIPMENT_QUENCHINGJADE);

  mixCard(list: { id: number; cardSpends: string[] }[]) {
    return gnet.request(SMCARD_PROTO.DFRECRUIT_MIX, { list });
  }
  resolveCard(uniqueIds: string[]) {
    return gnet.request(SMCARD_PROTO.ZSD_RESOLVECARD, { uniqueIds });
  }
  resetStar(uniqueId: string) {
    return gnet.request(SMCARD_PROTO.ZSD_RESET_STAR, { uniqueId });
  }
  toggleExtractSwitch() {
    return gnet.request(SMCARD_PROTO.ZSD_TOGGLE_EXTRACT_SWITCH, {});
  }
  addResonanceCardSlot() {
    return gnet.request(SMCARD_PROTO.GM_ADDRESONANCECARDSLOT, {});
  }
  /** Claims the rewards of all biographies. */
  getCardBiographyRewardReq() {
    return gnet.request(SMCARD_PROTO.CARD_ZHUANJI_GETREWARD, {});
  }
}
