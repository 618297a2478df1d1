import { EXlsName, gxls } from '@/game';
import type { MonsterState } from '@/battle/attributes/monsterAccessor';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { battleCard } from '@/cards/battleCard';
import { formationModeOf } from '@/cards/formation/formationModes';
import { FormationLength } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { getSpineUrl } from '@/config/lookups/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import type { EGender } from '@/core/constants/gameCodes';
import { ceMgr } from '@/player/ceMgr';
import { leaderOf, resolveTeam } from '../flow/enemySide';
import type { FightType } from '../flow/flowTypes';
import { formationCards, getFormationExt, getFormationType } from '../flow/ownSide';

export interface PreviewCard {
  id: number;
  lv: number;
  star: number;
  /** The share of its hit points that is left; absent where none are carried over. */
  progress?: number;
}

export interface PreviewTeam {
  cards: PreviewCard[];
  ce: number;
}

export interface PreviewEnemy extends PreviewTeam {
  name: string;
  /** The path of the leader's skeleton. */
  portrait?: string;
}

export interface PreviewUser {
  name?: string;
  ce?: number;
  clothes?: number;
  gender?: EGender;
}

const DEFAULT_MODEL = 'yangjian';

const shareOf = (curHp: number | undefined, { baseAttr: { hp } }: CardRecord) =>
  curHp === undefined || !hp ? 1 : Math.min(Math.max(curHp / hp, 0), 1);

const enemyCard = (card: CardRecord, states: readonly MonsterState[] | undefined): PreviewCard => ({
  id: card.cardId,
  lv: card.lv,
  star: card.star,
  progress: states && shareOf(states.find(({ id }) => id === card.id)?.curHp, card),
});

export function getGuaiWu(team: unknown, states?: readonly MonsterState[]): PreviewEnemy | undefined {
  const resolved = resolveTeam(team);
  if (!resolved) return undefined;
  const monsters = gxls.getter.getMonsterTeam(resolved);
  const { id, name, cardId } = leaderOf(resolved[0]);
  const model = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.cardModel || DEFAULT_MODEL;
  return {
    name,
    cards: monsters.map((monster) => enemyCard(monster, states)),
    ce: gxls.getter.calcICardsCE(monsters),
    portrait: monsters.some((monster) => monster.id === id) ? ECardSpineUrl.NORMAL + model : undefined,
  };
}

export function getEnemy(
  items: readonly (Partial<CardItem> | null | undefined)[],
  states: readonly MonsterState[],
  { name = '', ce = 0, clothes, gender }: PreviewUser,
): PreviewEnemy {
  const cards = items.flatMap((item, index) =>
    item?.id ? enemyCard(gxls.getter.getCard(item.id, { ...item, position: index + 1 }), states) : [],
  );
  return { name, ce, cards, portrait: getSpineUrl(ECardSpineUrl.NORMAL, clothes, gender) };
}

/** The player's formation for a battle type. Fallen cards add nothing to its power. */
export function getOwnTeam(type: FightType, isNoHp = false): PreviewTeam {
  const { hmp } = isNoHp ? {} : getFormationExt(type);
  const growth = { ...getRoleOpts(), ...getCardExtraOpts() };
  const formation = getFormationType(type);
  const roleShare = formationModeOf(formation).isLent ? 0 : Math.ceil(ceMgr.user / FormationLength);
  let ce = 0;
  const cards = formationCards(formation).map(({ entry, card }) => {
    const { hpPer, curHp } = hmp?.[entry.uniqueId] ?? {};
    const progress = hmp && (hpPer ?? shareOf(curHp, battleCard(card.cardItem, growth, entry)));
    if (progress !== 0) ce += card.ce + roleShare;
    return { id: card.id, lv: card.lv, star: card.star, progress };
  });
  return { cards, ce };
}
