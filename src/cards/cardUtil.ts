import { EMgr, gmgr } from '@/game';
import type { PlayerGrowth } from '@/battle/attributes/growthOptions';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { battleCard, type Placing } from './battleCard';
import { FormationLength } from './formation/formationTypes';
import type { CardOptions } from './formulas/cardAccessor';
import * as xiRangRefine from './formulas/xiRangRefine';
import { checkAllPowerFulCard, getAllPowerFulCard, turnTheCamp } from './spend/spendRules';
import type { CardItem } from './store/cardItem';

/** One of the player's cards as it goes into battle. `current` is what an earlier battle has left of it. */
function getCard(
  card: CardItem,
  slot?: { position?: number | null },
  current?: Omit<Placing, 'position'>,
  role: PlayerGrowth = getRoleOpts(),
  extra?: CardOptions,
): CardRecord {
  return battleCard(
    card,
    { ...role, ...getCardExtraOpts() },
    { ...current, position: slot?.position ?? undefined },
    extra,
  );
}

/** A card's power with its share of the role's. */
const inWorkCardCE = (card: { id?: number; ce: number } | undefined): number =>
  card?.id ? card.ce + Math.ceil((gmgr.get(EMgr.CE)?.user ?? 0) / FormationLength) : 0;

export const CardUtil = {
  getCard,
  getRoleOpts,
  getCardExtraOpts,
  inWorkCardCE,
  turnTheCamp,
  checkAllPowerFulCard,
  getAllPowerFulCard,
  ...xiRangRefine,
};
