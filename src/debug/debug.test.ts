/*
 * Plays the debug tools as a developer would, by tapping and typing in opened layers, and checks
 * the tips, the stored values and the account that result. The cases cover the board, the server
 * commands, the test battle's editor, the device settings and the inspection of nodes. Each of
 * them enters the game for itself, except the last, which needs just two bare nodes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { enter, isOpen, layer, me, open, screen, takeTips, until, type View } from '#play';
import { gd } from '@/game';
import { Node, Sprite } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { testCardsOf, testRoleOf, testSeed } from '@/battle/flow/local/testFightSetup';
import { gjsf } from '@/sdk/gjsf';
import { InspectionView } from './board/inspectionView';

afterEach(() => void vi.restoreAllMocks());

it('offers the board only in debug, and above the tutorial', async () => {
  await enter('rich', { home: true });
  expect(screen.has('btnBoard')).toBe(false);
  // The same check without this flag has just found no button, so the flag is what brings it.
  await enter('new', { home: true, arrange: () => gd.local.set('GAME_DEBUG', true) });
  const choose = async (caption: string) => {
    await screen.tap('btnBoard');
    await layer('lyDebugBoardMain').tapText(caption);
  };
  await choose('Skip login pop-ups');
  await choose('Skip login pop-ups');
  // Two flips give one tip of each kind and leave the switch as it was. Sorting makes the check
  // independent of the order.
  expect(takeTips().toSorted()).toEqual(['Off', 'On']);
  expect(gd.val('isGuiding')).toBe(true);
  await choose('Skip the guide');
  await until(() => !gd.val('isGuiding'));
  await choose('Hide the button');
  expect([screen.has('btnBoard'), isOpen('lyDebugBoardMain')]).toEqual([false, false]);
});

// The last column is the expected change of the account; null means that the command is refused
// and nothing changes.
it.each([
  ['rich', 'Set level', ['42'], { lv: 42 }],
  ['rich', 'Set level', ['999'], null],
  ['rich', 'Give goods', ['202', '5'], { xianYu: 100_000_005 }],
  // 1 is the id of an attribute.
  ['rich', 'Give goods', ['1', '5'], null],
  ['new', 'Set level', ['42'], null],
  ['new', 'Give goods', ['202', '5'], null],
] as const)('answers a %s account that sends "%s" with %j', async (account, command, args, change) => {
  await enter(account);
  const gm = await open('lyGMMain');
  // A copy is needed, because the live object could change in place and would then be compared
  // with itself.
  const before = structuredClone(me().view.userInfo);
  await gm.tapText(command);
  // The box after the last argument must be gone: a command with two arguments shows val1 and val2
  // but no val3.
  expect(gm.has(`val${args.length + 1}`)).toBe(false);
  for (const [index, text] of args.entries()) await gm.part(`val${index + 1}`).type(text);
  await gm.tap('btnSend');
  expect(takeTips().includes('ok')).toBe(!!change);
  expect(me().view.userInfo).toMatchObject(change ?? before);
});

async function run(side: View, button: 'load' | 'save', text: string) {
  await side.part('lbId').type(text);
  await side.tap(button);
  return takeTips();
}

it('edits the sides of the test battle and starts it again', async () => {
  await enter('rich');
  await (await open('lyDebugBoardMain')).tapText('Test battle');
  await until(() => screen.has('btnForm'));
  await screen.tap('btnForm');
  const panel = layer('lyFightTest');
  const [left, right] = [panel.part('panel_left'), panel.part('panel_right')];

  // The list has card 3101 twice, which blocks the start, and a card without a star at position 6,
  // which is left out as incomplete.
  await run(
    left,
    'load',
    '[{"id":3101,"lv":5,"star":3,"pos":2},{"id":3101,"lv":5,"star":3,"pos":5},{"id":4301,"lv":5,"pos":6}]',
  );
  await panel.tap('btn_fight');
  expect(takeTips()).toEqual(['A card may stand only once on a side']);
  await left.part('card-005 box1').type('4201');
  // Sets the level of the rows that have an id, so both remaining cards go from 5 to 30.
  await run(left, 'load', 'lv = 30');
  await run(left, 'load', 'seed=12345');
  await run(left, 'save', '7');
  expect(await run(right, 'load', '8')).toEqual(['No saved formation: 8']);
  expect(await run(right, 'load', '{oops')).toEqual(['Wrong input']);
  await run(right, 'load', '7');
  await panel.tap('btn_fight');

  const cards = [
    { id: 3101, lv: 30, star: 3, skill: 0, pos: 2 },
    { id: 4201, lv: 30, star: 3, skill: 0, pos: 5 },
  ];
  expect([testCardsOf(0), testCardsOf(1), testSeed()]).toEqual([cards, cards, 12345]);
  // The artifact was in the boxes when the panel opened. Loading a bare card list keeps it, and
  // saving under 7 carries it to the right side.
  expect(testRoleOf(1).shenqi).toEqual({ id: '1', lv: 10, star: 1 });
  expect([isOpen('lyFightTest'), fightMgr.isTest]).toEqual([false, true]);
});

it('stores the server and the account for the next login', async () => {
  await enter('rich');
  // Replaced so that the test can count the restart without leaving the layer.
  const restart = vi.spyOn(gjsf, 'backToLogin').mockImplementation(() => {});
  const panel = await open('lyXlsCache');
  await panel.part('ebHost').type('http://elsewhere');
  await panel.tap('xlsDebug');
  await panel.part('EditBox').type('tester');
  await panel.tapText('New account');
  const stored = ['host', 'XLS-DEBUG', 'ACCOUNT'].map((key) => gd.local.get(key, ''));
  expect([...stored, restart.mock.calls.length]).toEqual(['http://elsewhere', 'TRUE', 'tester', 1]);
});

it('inspects the properties that each node has', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const [root, child] = [new Node('root'), new Node('child')];
  root.width = 40;
  root.addChild(child);
  child.addComponent(Sprite).alpha = 9;
  // The child's width of 0 is kept, while the root, which has no Sprite, gets no entry for it.
  expect(new InspectionView(root).view('UI.width|Sprite.alpha')).toEqual({
    name: 'root',
    props: { UI: { width: 40 } },
    _childs: [{ name: 'child', props: { UI: { width: 0 }, Sprite: { alpha: 9 } } }],
  });
});
