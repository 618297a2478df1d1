/**
 * Reads from the tables what gives and what takes each item, for the economy's tests. It goes by the names of columns
 * and parameters, so a new system joins by calling its costs "spend" or "price" and its gains "reward".
 */
import { readFileSync } from 'node:fs';
import { unzipSync } from 'fflate';
import { gxls } from '@/config/gxls';
import type { TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagUseType } from '@/items/itemTypes';
import { EShopId, EShopItemLimitType, type ShopItemRow } from '@/items/shop/shopTypes';
import { EBuyPayType } from '@/recharge/rechargeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { buildContent } from '../tools/content';

/** One table row seen as an exchange of the items that it takes for those that it gives. */
export interface Trade {
  table: string;
  row: Row;
  takes: number[];
  gives: number[];
  /** The items that it gives only for real money. */
  sells: number[];
}

type Row = Record<string, unknown> & { id: number | string };

const TAKES =
  /spend|price|cost|expend|unlock$|material|fragmentId|^need(Para|Equip|Jade)$|Item\d?$|Yu$|Exchange$|^(expStone|xiRangRemould(Lock)?|taskRefresh2?|speedUpIn(it|c))$/i;
const GIVES =
  /rewards?\d?$|award$|^(goods|items|product|final(Equip|Jade)|(level|star)Return|sellPrice|acquire|gift|xinYuanScore)$/i;
/** Columns in which a bare number is an item; elsewhere it is an amount, a level or a reward. */
const NAMES_AN_ITEM = /(Id|Equip|Jade|Item)$/;
/** Columns that the patterns get wrong, or miss. */
const ROLES: Record<string, 'takes' | 'gives' | 'sells' | 'neither'> = {
  'activeShow.reward': 'neither',
  'arenaPara.xldcChallItem': 'gives',
  'battlePassReward.payReward': 'sells',
  'buildJump.para': 'takes',
  'cardMix.cardReward': 'neither',
  'compassGrid.num': 'gives',
  'customizeYuFu.consume': 'takes',
  'customizeYuFu.jade': 'gives',
  'dyzsEvent.content': 'gives',
  'globalItem.effectSpend': 'neither',
  'globalPara.makeJadeItem': 'gives',
  'globalPara.resonanceOtherInitial': 'takes',
  'globalPara.resourcesScriptIncrease': 'takes',
  'globalTask.para': 'takes',
  'greatFestiBase.integralConsume': 'takes',
  'greatFestiBase.integralGet': 'gives',
  'itemMonitor.items': 'neither',
  'globalPara.qiuXianFuHuo': 'takes',
  'rechargePara.subscriptionHead': 'sells',
  'shangGuLingMaiBase.handResetSpent': 'takes',
  'shangGuLingMaiResources.resources': 'gives',
  'shangGuZhanChang.reward': 'neither',
  'symyMap.condition1': 'takes',
  'templateSubActivity.items': 'neither',
  'weaponLv.return': 'gives',
  'worldBase.buildingRevival': 'takes',
  'xinYuanItems.itemId': 'gives',
  'yuShu.item': 'gives',
  'yyzcBase.symyBoxOpen': 'takes',
  'yyzcBase.wmzbDonateScore': 'takes',
  'yyzcBase.wmzbJackpotConsume': 'takes',
  'yyzcBase.wmzbSkill': 'takes',
};
/** Tables in which every reward needs a purchase. */
const FOR_MONEY = [
  'dxxbOptionalRecharge',
  'firstCharge',
  'monthCard',
  'optionalRecharge',
  'recharge',
  'subscriptionCard',
  'vipBase',
];
const PAYING: unknown[] = [EPointKey.PAY_MULTI, EPointKey.PAY_RECORD, EPointKey.PAY_DAY];

export const tableNames = Object.keys(unzipSync(readFileSync((await buildContent()).archive)))
  .filter((file) => !file.includes('@'))
  .map((file) => file.replace('.json', ''));

export const rowsOf = (table: string): Row[] =>
  Object.values(gxls.getter.getConfigByName(table as TableName) ?? {}) as Row[];

const items = new Set(rowsOf(EXlsName.GLOBAL_ITEM).map(({ id }) => id));
const rewards = new Map(rowsOf(EXlsName.GLOBAL_REWARD).map(({ id, reward }) => [id, reward]));

/** The ids in a cell: itself, or of each list of numbers the first that is known. */
function idsIn(cell: unknown, isKnown: (id: number) => boolean): number[] {
  if (typeof cell === 'number') return isKnown(cell) ? [cell] : [];
  if (!Array.isArray(cell)) return [];
  if (cell.some(Array.isArray)) return cell.flatMap((entry) => idsIn(entry, isKnown));
  return cell.slice(0, 2).filter(isKnown).slice(0, 1);
}

const itemsIn = (cell: unknown) => idsIn(cell, (id) => items.has(id));

/** A gain is a list of goods, or names rows of GLOBAL_REWARD. The ids of the two overlap, so the shape decides. */
function gainsIn(cell: unknown): number[] {
  const isGoods = Array.isArray(cell) && cell.every((entry) => items.has(Array.isArray(entry) ? entry[0] : cell[0]));
  const named = isGoods ? [] : [cell].flat(3).filter((id) => rewards.has(id as number));
  return named.length ? named.flatMap((id) => itemsIn(rewards.get(id as number))) : itemsIn(cell);
}

/** Whether a row is only for players who have paid: it is sold, counts purchases, or needs a VIP level or a subscription. */
function needsPurchase(table: string, row: Row): boolean {
  if (table === EXlsName.PRIVILEGE) return row.priceType === EBuyPayType.PAY;
  if (table === EXlsName.SHOP_ITEMS) {
    const { shopId, limit = [] } = row as unknown as ShopItemRow;
    return shopId === EShopId.SHOP31 || limit.some(([type]) => type === EShopItemLimitType.VIP);
  }
  const point = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, [row.point].flat()[0] as number | undefined);
  return FOR_MONEY.includes(table) || !!row.pay || PAYING.includes(point?.key);
}

function tradeOf(table: string, row: Row): Trade {
  const trade: Trade = { table, row, takes: [], gives: [], sells: [] };
  const isForMoney = needsPurchase(table, row);
  const isParameter = typeof row.id === 'string';
  for (const [column, cell] of Object.entries(row)) {
    const name = isParameter && column === 'content' ? String(row.id) : column;
    const role = ROLES[`${table}.${name}`] ?? (GIVES.test(name) ? 'gives' : TAKES.test(name) ? 'takes' : 'neither');
    if (role === 'neither') continue;
    if (role !== 'takes')
      trade[isForMoney ? 'sells' : role].push(...(NAMES_AN_ITEM.test(name) ? itemsIn : gainsIn)(cell));
    else if (Array.isArray(cell) || NAMES_AN_ITEM.test(name)) trade.takes.push(...itemsIn(cell));
  }
  return trade;
}

/** An item of the bag gives what it holds, sells for or is smelted into. */
function openingOf(row: Row): Trade {
  const { RANDOM_GIFT, SPECIAL_GIFT } = EBagUseType;
  const trade = tradeOf(EXlsName.GLOBAL_ITEM, row);
  if (row.effect === RANDOM_GIFT || row.effect === SPECIAL_GIFT) trade.gives.push(...gainsIn(row.effectPara));
  return { ...trade, takes: [Number(row.id)] };
}

export const trades: Trade[] = tableNames
  .filter((table) => table !== EXlsName.GLOBAL_REWARD)
  .flatMap((table) =>
    rowsOf(table).map((row) => (table === EXlsName.GLOBAL_ITEM ? openingOf(row) : tradeOf(table, row))),
  )
  .filter(({ takes, gives, sells }) => takes.length || gives.length || sells.length);

/** Every item that a player who starts with `given` can obtain without a purchase. */
export function earnable(given: Iterable<number>): Set<number> {
  const earned = new Set(given);
  for (let before = -1; earned.size > before;) {
    before = earned.size;
    for (const { takes, gives } of trades)
      if (takes.every((id) => earned.has(id))) for (const id of gives) earned.add(id);
  }
  return earned;
}
