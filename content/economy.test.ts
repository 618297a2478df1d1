import { describe, expect, it } from 'vitest';
import '#content/testing';
import type { ItemRow } from '@/config/rows/items';
import type { Goods } from '@/config/tables';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { TRIAL_POINT } from '@/activities/trial/trialRules';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { COIN } from '@/modes/arena/xdzd/xdzdRules';
import { NO_SOURCES_ID } from '@/items/itemTypes';
import { recycleFee, recycleReturn, weaponCost, weaponFragmentId, weaponLevels } from '@/cards/gear/hunQi/hunQiRules';
import { bestDays } from './bestDays';
import { bubbleItem, headFrameItem, LANTERN_LOOK } from './growth/looks';
import { universalCard } from './cards/spares';
import { exchanges, returnOf } from './exchanges';
import { earnable, rowsOf, type Trade, trades } from './ledger';
import { range } from './numbers';
import { BANNER } from './sect/duel/goods';
import { BRASS_KEY, INCENSE } from './world/buildings/finds';

/** The sect war sells them for merit, and its fights bring the last one. */
const WAR_ITEMS = range(2050, 9);

const [CULTIVATION, FRIENDSHIP, CONSTRUCTION, SUMMONING_ENERGY, VOUCHER] = [203, 207, 212, 1017, 2226];

/** The items that the realm gives by a rule instead of a reward row, with their screens. */
const givenByRule: [item: number, layer: string][] = [
  [CULTIVATION, 'lyDZXLMain'],
  [FRIENDSHIP, 'lyFriendsMain'],
  [SUMMONING_ENERGY, 'lyDFRecruit'],
  [BRASS_KEY, 'lyBuildingEventMain'],
  [INCENSE, 'lyBuildingEventMain'],
  [TRIAL_POINT, 'lyActivitySXSL'],
  [COIN, 'lyXDZDMain'],
  ...[headFrameItem, bubbleItem].map((itemOf): [number, string] => [itemOf(LANTERN_LOOK), 'lyFestivalActivityMain']),
  ...WAR_ITEMS.map((item): [number, string] => [item, 'lyZMWarMain']),
];

/**
 * The items that the realm takes by a rule: energy buys a draw, vouchers pay for orders, construction goes to the sect,
 * letters of challenge find a rival, paper figures replace cards, and the spirits of the abyss strengthen their owner.
 */
const takenByRule = [
  ...WAR_ITEMS,
  SUMMONING_ENERGY,
  VOUCHER,
  CONSTRUCTION,
  BANNER,
  ...range(1, 9).map(universalCard),
  ...rowsOf(EXlsName.SYMY_MO_LING).map(({ id }) => id),
];

/** Kinds that are a card or that a card wears, so that having them is their use. */
const { CARD, EQUIPMENT, GOU_YU, JADE, NEI_DAN, TD_CARD, WEAPON, XI_RANG } = EBagType;
const KEPT = [CARD, EQUIPMENT, GOU_YU, JADE, NEI_DAN, TD_CARD, WEAPON, XI_RANG];

/** The tables that a screen pays from. Shops need no entry, since their rows name their links. */
const paysFrom: Record<string, string[]> = {
  lyActivityFestivalTask: ['greatFestiTask', 'greatFestiYunyou'],
  lyFestivalActivityEverTree: ['customizeYuFu', 'greatFestiTask'],
  lyFestivalActivityPrayTower: ['greatFestiPray', 'templatePointTask'],
  lyFestivalActivityQXCHMain: ['greatFestiBase'],
  lyActivitySYXSEnter: ['syxsTask', 'syxsClaim', 'txtLog'],
  lyActivityWishCard: ['xinYuan', 'activityPara', 'taskTable', 'taskRank'],
  lyActivityXKRQ: ['xkrqChallenge'],
  lyActivityXSDH: ['taskTable'],
  lyBZSMain: ['buZhouShan'],
  lyCZMain: ['recharge'],
  lyDFGuanShenTai: ['cardRandom'],
  lyDYZSMain: ['dyzsBase', 'dyzsEvent'],
  lyDXXBMain: ['dxxbBox', 'taskTable'],
  lyDTMainFD: ['shangGuLingMaiResources'],
  lyDZXLMain: ['bigLevel'],
  lyGuildFight: ['battleTask'],
  lyIPLinkSign: ['signInActivity'],
  lyIPLinkYaoTa: ['ldhdTower'],
  lyIpLinkMainTaiSuiInvade: ['limitActivityPara'],
  lyJZFYMain: ['jzfyBase', 'jzfyChallenge'],
  lyJZJXMain: ['yyzcBase'],
  lyLLArenaNormalMain: ['arenaReward', 'arenaPara'],
  lyLLClimbingTower: ['campTower'],
  lyLLZiYuanFuBen: ['resScript'],
  lyLPMain: ['compassGrid', 'mapCompass'],
  lyMakeMain: ['medicineMake', 'equipMakeNew', 'jadeMake', 'globalPara'],
  lyMeiShanOfBattle: ['arenaPara'],
  lyMiniGameMain: ['worldQuestion'],
  lyMissionsMain: ['dispatchPara'],
  lyQXMain: ['relicEvent', 'relicBox'],
  lyRWMain: ['taskTable', 'taskRank'],
  lyShenKaChallenge: ['shenKaChallengeChapter'],
  lyShenYuanMain: ['symyEvent'],
  lySLMJMain: ['campTower', 'taskTable'],
  lySTRongLian: ['globalItem'],
  lySYMain: ['shenYouReward'],
  lyWMZBJMAssist: ['wmzbTast'],
  lyWMZBMain: ['wmzbReward', 'txtLog'],
  lyWJMain: ['eventButton', 'globalTask', 'buildingEvent'],
  lyWJResPool: ['mapBuilding'],
  lyXinMoChallenge: ['xinMo'],
  lyXBMain: ['prayItems', 'starPray', 'treasurePara'],
  lyXLDCMain: ['arenaPara'],
  lyXSRQMain: ['shangGuPara'],
  lyYFYKMain: ['yfykBase'],
  lyYYMain: ['yunYouRewardNew'],
  lyYuShuMain: ['yuShu'],
  lyYunShiMain: ['miniActPointTask'],
  lyActivityArtifact: ['templatePointTask', 'xinYuanItems'],
  lyActivityCeremony: ['templateLottery', 'templatePointTask'],
  lyMATMain: ['templateLottery', 'templatePointTask'],
  lyZMMain: ['jieMengPara'],
  lyZSD: ['cardReturn'],
};
/** Screens that make better pieces of a kind from lesser ones. */
const composes: Record<string, EBagType> = { lyGouYuDevelop: GOU_YU, lyNeiDanCompose: NEI_DAN };

/** What a player without purchases earns on a day after the first week. */
const DAILY_INCOME = { [EResourceId.XIAN_SHI]: 5_000_000, [EResourceId.XIAN_YU]: 2600 };
/** And of spirit cores, threshold stones, star souls, soul lanterns and lamps of the Nine Depths. */
const DAILY_MATERIALS = { 3001: 80_000, 3002: 600, 3003: 300, 1101: 40, 1102: 10 };

const items = rowsOf(EXlsName.GLOBAL_ITEM) as unknown as ItemRow[];
const named = (id: number) => `${id} ${gxls.getter.getByIdAndName(EXlsName.TXT_ITEM, id)?.name}`;
const costs = new Set(trades.flatMap(({ table, takes }) => (table === EXlsName.GLOBAL_ITEM ? [] : takes)));

describe('the economy', () => {
  it('lets a player without purchases earn everything that something costs', () => {
    const earned = earnable(givenByRule.map(([item]) => item));
    expect([...costs].filter((id) => !earned.has(id)).map(named)).toEqual([]);
  });

  it('has a use for everything that is given or sold', () => {
    const handedOut = new Set(trades.flatMap(({ gives, sells }) => [...gives, ...sells]));
    const hasUse = ({ id, type, effect }: ItemRow) =>
      !!effect || KEPT.includes(type) || costs.has(id) || takenByRule.includes(id);
    expect(items.filter((item) => handedOut.has(item.id) && !hasUse(item)).map(({ id }) => named(id))).toEqual([]);
  });

  it('gives nobody more back than he has spent, whatever he buys, opens and sells', () => {
    const currencies = new Set(exchanges.map(({ takes }) => takes[0]));
    expect([...currencies].filter((id) => returnOf(id) >= 1).map((id) => `${named(id)}: ${returnOf(id)}`)).toEqual([]);
  });

  it('returns no more weapon spirits for a recycled weapon than its price and the fee would buy', () => {
    const amountOf = (item: number, list: Goods[]) => list.find(([id]) => id === item)?.[1] ?? 0;
    const priceOf = (item: number) =>
      Math.min(
        ...exchanges
          .filter(({ takes, gives }) => takes[0] === EResourceId.XIAN_YU && gives[0]?.[0] === item)
          .map(({ takes, gives }) => takes[1] / gives[0]![1]),
      );
    const spirit = weaponFragmentId();
    const generous = rowsOf(EXlsName.WEAPON_BASE).flatMap((row) => {
      const id = Number(row.id);
      const price = priceOf(id);
      let copies = 0;
      return weaponLevels().flatMap(({ id: lv }) => {
        const isGenerous = [0, lv].some((strongLv) => {
          const weapon = { id, lv, strongLv };
          const paid = (1 + copies + (strongLv && copies)) * price + amountOf(EResourceId.XIAN_YU, recycleFee(weapon));
          return amountOf(spirit, recycleReturn(weapon)) * priceOf(spirit) > paid;
        });
        copies += amountOf(id, weaponCost(id, lv));
        return isGenerous ? `${named(id)}, level ${lv}` : [];
      });
    });
    expect(generous).toEqual([]);
  });

  it.each([
    ['money in one mode on its best day than all modes together on an ordinary one', DAILY_INCOME, 1],
    ['materials in one mode on its best day than all modes together in a week', DAILY_MATERIALS, 7],
  ])('pays nobody more %s', (_what, incomes, days) => {
    const generous = Object.entries(bestDays()).flatMap(([mode, goods]) =>
      Object.entries(incomes).flatMap(([id, income]) => {
        const paid = goods.reduce((sum, [item, num]) => sum + (item === Number(id) ? num : 0), 0);
        return paid > days * income ? `${mode}: ${paid} of ${named(Number(id))}` : [];
      }),
    );
    expect(generous).toEqual([]);
  });

  it('names as sources only screens that give the item, or a casket with it', () => {
    const wrong = items
      .filter(({ id }) => id !== NO_SOURCES_ID)
      .flatMap((item) =>
        (item.link ?? []).filter((link) => !isSource(Number(link), item)).map((link) => `${named(item.id)}: ${link}`),
      );
    expect(wrong).toEqual([]);
  });
});

function isSource(link: number, { id, type }: ItemRow): boolean {
  const { key = '', param } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link) ?? {};
  if (composes[key] === type || givenByRule.some(([item, layer]) => item === id && layer === key)) return true;

  const shops = rowsOf(EXlsName.SHOP_GROUP).filter(({ linkId }) => linkId === link);
  const isThere = ({ table, row }: Trade) => {
    if (table === EXlsName.SHOP_ITEMS) return shops.some((shop) => shop.id === row.shopId);
    // A link to one tab of the resource realms leads to that realm's rewards alone.
    if (table === EXlsName.RES_SCRIPT && param && row.type !== JSON.parse(param).idx + 1) return false;
    return !!paysFrom[key]?.includes(table);
  };
  const caskets = trades.filter(
    ({ table, row, gives }) => table === EXlsName.GLOBAL_ITEM && row.effect && gives.includes(id),
  );
  const wanted = [id, ...caskets.map(({ row }) => row.id)];
  return trades.some((trade) => isThere(trade) && [...trade.gives, ...trade.sells].some((got) => wanted.includes(got)));
}
