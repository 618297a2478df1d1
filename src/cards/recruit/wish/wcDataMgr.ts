import {
  EMgr,
  EXlsName,
  gd,
  getNumById,
  getTxt,
  gnet,
  type Goods,
  goodsOf,
  gui,
  gutil_char,
  gxls,
  IManager,
  isItemsEnough,
  PRIORITY,
  rowsOf,
  showRewardUnlessOpen,
  type Success,
} from '@/game';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { activityMgr } from '@/activities/activityMgr';
import { EActivityNormalType } from '@/activities/activityTypes';
import { activityNormal } from '@/activities/normal/activityNormal';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EDrawSpendType } from '@/core/constants/goods';
import { EShopId } from '@/core/constants/shops';
import { BagEvent } from '@/items/bag/bagData';
import { isSoldOut, soldOutLast } from '@/items/kit/giftRow';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodsOnSale } from '@/items/shop/shopTerms';
import { UserEvent } from '@/player/userEvents';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { cardMgr } from '../../cardMgr';
import { hasRoomFor, holds } from '../askToDraw';
import { RARE_STAR } from '../drawRules';
import { WCCARD_PROTO, WCCARDEvent } from './wishProto';
import {
  cardOfItem,
  JIGSAW_PIECES,
  WISH_LINK,
  wishItemsOf,
  wishParams,
  wishPoolOf,
  wishPrice,
  wishRate,
} from './wishRules';

declare module '@/core/registry' {
  interface Managers {
    wcData: WcDataManager;
  }
}

/** The packs of the draw tab, and those of the exchange. */
export type WishShop = 1 | 2;

const { FREE, ITEM, CURRENCY } = EDrawSpendType;

const asGoods = (reward: readonly { id?: number; num?: number }[] = []): Goods[] =>
  reward.map(({ id = 0, num = 0 }) => [id, num]);

/** The wish event. Its state is the activity record `xinYuan`, which the server pushes before each reply. */
export class WcDataManager extends IManager {
  /** One entry for each draw of the last request. */
  drawZhRewardData: Goods[] = [];
  pinTuReward: Goods[] = [];

  constructor() {
    super(EMgr.WC_DATA);
    this.on(BagEvent.BAG_CHANGE, () => this.tell('VIEW_UPDATE_SPENDS', 'VIEW_REFRESH_SP_NUM'));
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      this.tell('VIEW_UPDATE_SPENDS');
      if (keys.includes('xinYuanBi')) this.tell('VIEW_REFRESH_SCORE');
    });
    this.on(NormalActivityEvent.DATA, () => this.tell('VIEW_SHOW_LIHUI', 'VIEW_UPDATE_SPENDS', 'VIEW_REFRESH_SP_PRO'));
    this.on(NormalActivityEvent.CHANGE, (kinds) => {
      if (kinds.includes(EActivityNormalType.XIN_YUAN))
        this.tell('VIEW_UPDATE_SPENDS', 'VIEW_REFRESH_XIANYU_TIP', 'VIEW_REFRESH_LAST_TIP');
    });

    this.onSuccess(WCCARD_PROTO.WCCARD_DRAW, ({ data }) => this.onDrawn(asGoods(data.reward)));
    this.onSuccess(WCCARD_PROTO.WCCARD_CHOOSE_SHENMO, () => this.tell('VIEW_SHOW_LIHUI', 'VIEW_REFRESH_LAST_TIP'));
    this.onSuccess(WCCARD_PROTO.WCCARD_UNLOCK, ({ body }) => {
      this.emit(WCCARDEvent.WCCARD_UNLOCK, { idx: body.idx ?? 0 });
      this.tell('VIEW_REFRESH_SP_PRO', 'VIEW_REFRESH_SP_NUM');
    });
    this.onSuccess(WCCARD_PROTO.WCCARD_TASK_REWARD, this.onClaimed);
    this.onSuccess(WCCARD_PROTO.WCCARD_RANK_REWARD, this.onClaimed);
  }

  private tell(...keys: Extract<keyof typeof WCCARDEvent, `VIEW_${string}`>[]): void {
    for (const key of keys) this.emit(WCCARDEvent[key]);
  }

  private onDrawn(rewards: Goods[]): void {
    this.drawZhRewardData = rewards;
    // A paid draw is shown even if the player has left the event in the meantime.
    if (gui.getLayer('lyActivityWishCard')) this.tell('VIEW_DRAW_TIP');
    else this.revealDraw();
  }

  private onClaimed(reply: Pick<Success<typeof WCCARD_PROTO.WCCARD_TASK_REWARD>, 'data'>): void {
    this.pinTuReward = asGoods(reply.data.reward);
    showRewardUnlessOpen('lyActivityWishCard')(reply);
    this.tell('VIEW_PINTU_REWARD_TIP', 'VIEW_REFRESH_SP_REWARD');
  }

  // --- The event and the player's record

  private get record() {
    return activityNormal.data.xinYuan ?? {};
  }
  get xinYuanActivityId(): number {
    return activityMgr.getWishCardRotateInfo().id;
  }
  get endTs(): number {
    return activityMgr.getWishCardRotateInfo().endTs;
  }
  get isOpen(): boolean {
    const { startTs, endTs } = activityMgr.getWishCardRotateInfo();
    return startTs <= gd.sysTs && gd.sysTs < endTs && uiLink.check(WISH_LINK);
  }
  /** The item of the wish, or 0. */
  get currentItemId(): number {
    return this.record.id ?? 0;
  }
  /** The card id of the wish, or 0. */
  get isChooseCardId(): number {
    return cardOfItem(this.currentItemId)?.id ?? 0;
  }
  get wcCurNum(): number {
    return this.record.curNum ?? 0;
  }
  /** When the free draws return. */
  get freeRefreshTs(): number {
    return this.record.refreshTs ?? 0;
  }
  get xinYuanScore(): number {
    return getNumById('xinYuanBi');
  }

  // --- The wish

  getSelecList(): number[] {
    return wishItemsOf(this.xinYuanActivityId).flatMap(({ itemId }) => cardOfItem(itemId[0]![0])?.id ?? []);
  }

  getXinYuanItem(cardId: number) {
    return wishItemsOf(this.xinYuanActivityId).find(({ itemId }) => cardOfItem(itemId[0]![0])?.id === cardId);
  }

  /** The draws within which the wish is granted. */
  get drawsToGuarantee(): number {
    return Math.max(1, (this.getXinYuanItem(this.isChooseCardId)?.guarantees ?? 0) - this.wcCurNum);
  }

  /** Makes the first picked card the wish, after a warning if the counter is already past its guarantee. */
  wishChooseShenMoLogic({ list }: { list: readonly string[] }): void {
    const item = this.getXinYuanItem(Number(list[0]));
    if (!item) return;
    const cb = () => {
      gnet.send(WCCARD_PROTO.WCCARD_CHOOSE_SHENMO, { id: item.itemId[0]![0] });
    };
    if (this.wcCurNum <= item.guarantees) return cb();
    const ok = { text: gutil_char('OK'), cb };
    gui.alert({ content: gutil_char('LYWKWISHCARDTITLE15'), ok, cancel: {} }, PRIORITY.ALERT, 'RCTIP');
  }

  /** What a draw can give, with the weights; empty without a wish. */
  private get pool(): Goods[] {
    const wish = this.getXinYuanItem(this.isChooseCardId);
    if (!wish) return [];
    const { rewards, highRewards } = wishPoolOf(this.xinYuanActivityId, wish);
    return [...rewards, ...highRewards];
  }

  /** The odds for "lyRewardGeneralShow", the rarest first; nothing without a wish. */
  getRewardPreviewParm() {
    const { pool } = this;
    if (!pool.length) return undefined;
    const total = pool.reduce((sum, [, , weight = 0]) => sum + weight, 0);
    const data = pool.map(([id, num, weight = 0]) => ({ id, num, per: wishRate(weight, total) }));
    return { title: gutil_char('LYWKWISHCARDTITLE6'), data: data.sort((a, b) => a.per - b.per) };
  }

  // --- Draws

  get freeLeft(): number {
    return Math.max(0, wishParams().xinYuanFree - (this.record.free ?? 0));
  }

  /** The draws that jade can still pay for today. */
  getXianYuLastLimit(): number {
    return Math.max(0, wishParams().xinYuanMax - (this.record.buy ?? 0));
  }

  /** How a draw of this size is paid now: free, else with the item, else with jade while the day's limit allows it. */
  getSpend(size: number): { type: EDrawSpendType; spend: Goods[] } {
    const paysJade = !isItemsEnough(wishPrice(ITEM, size)) && this.getXianYuLastLimit() > 0;
    const type = size === 1 && this.freeLeft ? FREE : paysJade ? CURRENCY : ITEM;
    return { type, spend: wishPrice(type, size) };
  }

  /** Whether a draw can be sent; tells the player why not. */
  checkDraw(size: number): boolean {
    const { type, spend } = this.getSpend(size);
    // The page and the results may still be open when the event has ended.
    if (!this.isOpen) gui.tidTip('sameless_178');
    else if (!this.isChooseCardId) gui.tidTip('sameless_137');
    else if (!spend.every(holds)) return false;
    else if (type === CURRENCY && this.getXianYuLastLimit() < size) gui.tidTip('LYWKWISHCARDTITLE14');
    else return hasRoomFor(1);
    return false;
  }

  drawReq(num: number) {
    return gnet.request(WCCARD_PROTO.WCCARD_DRAW, { num, type: this.getSpend(num).type });
  }

  revealDraw(): void {
    const rewards = this.drawZhRewardData;
    this.checkBigSpine(rewards, () => gui.openLayer('lyDFWcRecruitAction', rewards));
  }

  /** Presents the rare cards among some rewards, then calls back. */
  checkBigSpine(rewards: readonly Goods[], cb: () => void): void {
    const cardList = rewards.flatMap(([id]) => cardOfItem(id) ?? []).filter(({ star }) => star >= RARE_STAR);
    if (cardList.length) gui.openLayer('lyDFRecruitLiHui', { cardList, firstCards: cardMgr.tempFirstCards, cb });
    else cb();
  }

  // --- Packs

  /** Sold-out packs come last. */
  getLibaoShopList(kind: WishShop) {
    const table = kind === 1 ? EXlsName.XIN_YUAN_GIFT : EXlsName.XIN_YUAN_CREDIT_GIFT;
    const packs = rowsOf(table).map(({ id, pay, reward, txtDesc }) => {
      const { limit = 0, limitType = 0 } = gxls.getter.getByIdAndName(EXlsName.RECHARGE, pay) ?? {};
      const [price, bought] = [chongZhiMgr.getPrice(pay), chongZhiMgr.getCZItemNum(pay)];
      return {
        id,
        pay,
        title: getTxt(EXlsName.TXT_DESC, txtDesc),
        reward: goodsOf(reward),
        price,
        limit,
        limitType,
        bought,
      };
    });
    return soldOutLast(packs);
  }

  createOrder(pay: number, id: number): void {
    chongZhiMgr.chong(pay, id);
  }

  // --- Tasks and the jigsaw

  get drawItems() {
    return renWuMgr.getRWItems(ETaskType.XIN_YUAN_DAILY);
  }
  get pinTuItems() {
    return renWuMgr.getRWItems(ETaskType.XIN_YUAN);
  }
  /** The indexes of the uncovered pieces. */
  get suiPianIds(): readonly number[] {
    return this.record.pinTu?.pieces ?? [];
  }
  /** The price of uncovering a piece. */
  get suiPianPronInfo(): Goods {
    return wishParams().pinTuSpend[0] ?? [0, 0];
  }
  get suiPianPronNum(): number {
    return getNumById(this.suiPianPronInfo[0]);
  }

  /** The jigsaw's stages with their status. */
  getSuiPianReward() {
    return renWuMgr.getChests(ETaskType.XIN_YUAN);
  }

  receiveReward(id: number) {
    return renWuMgr.claimTasks({ id, type: ETaskType.XIN_YUAN_DAILY });
  }
  receivePinTuReward(id: number) {
    return gnet.request(WCCARD_PROTO.WCCARD_TASK_REWARD, { id });
  }
  rankRewardReq(id: number) {
    return gnet.request(WCCARD_PROTO.WCCARD_RANK_REWARD, { id });
  }
  unlockReq(idx: number) {
    return gnet.request(WCCARD_PROTO.WCCARD_UNLOCK, { idx });
  }
}

export const wcDataMgr = new WcDataManager();

const whileOpen = (rule: () => boolean) => () => wcDataMgr.isOpen && rule();
const hasClaim = (list: readonly { status: EReceiveStatus }[]) =>
  list.some(({ status }) => status === EReceiveStatus.FINISHED);

addRedPointRules({
  lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanFree: whileOpen(() => wcDataMgr.freeLeft > 0),
  lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanLiBao: whileOpen(() =>
    wcDataMgr.getLibaoShopList(1).some((pack) => !pack.price && !isSoldOut(pack)),
  ),
  // Only cards count: the small goods are nearly always affordable, and the dot would never go out.
  lyDFMain_lyActivityWishCard_xinyuanExchange: whileOpen(() =>
    goodsOnSale(shangHuiMgr.getShop(EShopId.HD1)).some(
      ({ row, isSoldOut }) => !isSoldOut && !!cardOfItem(row.items?.[0]?.[0]) && isItemsEnough(row.price ?? []),
    ),
  ),
  lyDFMain_lyActivityWishCard_xinyuanDaily: whileOpen(() => hasClaim(wcDataMgr.drawItems)),
  lyDFMain_lyActivityWishCard_xinyuanGong_xinyuan: whileOpen(() => hasClaim(wcDataMgr.pinTuItems)),
  lyDFMain_lyActivityWishCard_xinyuanGong_xinyuanSuiPian: whileOpen(() => hasClaim(wcDataMgr.getSuiPianReward())),
  lyDFMain_lyActivityWishCard_xinyuanGong_xinyuanJiuGong: whileOpen(
    () => wcDataMgr.suiPianIds.length < JIGSAW_PIECES && isItemsEnough([wcDataMgr.suiPianPronInfo]),
  ),
});
