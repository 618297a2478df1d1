import { EXlsName, getTxt, goodsOf, gxls } from '@/game';
import { cardRowOf } from '@/cards/cardValues';
import { DEFAULT_CLOTHES } from '@/config/lookups/figure';
import { EGender } from '@/core/constants/gameCodes';
import type { CardRow } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { enemyHealth } from './exploreRules';
import type { SymyEventRow } from '../shenYuanRows';
import { ESymyEventType, type SymyAssist, type SymyEnemy, type SymyEvent } from '../shenYuanTypes';

/** Sells what the abyss offers to those who meet him. */
export const TRADER_CARD = 6402;

export const eventRowOf = (id: number | undefined): SymyEventRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, id);

export const eventNameOf = (id: number | undefined): string => getTxt(EXlsName.TXT_DESC, eventRowOf(id)?.txtDesc);

export const floorNameOf = (floor: number): string =>
  getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floor)?.txtDesc);

/** The card that lends its figure to a monster team's boss. */
export function bossCardOf(monsterTeam: number | undefined): CardRow | undefined {
  const boss = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, monsterTeam)?.bossId;
  return cardRowOf(gxls.getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, boss)?.card);
}

export const halfCardOf = (card: CardRow | undefined): string | null => (card ? `halfCards:${card.cardHalf}` : null);

/** The picture of a player in these clothes. Whoever has not chosen a gender is shown as a man. */
function clothesPictureOf({ gender, clothes }: { gender?: number; clothes?: number }): string | null {
  const rowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.ACTOR_CLOTHES, id);
  const row = rowOf(clothes) ?? rowOf(DEFAULT_CLOTHES);
  return row ? `clothes:${gender === EGender.FEMALE ? row.femaleImg : row.maleImg}` : null;
}

/** The portrait of whoever an event is fought against. */
export const enemyPictureOf = ({ player, monsterTeam }: SymyEnemy = {}): string | null =>
  player ? clothesPictureOf(player) : halfCardOf(bossCardOf(monsterTeam));

/** The pictures of what is no fight. */
export const findPictures: Partial<Record<ESymyEventType, string>> = {
  [ESymyEventType.REWARD]: 'sprite/emblem/abyssFind',
  [ESymyEventType.SILVER_BOX]: 'sprite/emblem/abyssSilver',
  [ESymyEventType.GOLD_BOX]: 'sprite/emblem/abyssGold',
};

/** One side of the comparison between an old and a new request for help. */
export interface SignData {
  id: number;
  name: string;
  icon: string | null;
  hp: number;
  maxHp: number;
  reward: { id: number; num: number }[];
}

export function signDataOf({ id = 0, data = {} }: SymyEvent | SymyAssist): SignData {
  return {
    id,
    name: data.player?.name ?? eventNameOf(id),
    icon: enemyPictureOf(data),
    hp: enemyHealth(data),
    maxHp: data.maxHp ?? 0,
    reward: rewardsOf(eventRowOf(id)).map(([item, num]) => ({ id: item, num })),
  };
}

/** What an event pays, or what is in a chest or an offer. */
export function rewardsOf({ eventType, eventContent, eventReward }: Partial<SymyEventRow> = {}): Goods[] {
  if (eventReward?.length) return eventReward.flatMap((id) => goodsOf(id));
  if (eventType === ESymyEventType.LI_BAO)
    return goodsOf(gxls.getter.getByIdAndName(EXlsName.RECHARGE, eventContent?.[0][0])?.reward);
  const [silver = 0, gold = 0] = gxls.getter.getYyzcBaseConfig().symyBoxRewards?.[0] ?? [];
  if (eventType === ESymyEventType.SILVER_BOX) return goodsOf(silver);
  return eventType === ESymyEventType.GOLD_BOX ? goodsOf(gold) : [];
}

/** The name of whoever an event is fought against. */
export const enemyNameOf = ({ player, monsterTeam }: SymyEnemy = {}): string =>
  player ? (player.name ?? '') : getTxt(EXlsName.TXT_CARD, bossCardOf(monsterTeam)?.txtCard);
