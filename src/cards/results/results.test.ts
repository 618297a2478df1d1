/*
 * Plays a player's level-up in the running game and checks what the result layer shows.
 */
import { expect, it } from 'vitest';
import { arrange, closeAll, enter, isOpen, layer, screen, until, wait } from '#play';

it.each([
  [19, false],
  [20, true],
])('lists what a realm brings only on entering it: from level %i', async (lv, isNewRealm) => {
  await enter('rich', { home: true, arrange: ({ data }) => void (data.userInfo.lv = lv) });
  closeAll();
  // Until the player does something, what opens by itself belongs to the login.
  await screen.tap('panel_bottom lyXLMain');
  // Raises the level by one: 19 to 20 stays in its realm, 20 to 21 enters the next.
  await arrange((player) => player.notify({ userInfo: { lv: ++player.data.userInfo.lv } }));
  await until(() => isOpen('lySMCardUpStarResult'));
  // Leaves time for the delayed rows and the separately loaded unlock list.
  await wait(1.2);
  const result = layer('lySMCardUpStarResult');
  expect(result.has('pfUpgradeUnlock')).toBe(isNewRealm);
  expect(result.part('attr', 'Attack').text).toMatch(/\(\+\d/);
});
