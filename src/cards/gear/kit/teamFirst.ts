import { cardMgr } from '../../cardMgr';
import { formationMgr } from '../../formation/formationMgr';
import { EFormationType } from '../../formation/formationTypes';
import type { SMCard } from '../../store/smCard';

/** The cards of the main formation, and then the other cards of a list, or of all that the player has. */
export function teamFirst(uniqueIds: readonly string[] = []): { card: SMCard; inWork: boolean }[] {
  const team = formationMgr.get(EFormationType.DEFAULT).map(({ uniqueId }) => uniqueId);
  return [...new Set([...team, ...(uniqueIds.length ? uniqueIds : cardMgr.getCardUids())])].flatMap((uniqueId) => {
    const card = cardMgr.getCardByUuid(uniqueId);
    return card && !card.resonateCard ? { card, inWork: team.includes(uniqueId) } : [];
  });
}
