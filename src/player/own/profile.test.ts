/*
 * Checks the percentage on its own, then plays through the player's profile: opening it from the
 * main screen, renaming, and changing the gender. The two paid flows run from free to paid within
 * one test, so their steps depend on each other and can't be reordered. They compare what the
 * screen shows with what the realm holds.
 */
import { expect, it } from 'vitest';
import { alert, arrange, enter, isOpen, join, layer, me, open, requestsTo, screen, takeTips } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId } from '@/core/constants/goods';
import { EGender } from '@/core/constants/gameCodes';
import { UserProto } from '../userEvents';
import { collectedPercent } from './collectedPercent';

const RENAME_TOKEN = 1202;
const { XIAN_YU } = EResourceId;

// The rows cover the edges: 1 of 250 is 0.4 but shows 1, 249 of 250 is 99.6 but shows 99, 260 of
// 250 is capped at 100, and a total of 0 gives 0 instead of a division by zero.
it.each([
  [0, 250, 0],
  [1, 250, 1],
  [249, 250, 99],
  [260, 250, 100],
  [0, 0, 0],
])('shows %i of %i collected as %i percent', (collected, total, percent) => {
  expect(collectedPercent(collected, total)).toBe(percent);
});

it('opens from the head on the main screen and shows a card of the formation', async () => {
  await enter('rich', { home: true });
  await screen.tap('pfUserMsgTitle pfHeadInfo');
  const profile = layer('lySettingUser');
  expect([profile.textOf('lbID'), profile.textOf('lbSkinNum')]).toEqual([me().uid, '1']);
  // Read before the tap, to compare it with the card's own layer afterwards.
  const name = profile.textOf('panelCards name', 0);
  await profile.tap('slot', 0);
  expect(layer('lyShenMoInfo').texts).toContain(name);
});

it('renames once for free and then for a token, and keeps the name after a refusal', async () => {
  await enter('new');
  // Takes the name "Bo", so that the first rename is refused.
  await join('Bo');
  const profile = await open('lySettingUser');
  const rename = async (name: string) => {
    // The dialog closes once a name is sent but stays open when goods are missing, so it is opened
    // only if needed.
    if (!isOpen('lySettingUserName')) await profile.tap('btnName');
    await layer('lySettingUserName').type(name);
    await layer('lySettingUserName').tap('btnOK');
    return profile.textOf('lbName');
  };
  const first = me().view.name;
  expect(await rename('Bo')).toBe(first);
  expect(takeTips()).toHaveLength(1);
  // The refusal didn't use up the free change, and the spaces around the name are trimmed.
  expect(await rename(' Mei ')).toBe('Mei');
  expect(await rename('Lan')).toBe('Mei');
  expect(takeTips()).toEqual([expect.stringContaining('Not enough')]);
  // "Bo" and "Mei" were sent; "Lan" stopped at the missing token before any request.
  expect(requestsTo(UserProto.RENAME)).toHaveLength(2);

  await arrange((player) => give(player, [[RENAME_TOKEN, 1]]));
  // Eight letters come out as six because of the length limit, and the single token is spent.
  expect(await rename('Lanhuaxi')).toBe('Lanhua');
  expect([me().view.name, amountOf(me(), RENAME_TOKEN)]).toEqual(['Lanhua', 0]);
});

it('changes the gender at once while that is free, and asks before it costs', async () => {
  await enter('rich');
  const profile = await open('lySettingUser');
  const jade = amountOf(me(), XIAN_YU);
  await profile.tap('btnGender');
  const dialog = layer('lySettingChangeGender');
  // The current gender is still picked here, so nothing may be sent.
  await dialog.tap('btnSure');
  expect(requestsTo(UserProto.SETGENDER)).toHaveLength(0);

  await dialog.tap('female');
  await dialog.tap('btnSure');
  expect([dialog.has('female txt1'), amountOf(me(), XIAN_YU)]).toEqual([true, jade]);
  expect(profile.textOf('btnGender')).toBe('Female');

  // The free change left the dialog open, so the same one is used again; the paid change closes
  // it.
  await dialog.tap('male');
  await dialog.tap('btnSure');
  await alert.confirm();
  expect([me().view.gender, amountOf(me(), XIAN_YU)]).toEqual([EGender.MALE, jade - 200]);
  expect(isOpen('lySettingChangeGender')).toBe(false);
});
