import { expect, it } from 'vitest';
import { Game } from './game';

it('an edit box takes words that are still being composed, and drops what exceeds its limit, not what follows it', async () => {
  const game = await Game.open('pfWidgets');
  const { keyboard } = game.page;
  const device = await game.page.context().newCDPSession(game.page);
  const text = () => game.run('textOf', 'pfWidgets', 'edit text');
  await game.tap('pfWidgets', 'edit');
  await keyboard.type('My ');
  await device.send('Input.imeSetComposition', { text: 'name', selectionStart: 4, selectionEnd: 4 });
  await keyboard.press('Enter');
  expect(await text()).toBe('My name');

  await game.tap('pfWidgets', 'edit');
  await keyboard.press('Home');
  await keyboard.insertText('O👨‍👩‍👧');
  await keyboard.press('Escape');
  expect(await text()).toBe('OMy name');
}, 300_000);
