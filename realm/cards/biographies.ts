import type { Biography } from '@/cards/cardData';
import { biographyStars } from '@/cards/cardValues';
import type { CardItem } from '@/cards/store/cardItem';
import { EReceiveStatus } from '@/core/constants/gameCodes';

/** Opens the chapters that the card's star has earned. Returns the biography if it is new or has changed. */
export function advanceBiography(
  biographies: Record<number, Biography>,
  { id, star }: CardItem,
): Biography | undefined {
  const before = biographies[id]?.receiveStatus;
  const receiveStatus = biographyStars(id).map(
    (needed, chapter) => before?.[chapter] || (star >= needed ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED),
  );
  if (before && receiveStatus.every((status, chapter) => status === before[chapter])) return undefined;
  return (biographies[id] = { id, receiveStatus });
}
