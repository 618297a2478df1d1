// What the crossover's screens promise and the realm does.
import type { ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods, RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';
import { type PriceList, steppedPrices } from '@/items/prices';
import { withChosenCard } from '../race/starGiftRules';
import { contentsOf, getTemplateSub, partRow } from '../template/templateRules';
import { IPLinkSub, type SignInRow, type StarLevelRow } from './ipLinkTypes';

const params = () => gxls.getter.getLimitActivityParam();

/** The part that a page shows. */
export const ipLinkPart = (page: string) => partRow(getTemplateSub(ETemplateActivityId.LDHD)[page]);

const rowsIn = <Name extends 'starLevelUp' | 'signInActivity'>(table: Name, page: string): RowOf<Name>[] =>
  contentsOf(ipLinkPart(page)).flatMap((id) => gxls.getter.getByIdAndName(table, id) ?? []);

// --- The boss

/** The boss's team is as strong as the players of the server are on average. */
export function tsrqTeam(worldLevel: number): ResolvedTeam | undefined {
  const { battleArray = 0 } = params();
  const team = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, battleArray);
  return team && gxls.getter.transformMonsterTeam(battleArray, { roleLv: Math.max(1, worldLevel) });
}

// --- The star gifts

export const starTiers = (): StarLevelRow[] => rowsIn('starLevelUp', IPLinkSub.GIFT);

/** The item that stands for a card of the star gifts; 0 for any other card. */
export const getItemIdByCardId = (cardId: number): number =>
  params().choose?.find(([card]) => card === cardId)?.[2] ?? 0;

/** The goods of a gift for sale. Some hold the chosen card as well. */
export function paidStarGoods({ id, payReward }: StarLevelRow, cardId: number): Goods[] {
  const [, num = 0] = params().starGiftSpecial?.find(([tier]) => tier === id) ?? [];
  return withChosenCard(goodsOf(payReward), getItemIdByCardId(cardId), num);
}

// --- The sign-in

/** The days that are shown together on a day of the crossover: the current step, or else the next, or the first one. */
export function signRowsOn(day: number): SignInRow[] {
  const rows = rowsIn('signInActivity', IPLinkSub.SIGN);
  const steps = [...new Set(rows.map(({ step }) => step))].sort((a, b) => a - b);
  const groups = steps.map((step) => rows.filter((row) => row.step === step));
  return groups.find((group) => day <= group.at(-1)!.day) ?? groups[0] ?? [];
}

// --- The tower

export const towerFloors = () => {
  const table = (ipLinkPart(IPLinkSub.TOWER)?.xls ?? 'ldhdTower') as 'ldhdTower';
  return Object.values(gxls.getter.getConfigByName(table) ?? {}).sort((a, b) => a.id - b.id);
};

export const towerPrices: PriceList = (bought) => steppedPrices(params().climbTowerCost ?? [])(bought);
