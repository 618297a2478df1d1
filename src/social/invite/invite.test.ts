import { expect, it } from 'vitest';
import { arrange, enter, hasDot, isOpen, join, me, open, realm } from '#play';
import { amountOf } from '#realm/server/goods';
import { noteInviter } from '#realm/social/invite.system';
import { EResourceId } from '@/core/constants/goods';

it('counts an invited player when their character exists, and pays the reward', async () => {
  await enter('new');
  const list = await open('lySdkInvite');
  await arrange(({ uid }) => noteInviter(realm(), 'new-Bo', uid));
  expect(list.has('btnClaim')).toBe(false);
  await join('Bo');
  await arrange(({ uid }) => noteInviter(realm(), 'new-Bo', uid));
  expect([list.textOf('numL'), hasDot('lyDFMain_lySdkInvite'), realm().view('invitations')]).toEqual([
    'Invited so far: 1',
    true,
    [],
  ]);

  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await list.tap('btnClaim');
  expect([isOpen('lyShowReward'), amountOf(me(), EResourceId.XIAN_YU) - jade]).toEqual([true, 100]);
  expect(hasDot('lyDFMain_lySdkInvite')).toBe(false);
});
