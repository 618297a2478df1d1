import { expect, it } from 'vitest';
import { arrange, enter, hasDot, join, layer, open, skip, startAtLevel, wait } from '#play';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import { sectIdOf } from '#realm/sect/sectRecords';
import { changeSect, countForSect, expel, sectOf } from '#realm/sect/sects';
import { linkOfLayer } from '#realm/social/prizes';
import { EPointKey } from '@/shell/points/pointKeys';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';

const MERIT = 211;
const fillChests = (player: Player) =>
  changeSect(player.realm, sectIdOf(player), (sect) =>
    countForSect(player.realm, sect, EPointKey.JM_ACTIVITY_PUBLIC, 900),
  );

it('claims the tasks of the week, whose activity opens the chests of all members', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
    },
  });
  const build = await open('lyZMBuild');
  const [points = 0, most] = build.textOf('points').split('/').map(Number);
  expect(most).toBe(900);
  expect(build.has('btnClaimAll')).toBe(false);
  await build.tap('pfBaoXiangItem', 4);
  expect(build.has('preview')).toBe(true);
  await build.tap('pfBaoXiangItem', 4);
  expect(build.has('preview')).toBe(false);

  await arrange((player) => count(player, EPointKey.JM_JI_SI_PERSONAL, 7));
  await wait(1);
  expect(build.textOf('task', 'Make 5 sacrifices')).toContain('5/5');
  expect(hasDot(SectDot.BUILDING)).toBe(true);
  await build.tap('btnClaim');
  expect(layer('lyShowReward').text).toContain('Merit');
  expect(build.textOf('points')).toBe(`${points + 30}/900`);

  await arrange(fillChests);
  await wait(1);
  expect(hasDot(SectDot.BUILDING)).toBe(true);
  const again = await open('lyZMBuild');
  await again.tap('pfBaoXiangItem', 4);
  await wait(1);
  expect(hasDot(SectDot.BUILDING)).toBe(false);
});

it.each([
  ['the week ends', false, 230],
  ['the sect removes him', true, 290],
])('sends an absent member what he has earned when %s', async (_when, isRemoved, merit) => {
  // The week has just begun, and no chest is full yet.
  await enter('new', { at: '2027-03-01T01:00' });
  const bo = await join('Bo');
  const { player } = bo;
  await arrange(() => {
    startAtLevel(player, 30);
    joinSect(player);
    if (!isRemoved) return;
    count(player, EPointKey.JM_JI_SI_PERSONAL, 5);
    fillChests(player);
  });
  await bo.leave();
  if (isRemoved) await arrange(() => expel(player));
  // Nobody looks at the sect on the days on which its stand-ins fill the chests.
  else await skip({ days: 7 });
  const letter = player.view.mails.find(({ param }) => param[0] === String(linkOfLayer('lyZMBuild')));
  expect([!!sectOf(player), letter?.items.find(({ id }) => id === MERIT)?.num]).toEqual([!isRemoved, merit]);
});
