/*
 * Checks that stored battles are parsed for the record screen and that battle keys survive a round
 * trip.
 */
import { expect, it } from 'vitest';
import { fightHangUpTags, getFightTypeByHangUpKey, getFightTypeKey } from './fightProto';
import { fightRecordParse } from './fightRecord';

it('a stored battle opens even when a side has no units', () => {
  const side = { role: { name: 'a' } };
  // Covers both an empty text and an absent field; they must become an empty list or object, not a
  // parse error.
  const stored = {
    selfShow: { ...side, cardsAttackInfo: '[{"id":1}]', roleAttackInfo: '{"harm":5}' },
    targetShow: { ...side, cardsAttackInfo: '' },
    isWin: true,
  };
  expect(fightRecordParse(6, stored)).toEqual({
    type: 6,
    selfShow: { ...side, cards: [{ id: 1 }], roleAttackInfo: { harm: 5 } },
    targetShow: { ...side, cards: [], roleAttackInfo: {} },
    isWin: true,
  });
});

it('battle keys parse back into their type and sub-type', () => {
  expect(getFightTypeByHangUpKey(getFightTypeKey(3, 7))).toEqual({ fightType: 3, subFightType: 7 });
  // Type 28 joined with sub-types 14 to 17.
  expect(fightHangUpTags.lySLMJMain).toEqual(['28&14', '28&15', '28&16', '28&17']);
});
