import { EMgr, EXlsName, gd, getTxt, gmgr, gnet, gui, gxls, IManager, qualityColorHex, showReward } from '@/game';
import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { mixinArrById } from '@/core/data/lists';
import { mixins } from '@/core/data/objects';
import { BagProto } from '@/items/bag/bagData';
import { EBagUseType } from '@/items/itemTypes';
import { pillsToday } from '@/items/playerStanding';
import { userMgr } from '@/player/userMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { CultivationClock } from '../cultivation/cultivationClock';
import { breakSpendOf } from '../cultivation/breakthrough';
import { gainPerInterval, needOf } from '../cultivation/cultivationRules';
import { offerOfflineGains } from '../cultivation/offlineGains';
import { canBreak, getJiaChengData, ownConditions } from '../cultivation/ownCultivation';
import {
  type AdditionalData,
  AdditionalEvent,
  AdditionalProto,
  ESkinResultType,
  type Skin,
  type TitleRecord,
} from './additionalTypes';
import { checkChengHao, danYaoProgress } from './lookRules';
import { canImproveSkin, hasNew, joinedIds, markNew, NewMark, skinMarks, storedIds } from './newMarks';
import { TitleStore } from './titleStore';

declare module '@/core/registry' {
  interface Managers {
    additional: AdditionalManager;
  }
}

const idsOf = (list: readonly { id: number }[]) => list.map(({ id }) => id);
const byId = <T extends { id: number }>(list: readonly T[], id: number) => list.find((entry) => entry.id === id);

const addedTo = (kept: readonly { id: number }[] = [], entries: readonly { id: number }[] = []): number[] =>
  idsOf(entries).filter((id) => !byId(kept, id));

const FRAMES: readonly (number | undefined)[] = [EBagUseType.HEAD_ICON_FRAME, EBagUseType.BUBBLE_FRAME];
const isFrame = (item: number | undefined) =>
  FRAMES.includes(gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.effect);

/** Merges pushed entries into a kept list, and returns the ids that it did not hold before. */
function merge<T extends { id: number }>(pushed: readonly T[], kept: T[]): number[] {
  const added = addedTo(kept, pushed);
  mixinArrById(pushed, kept);
  return added;
}

/** The player's cultivation clock, permanent pills, titles, head icons, frames, clothes and plats. */
export class AdditionalManager extends IManager {
  /** Whether the player has closed the pill panel, and the level screen, in this run. */
  isOpenedDanYao = false;
  isOpenedDZXL = false;

  private _data: AdditionalData = {};
  private readonly _titles = new TitleStore();
  private readonly _clock = new CultivationClock();

  constructor() {
    super(EMgr.ADDITIONAL);
    this.onLoginData((isNew, { additional }) => this.setData(additional, isNew));
    this.onPush('additional', this.notify);
    this.handleReplies();
    this.on(PointEvent.CHANGE, this.onPointChange);
  }

  setData(data: AdditionalData | undefined, isNew: boolean): void {
    if (!data || typeof data !== 'object') return;
    const known = this._data;
    this._data = data;
    this._titles.login((data.title ??= []));
    if (isNew) this._clock.reset();
    else {
      this.markMissed(known);
      this._titles.offerUnshown();
      this.emit(AdditionalEvent.UPDATE);
    }
  }

  /** What came while the connection was down is as new as what is pushed. */
  private markMissed(known: AdditionalData): void {
    const { icons = [], headIconFrames, bubbleFrames } = this._data;
    markNew(
      NewMark.ICON,
      icons.filter((id) => !known.icons?.includes(id)),
    );
    markNew(NewMark.HEAD_ICON_FRAME, addedTo(known.headIconFrames, headIconFrames));
    markNew(NewMark.BUBBLE_FRAME, addedTo(known.bubbleFrames, bubbleFrames));
    for (const key of [EAdditionalKey.CLOTHES, EAdditionalKey.PLAT] as const) {
      const { touch } = skinMarks[key];
      gd.user.set(touch, joinedIds(touch, addedTo(known[key], this._data[key])));
    }
  }

  notify(_route: string, push: AdditionalData): void {
    const data = this._data;
    if (push.danYao?.list) this.mergePills(push.danYao.list);
    if (push.xiuLian) mixins(push.xiuLian, (data.xiuLian ??= {}));
    this.emit(AdditionalEvent.UPDATE);
    if (push.xiuLian?.receivedPoints)
      redPointMgr.refresh(['lyWJMain_lyDZXLMain_upgrade', 'lyWJMain_lyDZXLMain_reward', 'lyXLMain_lyXLTuPo']);
    if (push.title) this._titles.push(push.title);
    if (push.icons?.length) {
      markNew(NewMark.ICON, push.icons);
      data.icons = [...new Set([...this.getHeadIcons(), ...push.icons])];
      redPointMgr.refresh('pfMainUIRoot_pfSettingUser_pfSettingIcon');
    }
    if (push.headIconFrames?.length) {
      markNew(NewMark.HEAD_ICON_FRAME, merge(push.headIconFrames, (data.headIconFrames ??= [])));
      redPointMgr.refresh('pfMainUIRoot_pfSettingUser_pfSettingHeadIconFrame');
    }
    if (push.bubbleFrames?.length) {
      markNew(NewMark.BUBBLE_FRAME, merge(push.bubbleFrames, (data.bubbleFrames ??= [])));
      redPointMgr.refresh('pfMainUIRoot_pfSettingUser_pfSettingBubbleFrame');
    }
    if (push.clothes) this.mergeSkins(EAdditionalKey.CLOTHES, push.clothes, 'pfMainUIRoot_pfSettingSkin');
    if (push.plat) this.mergeSkins(EAdditionalKey.PLAT, push.plat, 'pfMainUIRoot_pfSettingTaiZi');
    // Every card in a formation gets a share of the role's attributes.
    if (push.danYao || push.clothes || push.plat) gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.CE_DIRTY);
  }

  private mergePills(pills: { id: number; num: number }[]): void {
    mixinArrById(pills, ((this._data.danYao ??= {}).list ??= []));
    for (const { id, num } of pills) {
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
      if (!row?.limit || num < row.limit) continue;
      gui.tidTip('LYITEMDETAIL_28', qualityColorHex[row.quality], getTxt(EXlsName.TXT_ITEM, row.txtItem), row.limit);
    }
  }

  private mergeSkins(key: EAdditionalKey, skins: Skin[], dot: string): void {
    const { touch } = skinMarks[key];
    gd.user.set(touch, joinedIds(touch, merge(skins, (this._data[key] ??= []))));
    redPointMgr.refresh(dot);
  }

  // --- Cultivation

  /** Called by the main scene once a second. */
  refresh1S(): void {
    this._clock.askForGains(this._data.xiuLian?.calcTs);
    this._titles.dropExpired();
    this._clock.checkNewServerGift();
  }

  getXLreceivedPoints(): boolean[] {
    return this._data.xiuLian?.receivedPoints ?? [];
  }

  /** Returns the cultivation figures that a host platform shows while the game is hidden. */
  getXiuWeiTimes(): { cultivationNow: number; cultivationAll: number; cultivationSpeed: number } {
    const { lv, xiuWei } = userMgr;
    return {
      cultivationNow: xiuWei,
      cultivationAll: needOf(lv),
      cultivationSpeed: gainPerInterval(lv, getJiaChengData()),
    };
  }

  /** The server tells of an absence only once, so the request is no query. */
  getOffLineInfo(): void {
    gnet.send(AdditionalProto.GET_OFFLINE, {});
  }

  get danYaoData(): AdditionalData['danYao'] {
    return this._data.danYao;
  }
  getDanYaoProgress(id: number): { cur: number; max: number } {
    return danYaoProgress(this._data.danYao, id);
  }

  // --- Titles

  /** The worn title; its id is 0 when there is none. */
  get title(): TitleRecord {
    return this._titles.worn;
  }
  get titlesIDs(): number[] {
    return idsOf(this._titles.active);
  }
  /** The titles that are marked as new. One that has ended since then is none. */
  get newTitles(): number[] {
    return storedIds(LOCALSTORAGE_KEYS.TITLERED).filter((id) => this.getChengHao(id));
  }
  getChengHaos(): TitleRecord[] {
    return this._titles.all;
  }
  getChengHao(id: number): TitleRecord | undefined {
    return checkChengHao(byId(this._titles.all, id));
  }
  /** Queues the pop-up for the titles that have not been shown yet. */
  checkHasNewChengHao(): void {
    this._titles.offerUnshown();
  }
  saveChengHaoReceive(ids: readonly number[]): void {
    this._titles.saveUnshown(ids);
  }
  tiTleRed(ids: readonly number[]): void {
    this._titles.markRed(ids);
  }

  // --- Head icons and frames

  getHeadIcons(): number[] {
    return this._data.icons ?? [];
  }
  getHeadIconFrames(): { id: number }[] {
    return this._data.headIconFrames ?? [];
  }
  getHadIconFrame(id: number): { id: number } | undefined {
    return byId(this.getHeadIconFrames(), id);
  }
  getBubbleFrames(): { id: number }[] {
    return this._data.bubbleFrames ?? [];
  }
  getBubbleFrame(id: number): { id: number } | undefined {
    return byId(this.getBubbleFrames(), id);
  }
  iconsRed(): boolean {
    return hasNew(NewMark.ICON, this.getHeadIcons());
  }
  headIconFramesRed(): boolean {
    return hasNew(NewMark.HEAD_ICON_FRAME, idsOf(this.getHeadIconFrames()));
  }
  bubbleFramesRed(): boolean {
    return hasNew(NewMark.BUBBLE_FRAME, idsOf(this.getBubbleFrames()));
  }

  // --- Clothes and plats

  getUnlockClothes(): Skin[] {
    return this._data.clothes ?? [];
  }
  getUnlockClothById(id: number): Skin | undefined {
    return byId(this.getUnlockClothes(), id);
  }
  getUnlockPlats(): Skin[] {
    return this._data.plat ?? [];
  }
  getUnlockPlatById(id: number): Skin | undefined {
    return byId(this.getUnlockPlats(), id);
  }
  refreshClothesRedPoint(): boolean {
    return canImproveSkin(EAdditionalKey.CLOTHES, this.getUnlockClothes());
  }
  refreshPlatRedPoint(): boolean {
    return canImproveSkin(EAdditionalKey.PLAT, this.getUnlockPlats());
  }
  sendUnlockClothes(request: { id: number }) {
    return gnet.request(AdditionalProto.UNLOCK_CLOTHES, request);
  }
  sendUnlockPlat(request: { id: number }) {
    return gnet.request(AdditionalProto.UNLOCK_PLAT, request);
  }
  sendLvUpClothes(id: number) {
    return gnet.request(AdditionalProto.LVUPCLOTHOTHES, { id });
  }
  sendLvUpPlat(id: number) {
    return gnet.request(AdditionalProto.LVUPPLAT, { id });
  }

  // --- Replies. What the player owns changes only through pushes.

  private handleReplies(): void {
    const showUnlocked = (id: number | undefined, type: ESkinResultType) => {
      if (id) gui.openLayer('lySettingResult', { id, type });
    };
    this.follow(AdditionalProto, {
      GET_LV_POINT_REWARD: showReward,
      GET_OFFLINE: ({ data: { offlineTs = 0, xiuLian: [speed = 0, increase = 0] = [] } }) =>
        offerOfflineGains({ offlineTs, speed, increase }),
      UNLOCK_CLOTHES: ({ body }) => showUnlocked(body.id, ESkinResultType.CLOTHES),
      UNLOCK_PLAT: ({ body }) => showUnlocked(body.id, ESkinResultType.PLAT),
    });
    // Frames have no window of their own.
    this.onSuccess(BagProto.ITEM_USE, ({ body }) => {
      if (body.items?.some(({ id }) => isFrame(id))) gui.tidTip('LYSETTINGRESULT_3');
    });
  }

  private onPointChange(): void {
    redPointMgr.refresh('lyWJMain_lyDZXLMain_reward');
    if (!pointMgr.inited) return;
    if (!pointMgr.isChanged(gxls.getter.getPointType(EPointKey.XIU_WEI_DAN, EPointCycleType.DAILY))) return;
    const { taken, limit } = pillsToday();
    if (taken >= limit) gui.tidTip('LYITEMDETAIL_17');
  }
}

export const additionalMgr = new AdditionalManager();

joinGrowth('danYao', () => additionalMgr.danYaoData);
joinGrowth('clothes', () => additionalMgr.getUnlockClothes());
joinGrowth('plat', () => additionalMgr.getUnlockPlats());
joinGrowth('title', () => additionalMgr.titlesIDs);

addRedPointRules({
  lyWJMain_lyDZXLMain_upgrade: canBreak,
  lyWJMain_lyDZXLMain_reward: () => ownConditions().some(({ isMet, isReceived }) => isMet && !isReceived),
  lyXLMain_lyXLTuPo: () => canBreak() && breakSpendOf(userMgr.lv).length > 0,
  pfMainUIRoot_pfSettingSkin: () => additionalMgr.refreshClothesRedPoint(),
  pfMainUIRoot_pfSettingTaiZi: () => additionalMgr.refreshPlatRedPoint(),
  pfMainUIRoot_pfSettingUser_pfChengHao: () => additionalMgr.newTitles.length > 0,
  pfMainUIRoot_pfSettingUser_pfSettingIcon: () => additionalMgr.iconsRed(),
  pfMainUIRoot_pfSettingUser_pfSettingHeadIconFrame: () => additionalMgr.headIconFramesRed(),
  pfMainUIRoot_pfSettingUser_pfSettingBubbleFrame: () => additionalMgr.bubbleFramesRed(),
});
