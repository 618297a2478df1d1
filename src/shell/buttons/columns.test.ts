import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { closeAll, enter, isOpen, screen, skip, startAtLevel, wait } from '#play';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { EMgr, gmgr } from '@/game';
import { activityNormal } from '@/activities/normal/activityNormal';
import { ETaskType } from '@/social/tasks/taskTypes';
import { redPointMgr } from '../redPoints/redPointMgr';
import { Label } from '@/ui';
import { PfMainUIBtns } from './pfMainUIBtns';

const [HOME, WORLD] = [0, 2];

/** A phone of 360 by 640 points. */
beforeEach(() => {
  const before = game.visibleSize;
  game.visibleSize = { width: 720, height: 1280 };
  onTestFinished(() => void (game.visibleSize = before));
});

afterEach(() => void vi.restoreAllMocks());

/** The buttons beside the first stack of a column. */
function extraButtons(column: string): string[] {
  const shown = screen.node.search(column)!.children.filter(({ active }) => active);
  return shown.filter(({ x }) => x !== shown[0]!.x).map(({ name }) => name);
}

it('the columns hold the buttons of every week on a short screen', async () => {
  // Most activities return after four weeks. These are the fullest days of four weeks that have all of them.
  const days = [33, 40, 47, 54];
  await enter('new', { home: true, day: days[0], arrange: (player) => startAtLevel(player, 99) });
  // By then the player has claimed the rewards of the first steps and of the first seven logins.
  vi.spyOn(gmgr.get(EMgr.REN_WU), 'getRWItemsAllFinish').mockImplementation((type) => type === ETaskType.NEW_FU_LI);
  vi.spyOn(activityNormal, 'sevenLogin').mockReturnValue({ day: 7, receivedIds: [1, 2, 3, 4, 5, 6, 7] });
  const panel = screen.node.search('pfMainUIRoot')!.getComponent(PfMainUIBtns)!;
  const extra: [day: number, tab: number, buttons: string[]][] = [];
  for (const day of days) {
    if (day > days[0]!) await skip({ days: 7 });
    for (const tab of [WORLD, HOME]) {
      panel.holdType = tab;
      const buttons = ['contentLeft', 'contentRight'].flatMap(extraButtons);
      if (buttons.length) extra.push([day, tab, buttons]);
    }
  }
  expect(extra).toEqual([]);
});

it('extra stacks leave the buildings in reach', async () => {
  await enter('rich', { home: true });
  closeAll();
  const columns = screen.node.search('pfMainUIRoot')!.getComponent(PfMainUIBtns)!['columns'];
  for (const [index, name] of ['contentLeft', 'contentRight'].entries()) {
    // More than any player has had at once.
    for (const button of screen.node.search(name)!.children) {
      if (extraButtons(name).length < 6) button.active = true;
      columns[index]!.arrange();
    }
    expect(extraButtons(name)).toHaveLength(6);
  }
  for (const building of ['lyDFRecruit', 'lyDFGuanShenTai', 'lyZMMain', 'lyMakeMain'] as const) {
    await screen.tap(`valley ${building}`);
    expect(isOpen(building)).toBe(true);
    closeAll();
  }
});

it('the countdown of the void invasion is green, whether the button has news or not', async () => {
  await enter('rich', { home: true, at: '2027-03-03T12:05' });
  await screen.tap('panel_bottom lyWJMain');
  await wait(1.5);
  expect(screen.part('lyActivityXKRQ lb_time').node.getComponent(Label)!.color).toBe('#65f63e');
});

it('one button at a time is lit as the next thing to do, and those without news are dim', async () => {
  await enter('rich', { home: true });
  closeAll();
  const ringOf = (name: string) => screen.node.search(name)!.childByName('icon')!.getComponent(Sprite)!.frame;
  const rings = () => ['lyActivityBeginners', 'lyRWMain', 'lyGLMain'].map(ringOf);
  await wait(1.5);
  expect(rings()).toEqual(['ui:round-next', 'ui:round', 'ui:round-quiet']);
  redPointMgr.setEnable('lyActivityBeginners', false);
  await wait(1.5);
  expect(rings()).toEqual(['ui:round-quiet', 'ui:round-next', 'ui:round-quiet']);
  redPointMgr.setEnable('lyActivityBeginners', true);
});
