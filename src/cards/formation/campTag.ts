import { EXlsName, gxls } from '@/game';
import { CAMPTYPE } from '../cardTypes';

/** The badge of a team's camp effects: the camp's icon if it has just one, and else that of all camps. */
export function campTag(effectIds: readonly number[]): string {
  const camps = effectIds.map((id) => gxls.getter.getByIdAndName(EXlsName.CARD_ARRAY, id)?.type);
  const name = camps.length === 1 && camps[0] ? CAMPTYPE[camps[0]] : undefined;
  return name ? `ui:camp-${name.toLowerCase()}` : 'ui:icon-yin-yang';
}
