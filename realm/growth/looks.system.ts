import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { AdditionalProto, type AdditionalData, EHeadIconType } from '@/growth/additional/additionalTypes';
import { checkChengHao, skinLevelSpend, skinTables } from '@/growth/additional/lookRules';
import { EBagUseType } from '@/items/itemTypes';
import { UserProto } from '@/player/userEvents';
import { refreshPower } from '../cards/formation.system';
import { pay } from '../server/goods';
import type { Player } from '../server/player';
import { type Refusal, refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    looks: Required<Pick<AdditionalData, 'title' | 'icons' | 'headIconFrames' | 'bubbleFrames' | 'clothes' | 'plat'>>;
  }
}

const VOID = -1;

const frameKinds = {
  headIconFrame: { table: EXlsName.HEAD_ICON_FRAME, list: 'headIconFrames' },
  bubbleFrame: { table: EXlsName.BUBBLE_FRAME, list: 'bubbleFrames' },
} as const;
type FrameKind = keyof typeof frameKinds;

const headIcons = () => rowsOf(EXlsName.HEAD_ICON);

const freeFrames = (kind: FrameKind) =>
  rowsOf(frameKinds[kind].table).flatMap(({ id, para }) => (para ? [] : [{ id }]));

/** Gives a title, or lengthens a timed one `times` times. Returns false if the player has it for good already. */
export function giveTitle(player: Player, id: number, times = 1): boolean {
  const { title: titles } = player.data.looks;
  const seconds = gxls.getter.getByIdAndName(EXlsName.ACTOR_TITLE, id)?.time;
  let title = titles.find((one) => one.id === id);
  if (title?.endTs === 0) return false;
  if (!title) titles.push((title = { id, endTs: VOID, isWear: false }));
  title.endTs = seconds ? Math.max(title.endTs, player.realm.now()) + times * seconds * 1000 : 0;
  player.notify({ additional: { title: [title] } });
  refreshPower(player);
  return true;
}

/** Ends a title that comes with something which the player has lost. */
export function takeTitle(player: Player, id: number): void {
  const title = player.data.looks.title.find((one) => one.id === id);
  if (!title) return;
  assign(title, { endTs: VOID, isWear: false });
  player.notify({ additional: { title: [title] } });
  refreshPower(player);
}

/** Returns false if the player has the frame already. */
export function giveFrame(player: Player, kind: FrameKind, id: number): boolean {
  const { list } = frameKinds[kind];
  if (player.view.looks[list].some((frame) => frame.id === id)) return false;
  player.data.looks[list].push({ id });
  player.notify({ additional: { [list]: [{ id }] } });
  return true;
}

/** Voids the titles that have run out, and unlocks the portraits of the cards and clothes that the player owns. */
export function updateLooks(player: Player): void {
  const { looks, cards } = player.view;
  const icons = headIcons()
    .filter(({ id, para }) => para && !looks.icons.includes(id))
    .filter(({ type, para }) =>
      (type === EHeadIconType.CLOTHE_HEAD ? looks.clothes : cards).some(({ id }) => id === para),
    )
    .map(({ id }) => id);
  if (icons.length) {
    player.data.looks.icons.push(...icons);
    player.notify({ additional: { icons } });
  }
  if (!looks.title.some(hasRunOut)) return;
  const title = player.data.looks.title.filter(hasRunOut).map((one) => assign(one, { endTs: VOID, isWear: false }));
  player.notify({ additional: { title } });
  refreshPower(player);
}

const hasRunOut = (title: { id: number; endTs: number }) => title.endTs !== VOID && !checkChengHao(title);

function wearFrame(player: Player, kind: FrameKind, id: number): Refusal | undefined {
  if (!player.view.looks[frameKinds[kind].list].some((frame) => frame.id === id))
    return refuse(EStatusCode.CONDITION_NOT_MET);
  player.data.userInfo[kind] = { id };
  player.notify({ userInfo: { [kind]: { id } } });
  return undefined;
}

const skinOf = ({ data }: Player, key: EAdditionalKey, id: number) => data.looks[key].find((skin) => skin.id === id);

function wearSkin(player: Player, key: EAdditionalKey, id: number): Refusal | undefined {
  const row = gxls.getter.getByIdAndName(skinTables[key], id);
  if (!row) return refuse(EStatusCode.INVALID_PARAM);
  if (row.unlock?.length && !skinOf(player, key, id)) return refuse(EStatusCode.CONDITION_NOT_MET);
  player.data.userInfo[key] = id;
  player.notify({ userInfo: { [key]: id } });
  return undefined;
}

function unlockSkin(player: Player, key: EAdditionalKey, id: number): Refusal | undefined {
  const price = gxls.getter.getByIdAndName(skinTables[key], id)?.unlock;
  if (!price?.length) return refuse(EStatusCode.INVALID_PARAM);
  const refusal = skinOf(player, key, id) ? refuse(EStatusCode.ALREADY_RECEIVED) : pay(player, price);
  if (refusal) return refusal;
  player.data.looks[key].push({ id, lv: 1 });
  player.notify({ additional: { [key]: [{ id, lv: 1 }] } });
  updateLooks(player);
  refreshPower(player);
  return undefined;
}

function levelUpSkin(player: Player, key: EAdditionalKey, id: number): Refusal | undefined {
  const skin = skinOf(player, key, id);
  const price = skin && skinLevelSpend(key, skin);
  if (!price) return refuse(EStatusCode.CONDITION_NOT_MET);
  const refusal = pay(player, price);
  if (refusal) return refusal;
  skin.lv++;
  player.notify({ additional: { [key]: [skin] } });
  refreshPower(player);
  return undefined;
}

// A second copy of something permanent would be wasted, so such a use is refused and the items stay in the bag.
const useOnce = (num: number, grant: () => boolean) =>
  num > 1 ? refuse(EStatusCode.ONLY_ONE_NEEDED) : grant() ? [] : refuse(EStatusCode.ALREADY_OWNED);

const { CLOTHES, PLAT } = EAdditionalKey;

export default system({
  // A test account gets its titles as items, because every owned title opens a pop-up on a new device.
  start: ({ rich }) => ({
    looks: {
      title: [],
      icons: headIcons().flatMap(({ id, type }) => (rich && type === EHeadIconType.CARD_HEAD ? [id] : [])),
      headIconFrames: freeFrames('headIconFrame'),
      bubbleFrames: freeFrames('bubbleFrame'),
      clothes: rich ? [{ id: 1002, lv: 2 }] : [],
      plat: rich ? [{ id: 1002, lv: 2 }] : [],
    },
  }),

  login(player) {
    updateLooks(player);
    return { additional: { ...player.view.looks } };
  },

  growthReaders: {
    clothes: ({ view }) => view.looks.clothes,
    plat: ({ view }) => view.looks.plat,
    title: ({ view }) => view.looks.title.filter(checkChengHao).map(({ id }) => id),
  },

  itemUses: {
    [EBagUseType.TITLE]: (player, { effectPara }, num) => {
      const id = Number(effectPara);
      const isTimed = !!gxls.getter.getByIdAndName(EXlsName.ACTOR_TITLE, id)?.time;
      return useOnce(isTimed ? 1 : num, () => giveTitle(player, id, num));
    },
    [EBagUseType.HEAD_ICON_FRAME]: (player, { effectPara }, num) =>
      useOnce(num, () => giveFrame(player, 'headIconFrame', Number(effectPara))),
    [EBagUseType.BUBBLE_FRAME]: (player, { effectPara }, num) =>
      useOnce(num, () => giveFrame(player, 'bubbleFrame', Number(effectPara))),
  },

  profileReaders: {
    title: ({ view }) => view.looks.title.filter(checkChengHao).find(({ isWear }) => isWear)?.id,
  },

  routes: {
    [AdditionalProto.SET_TITLE](player, { id = 0 }) {
      const { title: titles } = player.data.looks;
      if (!checkChengHao(titles.find((title) => title.id === id))) return refuse(EStatusCode.CONDITION_NOT_MET);
      const changed = titles.filter((title) => title.isWear !== (title.id === id));
      for (const title of changed) title.isWear = title.id === id;
      player.notify({ additional: { title: changed } });
      return { titles };
    },
    [UserProto.SET_HEADICONFRAME]: (player, { id = 0 }) => wearFrame(player, 'headIconFrame', id),
    [UserProto.SET_BUBBLEFRAME]: (player, { id = 0 }) => wearFrame(player, 'bubbleFrame', id),
    [UserProto.SETCLOTHES]: (player, { id = 0 }) => wearSkin(player, CLOTHES, id),
    [UserProto.SETPLAT]: (player, { id = 0 }) => wearSkin(player, PLAT, id),
    [AdditionalProto.UNLOCK_CLOTHES]: (player, { id = 0 }) => unlockSkin(player, CLOTHES, id),
    [AdditionalProto.UNLOCK_PLAT]: (player, { id = 0 }) => unlockSkin(player, PLAT, id),
    [AdditionalProto.LVUPCLOTHOTHES]: (player, { id = 0 }) => levelUpSkin(player, CLOTHES, id),
    [AdditionalProto.LVUPPLAT]: (player, { id = 0 }) => levelUpSkin(player, PLAT, id),
  },
});
