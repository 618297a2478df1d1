import { expect, it } from 'vitest';
import { arrange, enter, hasDot, layer, open, startAtLevel, wait } from '#play';
import { count } from '#realm/server/points';
import { changeSect, countForSect } from '#realm/sect/sects';
import { EPointKey } from '@/shell/points/pointKeys';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';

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

  await arrange((player) =>
    changeSect(player.realm, zongMenMgr.id, (sect) =>
      countForSect(player.realm, sect, EPointKey.JM_ACTIVITY_PUBLIC, 900),
    ),
  );
  await wait(1);
  expect(hasDot(SectDot.BUILDING)).toBe(true);
  const again = await open('lyZMBuild');
  await again.tap('pfBaoXiangItem', 4);
  await wait(1);
  expect(hasDot(SectDot.BUILDING)).toBe(false);
});
