import { expect } from 'vitest';
import { me } from '#play';
import { cardMgr } from '../../cardMgr';
import { formationMgr } from '../../formation/formationMgr';
import { EFormationType } from '../../formation/formationTypes';
import { SMCard } from '../../store/smCard';
import { teamFirst } from './teamFirst';

export const leader = (): SMCard => teamFirst()[0].card;

/** The client and the realm give the card the same attributes, and the team the same power, which is returned. */
export function agreedPower({ uniqueId }: SMCard = leader()): number {
  const record = me().data.cards.find((card) => card.uniqueId === uniqueId)!;
  expect(new SMCard(cardMgr.getCardByUuid(uniqueId)!.originData).attr).toEqual(new SMCard(record).attr);
  expect(formationMgr.ce(EFormationType.DEFAULT)).toBe(me().data.userInfo.ce);
  return me().data.userInfo.ce ?? 0;
}
