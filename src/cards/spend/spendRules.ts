/** Which cards may be given up, and for what. The client and the realm both use these rules. */
import { gxls } from '@/config/gxls';
import type { CardSpend } from '@/config/rows/cards';
import { SMUPSTARSPENDCAP } from '../cardTypes';
import { cardRowOf } from '../cardValues';
import { EFormationType } from '../formation/formationTypes';

/** A card that stands in one of these formations is never given up. */
export const PROTECTING_FORMATIONS = [EFormationType.DEFAULT, EFormationType.PVP] as const;

/** The card id or camp that a rule asks of the material for the card `id`; undefined if any card will do. */
export function turnTheCamp(
  { id }: { id: number },
  rule: SMUPSTARSPENDCAP,
): { id?: number; cardCamp?: number } | undefined {
  if (rule === SMUPSTARSPENDCAP.SELF) return { id };
  if (rule === SMUPSTARSPENDCAP.SELFMATERIAL) return { id: cardRowOf(id)?.assignCard ?? 0 };
  return rule === SMUPSTARSPENDCAP.SAMECAMP ? { cardCamp: cardRowOf(id)?.cardCamp ?? 0 } : undefined;
}

/** A universal card item with the star that it stands for; any other item has no star. */
export function getAllPowerFulCard(item: number | string): { id: number; star?: number } {
  const id = Number(item);
  return { id, star: gxls.getter.getGlobalParamById('universalCard')?.find((pair) => pair[1] === id)?.[0] };
}

export const checkAllPowerFulCard = (item: number | string): boolean => getAllPowerFulCard(item).star !== undefined;

/** The item of a universal card's unique id such as "52005_3"; undefined for an own card. */
export function universalItemOf(uniqueId: string): number | undefined {
  const item = Number(uniqueId.split('_')[0]);
  return checkAllPowerFulCard(item) ? item : undefined;
}

/** A card, or a universal card item, that is offered as material. */
export interface Material {
  id: number;
  star: number;
  isUniversal?: boolean;
}

/** Whether the material meets a spend of the card `target`. A spend with star 0 accepts own cards of any star. */
export function fitsSpend({ id, star, isUniversal }: Material, target: number, [rule, , needed]: CardSpend): boolean {
  const filter = turnTheCamp({ id: target }, rule);
  if (isUniversal) return star === needed && filter?.id === undefined;
  if (needed && star !== needed) return false;
  return !filter || (filter.id === undefined ? cardRowOf(id)?.cardCamp === filter.cardCamp : id === filter.id);
}

/** Whether the materials, in any order, are exactly what the spends ask for. */
export function meetsSpends(materials: readonly Material[], target: number, spends: readonly CardSpend[]): boolean {
  const places = spends.flatMap((spend) => Array.from({ length: spend[1] }, () => spend));
  if (places.length !== materials.length) return false;
  // A material may fit several places, so an earlier one moves on if a later one needs its place.
  const holders: number[] = [];
  const seat = (material: number, tried: Set<number>): boolean =>
    places.some((spend, place) => {
      if (tried.has(place) || !fitsSpend(materials[material], target, spend)) return false;
      tried.add(place);
      if (place in holders && !seat(holders[place], tried)) return false;
      holders[place] = material;
      return true;
    });
  return materials.every((_material, index) => seat(index, new Set()));
}
