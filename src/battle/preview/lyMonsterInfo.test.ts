/*
 * Opens the team preview in a running game and checks what it shows and what its buttons do. The
 * first test follows a battle against a monster team up to the challenge, the second covers
 * another player's team and the stored skip wish.
 */
import { expect, it, vi } from 'vitest';
import { enter, isOpen, open, wait } from '#play';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gd } from '@/game';
import { useMode } from '../flow/testing';
import { skipFightKey } from './skipFight';

const { TASK, QIU_XIAN, SYMY_EVENT } = EFightType;

it('marks the fallen, follows the formation and hands the challenge to its opener', async () => {
  await enter();
  const team = formationMgr.get(EFormationType.DEFAULT);
  // Only the first card carries a state, with no hit points left.
  useMode(TASK, {}, { cardHpMpList: () => [{ uniqueId: team[0]!.uniqueId, curHp: 0 }] });
  const cb = vi.fn();
  const preview = await open('lyMonsterInfo', {
    fightType: TASK,
    monsterTeam: 1001,
    firestRwds: [[201, 5]],
    rwd: [[202, 1]],
    cb,
  });
  // One tombstone for the fallen card, but six bars: the cards without a listed state get one too.
  // The enemy was given no states and has no bars.
  expect([preview.parts('panelSelf zW').length, preview.parts('panelSelf pgBar').length]).toEqual([1, 6]);
  // Two rewards are shown, and only the first carries the first-victory ribbon.
  expect([preview.has('panelMonster pgBar'), preview.parts('firstRwdTip').length]).toEqual([false, 1]);

  // Just the fallen card stays in the formation, so the open preview must redraw to one cell with
  // a power of 0.
  formationMgr.set(EFormationType.DEFAULT, [team[0]!]);
  await wait();
  expect([preview.parts('panelSelf pfCardItem').length, preview.textOf('lbCe2')]).toEqual([1, '0']);
  await preview.tap('nTiaoZhan');
  expect([cb.mock.calls.length, isOpen('lyMonsterInfo')]).toEqual([1, false]);
});

it('shows another player without a challenge, and stores the skip wish of the roguelike', async () => {
  await enter();
  // The empty place must not take up a visible cell, and `monsterCe` 777 must win over the
  // player's own `ce` of 5.
  const cardItems = [null, { id: 4201, lv: 30, star: 5 }];
  const userInfo = { name: 'Bo', ce: 5 };
  const other = await open('lyMonsterInfo', { fightType: SYMY_EVENT, cardItems, userInfo, monsterCe: 777, cb: false });
  expect([other.textOf('lbName'), other.textOf('lbCe1'), other.parts('panelMonster pfCardItem').length]).toEqual([
    'Bo',
    '777',
    1,
  ]);
  expect(['nTiaoZhan', 'rewards', 'btnSkip'].filter((name) => other.has(name))).toEqual([]);
  await other.tap('btnClose');

  await (await open('lyMonsterInfo', { fightType: QIU_XIAN, monsterTeam: 5 })).tap('btnSkip');
  expect(gd.user.get(skipFightKey(EFormationType.QIU_XIAN), false)).toBe(true);
});
