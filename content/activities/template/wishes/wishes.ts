// What can be wished for in each event, and what else its pool holds.
import { ECardQuality } from '@/cards/cardTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';
import { ofQuality, rareItemOf, SWAP_MIRROR } from '../../../cards/recruit/items';
import { fragmentsToCompose } from '../../../growth/treasures/fragments';
import { idsOf } from '../../../ids';
import { CASKET, CHOICE, CORE, JADE, LAMP, LANTERN, SAND, STAR_SOUL, STONES, THRESHOLD } from '../../../recharge/goods';
import { PRICE_ICON } from '../../../priceIcon';
import { t, table, texts } from '../../../table';
import { GOD } from '../godCard/define';
import { ARTIFACT_TICKET, ARTIFACT_WISH, CARD_WISH, GUEST_TICKET } from './tickets';

const id = idsOf('templateActivities');
const { SHEN_KA, SHEN_QI, LDHD } = ETemplateActivityId;
/** Breaks an artifact's level cap. */
const CINNABAR = 3103;

/** They weigh 990, so that about one call in fifty brings a god before his time. */
const pool: Goods[] = [[LAMP, 1, 90], [SWAP_MIRROR, 3, 90], [STAR_SOUL, 3, 120], [CHOICE, 1, 40], [LANTERN, 3, 160], [THRESHOLD, 20, 160], [CORE, 2000, 160], [STONES, 150_000, 170]]; // prettier-ignore
const forge: Goods[] = [[CINNABAR, 10, 120], [CASKET, 1, 90], [SAND, 2, 110], [CORE, 1500, 170], [THRESHOLD, 15, 170], [STONES, 100_000, 170]]; // prettier-ignore

export const pools = table(
  EXlsName.XIN_YUAN,
  [
    // The first god of each turn comes within ten calls, every further one within thirty.
    { id: SHEN_KA, items: pool, headStart: 20 },
    { id: SHEN_QI, items: forge },
    { id: LDHD, items: pool },
  ],
  { items: EXlsName.GLOBAL_ITEM },
);

const { SHEN: DEITY, SHENG: SAINT } = ECardQuality;
const deities = ofQuality(DEITY).sort((one, other) => Number(other.id === GOD) - Number(one.id === GOD));

/** The places of cards among an event's wishes. A card that isn't listed has its own id there, after `later`. */
const places: Record<number, number> = {
  4201: 0, 1201: 1, 1301: 2, 2101: 3, 2201: 4, 3101: 5, 3401: 6, 4301: 7, 5201: 8, 5401: 9, 6101: 10, 3202: 11, 6202: 12,
  7101: 13, 7201: 14, 7301: 15, 7401: 16, 7202: 17, 7402: 18,
}; // prettier-ignore

const cardWishes = (type: ETemplateActivityId, first: number, later: number) =>
  [...deities, ...ofQuality(SAINT)].map((card) => ({
    id: id(card.id in places ? first + places[card.id]! : later + card.id),
    type,
    itemId: [[rareItemOf(card), 1]] satisfies Goods[],
    ...(deities.includes(card) ? { weight: 20, guarantees: 30 } : { weight: 10, guarantees: 60 }),
  }));

/** Whole artifacts: as many fragments as they are made of. */
const artifacts: [number: number, artifact: number][] = [[4150, 3], [4151, 10], [4152, 4], [4153, 6], [4154, 8]]; // prettier-ignore
export const WISHED_ARTIFACTS = artifacts.map(([, artifact]) => artifact);
const qualityOf = (artifact: number) => (artifact === 3 || artifact === 10 ? 6 : 5);

const artifactWishes = artifacts.map(([number, artifact]) => {
  const [fragment, quality] = [7000 + artifact, qualityOf(artifact)];
  return {
    id: id(number), type: SHEN_QI, itemId: [[fragment, fragmentsToCompose(quality)]] satisfies Goods[],
    weight: quality === 6 ? 10 : 20, guarantees: quality === 6 ? 30 : 20,
    specialPool: [[fragment, 5, 50], [fragment, 2, 110]] satisfies Goods[],
    preview: [[fragment, 5], [CINNABAR, 10], [CASKET, 1], [SAND, 2], [CORE, 1500]] satisfies Goods[],
  }; // prettier-ignore
});

export const wishes = table(
  EXlsName.XIN_YUAN_ITEMS,
  [...cardWishes(SHEN_KA, 4100, 30_000), ...cardWishes(LDHD, 4200, 40_000), ...artifactWishes],
  { itemId: EXlsName.GLOBAL_ITEM },
);

const prices = (id: ETemplateActivityId, ticket: number, jade: number, currencyMax: number) => ({
  id,
  singleItem: [[ticket, 1]] satisfies Goods[],
  multiItem: [[ticket, 10]] satisfies Goods[],
  singleYu: [[JADE, jade]] satisfies Goods[],
  multiYu: [[JADE, 10 * jade]] satisfies Goods[],
  currencyMax,
  freeCount: 1,
  rewards: [],
});

export default table(
  EXlsName.TEMPLATE_LOTTERY,
  [prices(SHEN_QI, ARTIFACT_TICKET, ARTIFACT_WISH, 20), prices(LDHD, GUEST_TICKET, CARD_WISH, 20)],
  { singleItem: EXlsName.GLOBAL_ITEM },
);

const asked = (zh: string, en: string) => t(`<color=#644e3d>${zh}</color>`, `<color=#644e3d>${en}</color>`);
const PRICE = `${PRICE_ICON}<color=#0f7b34>%s</color>`;
const within = t(
  '<color=#ffda78>%s</color>次内必得<color=#ffda78>%s</color>',
  'Within <color=#ffda78>%s</color>: <color=#ffda78>%s</color>',
);

export const words = texts({
  PFXINYUANZHAOHUAN_0: within,
  PFXINYUANZHAOHUAN_1: t('请先许下心愿', 'Choose what you wish for first'),
  PFXINYUANZHAOHUAN_4: t('许下心愿', 'Make your wish'),
  ACTIVITYARTIFATC_13: asked(`是否花费${PRICE}锻造?`, `Spend ${PRICE} on the forge?`),
  ACTIVITYARTIFATC_14: within,
  LYIPLINKRECRUIT_3: within,
  LYIPLINKRECRUIT_4: t('免费：%s', 'Free: %s'),
  LYIPLINKRECRUIT_5: t('%s后免费', 'Free in %s'),
  LYIPLINKRECRUIT_8: asked(`是否花费${PRICE}邀客?`, `Spend ${PRICE} on invitations?`),
  LYIPLINKRECRUIT_9: asked(`是否花费${PRICE}补齐%s个%s?`, `Spend ${PRICE} on the missing %4$s ×%3$s?`),
  WISH_JADE_LEFT: t('仙玉可抵%s次', 'Jade pays for %s'),
  WISH_IS_NEXT: asked(
    '累计次数已足，下一次必得%s，次数随即归零。是否更换心愿？',
    'You have waited long enough: the very next draw brings %s, and the count starts over. Change your wish?',
  ),
  WISH_CHANGE_IT: t('改愿', 'Change'),
  WISH_ODDS: t('概率', 'Odds'),
  WISH_STORY: t('生平', 'Story'),
  WISH_SKILLS: t('神通', 'Skills'),
  WISH_SWAP: t('置换', 'Exchange'),
  WISH_TASKS: t('任务', 'Tasks'),
  WISH_POOL: t('奖池', 'Pool'),
  GOD_CALL_ONE: t('请神一次', 'Call once'),
  GOD_CALL_TEN: t('请神十次', 'Call ten times'),
  FORGE_ONE: t('锻造一次', 'One blow'),
  FORGE_TEN: t('锻造十次', 'Ten blows'),
  GUEST_RANK: t('第%s名 · %s封', 'Rank %s · letters: %s'),
  GUEST_ONE: t('邀客一次', 'Invite once'),
  GUEST_TEN: t('邀客十次', 'Invite ten times'),
});
