import { expect, it } from 'vitest';
import { Game } from './game';

const SLOW = 240_000;

async function write(game: Game, layer: string, box: string, text: string): Promise<void> {
  await game.tap(layer, box);
  await game.page.locator('input').fill(text);
  await game.page.keyboard.press('Enter');
}

const shows = (game: Game, layer: string, name: string, text: string) =>
  game.until(`"${text}" in ${layer}`, async () => (await game.run('textsOf', layer, name)).includes(text));

it(
  'two people in two browsers befriend each other, send a gift, chat and see each other',
  async () => {
    const suffix = Math.random().toString(36).slice(2, 7);
    const [alName, boName] = [`rich-al${suffix}`, `rich-bo${suffix}`];
    const al = await Game.open('lyFriendsMain', { account: alName });
    const bo = await Game.open('lyFriendsMain', { account: boName });

    await al.tap('lyFriendsMain', 'btnManage');
    await write(al, 'lyFriendsManage', 'field', boName);
    await shows(al, 'lyFriendsManage', 'name', boName);
    await al.until('the search result', async () => !(await al.run('textOf', 'lyFriendsManage', 'name', 1)));
    await al.tap('lyFriendsManage', 'btnAdd');
    await al.tap('lyFriendsManage', 'btnClose');

    await bo.tap('lyFriendsMain', 'btnManage');
    await bo.tap('lyFriendsManage', 'tabs txt', 1);
    await shows(bo, 'lyFriendsManage', 'name', alName);
    await bo.tap('lyFriendsManage', 'btnAgree');
    await bo.tap('lyFriendsManage', 'btnClose');

    // Each is the other's strongest friend online, and so the first row.
    await shows(al, 'lyFriendsMain', 'name', boName);
    await al.tap('lyFriendsMain', 'btnGive');
    await bo.until('the gift', () => bo.run('hasGiftFrom', alName));

    await al.tap('lyFriendsMain', 'btnChat');
    await write(al, 'lyChatMain', 'sayEB', 'Well met');
    await bo.tap('lyFriendsMain', 'btnChat');
    await shows(bo, 'lyChatMain', 'des', 'Well met');
    await write(bo, 'lyChatMain', 'sayEB', 'Likewise');
    await shows(al, 'lyChatMain', 'des', 'Likewise');
    expect(await al.run('textsOf', 'lyChatMain', 'des')).toEqual(['Well met', 'Likewise']);

    await bo.tap('lyChatMain', 'feed pfHeadInfo');
    await shows(bo, 'lyOtherUserInfoNew', 'lbName', alName);
  },
  SLOW,
);
