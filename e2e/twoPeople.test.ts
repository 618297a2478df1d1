import { expect, it } from 'vitest';
import { Game } from './game';

const SLOW = 480_000;

async function write(game: Game, layer: string, box: string, text: string): Promise<void> {
  await game.tap(layer, box);
  await game.page.locator('input').fill(text);
  await game.page.keyboard.press('Enter');
}

const shows = (game: Game, layer: string, name: string, text: string) =>
  game.until(`"${text}" in ${layer}`, async () => (await game.run('textsOf', layer, name)).includes(text));

/** Al founds a sect and Bo joins it. There they talk, Al helps Bo, and Al takes a share of Bo's red packet. */
async function shareSect(al: Game, bo: Game, sect: string): Promise<void> {
  for (const game of [al, bo]) await game.run('leaveSect');
  await al.tap('lyZMSearch', 'btnCreate');
  await write(al, 'lyZMCreate', 'editName', sect);
  await al.tap('lyZMCreate', 'btnOk');
  await al.tap('lyAlert', 'btn1');
  await shows(al, 'lyZMMain', 'sectName', sect);

  await write(bo, 'lyZMSearch', 'editName', sect);
  await bo.tap('lyZMSearch', 'btnSearch');
  await bo.until('the sect found', async () => (await bo.run('textsOf', 'lyZMSearch', 'name')).join() === sect);
  await bo.tap('lyZMSearch', 'btnJoin');
  await shows(bo, 'lyZMMain', 'sectName', sect);

  await al.tap('lyZMMain', 'btnChat');
  await bo.tap('lyZMMain', 'btnChat');
  await write(bo, 'lyChatMain', 'sayEB', 'Thank you');
  await shows(al, 'lyChatMain', 'des', 'Thank you');
  for (const game of [al, bo]) await game.tap('lyChatMain', 'btnClose');

  await bo.tap('lyZMMain', 'lyZMAssist');
  await bo.tap('lyZMAssist', 'item1');
  await bo.tap('lyZMAssistSelect', 'itemCell');
  await bo.tap('lyZMAssistSelect', 'btnAsk');
  await al.tap('lyZMMain', 'lyZMAssist');
  await al.tap('lyZMAssist', 'tab', 1);
  await al.tap('lyZMAssist', 'btnAssist');
  await shows(bo, 'lyZMAssist', 'txt', '1/5');
  for (const game of [al, bo]) await game.tap('lyZMAssist', 'btnClose');

  await bo.tap('lyZMMain', 'lyJMHongBao');
  await bo.tap('lyJMHongBao', 'tab', 1);
  await bo.tap('lyJMHongBao', 'packet');
  await bo.tap('lyJMHongBaoSendDetail', 'btnSend');
  await al.tap('lyZMMain', 'lyJMHongBao');
  await al.tap('lyJMHongBao', 'packet');
  await shows(al, 'lyJMHongBaoDetail', 'who', (await al.run('ownCharacter')).name);
}

it(
  'two people in two browsers befriend each other, and share a sect',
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

    await shareSect(al, bo, `S${suffix}`);
  },
  SLOW,
);
