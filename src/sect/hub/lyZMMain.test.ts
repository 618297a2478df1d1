/*
 * Drives the sect's main screen against a simulated realm. The single test joins a sect, opens the
 * screen, then changes members and construction behind it and expects the open screen to follow by
 * itself. After that it taps a door that is refused and one that opens, and ends with a sect at
 * its highest level.
 */
import { expect, it } from 'vitest';
import { arrange, enter, isOpen, layer, me, open, realm, startAtLevel, takeTips } from '#play';
import { memberToSpare } from '#realm/sect/coreDeeds';
import { admit, buildFor, sectOf } from '#realm/sect/sects';
import { joinSect } from '../testing';

it('shows what the members do, and opens what the player has reached', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
    },
  });
  const hub = await open('lyZMMain');
  const sect = sectOf(me())!;
  const members = Object.keys(sect.members).length;
  expect(hub.textOf('online')).toMatch(`of ${members} online`);

  await arrange((player) => {
    admit(memberToSpare(realm(), sect)!, sect.id);
    buildFor(player, 900);
  });
  expect(hub.textOf('online')).toMatch(`of ${members + 1} online`);
  expect(hub.textOf('level')).toBe('Level 2');
  // The newer record stands first: the sect rose in level after the member had joined, and the
  // screen turns the log round.
  expect([hub.textOf('line0'), hub.textOf('line1')]).toEqual([
    'We have brought the sect to level 2!',
    expect.stringMatching(/has joined/),
  ]);

  await hub.tap('lyGuildFight');
  // The refused door stays closed and answers with exactly one tip.
  expect([isOpen('lyGuildFight'), takeTips()]).toEqual([false, [expect.any(String)]]);
  await hub.tap('btnLog');
  expect(layer('lyZMRiZhi').texts).toContain('We have brought the sect to level 2!');

  // The highest level has no next one to build for.
  await arrange((player) => buildFor(player, 300_000));
  expect((await open('lyZMZhuDian')).textOf('buildText')).toBe(String(sectOf(me())!.buildValue));
});
