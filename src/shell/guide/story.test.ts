import { expect, it, onTestFinished } from 'vitest';
import {
  arrange,
  enter,
  finishBattle,
  guideOffer,
  isOpen,
  layer,
  loseNextReply,
  me,
  relogin,
  requestsTo,
  screen,
  tapOutside,
  until,
  wait,
} from '#play';
import { pay } from '#realm/server/goods';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { FRAME_TIME, game } from '@/engine/game';
import { gd, gui } from '@/game';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuProto } from '@/social/tasks/taskEvents';

import { guideMgr } from './guideMgr';
import { GuideProto } from './guideTypes';
import { isUnderWay } from './runner/screens';

const FIRST_TALK = 11;
const [LAMP, NEXT_CHAPTER] = [1104, 1201];
/** Seconds that a player takes for each line. */
const READING = 4;
const LANTERN = 1101;
const LONG = { timeout: 240_000 };

/** Plays the story to its end. `atLine` runs once for each line, before the player taps. */
async function follow(
  atLine?: (id: number) => unknown,
  { watch = false, isOver = (): boolean => false } = {},
): Promise<void> {
  const seen = new Set<number>();
  const end = gd.sysTs + 20 * 60_000;
  await until(() => isOpen('lyGuide'), 5);
  while (!isOver() && (me().data.guide.juQing.id !== -1 || isOpen('lyGuide'))) {
    const { id = 0 } = guideMgr.juQing;
    if (gd.sysTs > end) throw new Error(`The story is stuck at line ${id}: ${screen.text}`);
    if (!watch && !isOpen('lyDilog')) playback.director?.over(false);
    if (!guideOffer()) await wait(0.25);
    else if (seen.has(id)) await guideOffer()!.tap();
    else {
      seen.add(id);
      await atLine?.(id);
    }
  }
}

function achievements() {
  const { cards, formations, userInfo } = me().data;
  return {
    cards: cards.length,
    team: formations[1]!.length,
    hasRaisedCard: cards.some(({ lv }) => lv > 1),
    hasAdvanced: userInfo.lv > 1,
    task: renWuMgr.getMainTaskData()[0]?.id,
  };
}
const EVERYTHING = { cards: 14, team: 6, hasRaisedCard: true, hasAdvanced: true, task: LAMP };

/** Taps the main task and whatever that opens, until the first chapter is over. */
async function finishChapter(): Promise<void> {
  for (let taps = 0; achievements().task! < NEXT_CHAPTER; taps++) {
    if (taps > 20) throw new Error(`The chapter is stuck: ${screen.text}`);
    await wait(READING);
    const dialog = (['lyFightSuccess', 'lyShowReward', 'lySMCardUpStarResult'] as const).some(isOpen);
    await (guideOffer()?.tap() ??
      (dialog ? tapOutside() : screen.tap(isOpen('lyWJRenWu') ? 'sheet btn' : 'btnWJContent')));
    await until(() => !isUnderWay() || isOpen('lyFightSuccess'));
  }
}

it.each(['en', 'zh'] as const)(
  'in ten minutes a reader draws, fights, grows and ends a chapter (%s)',
  LONG,
  async (language) => {
    await enter('new', { home: true, language });
    const [began, power] = [gd.sysTs, me().data.userInfo.ce];
    const battleSeconds: number[] = [];
    const stopwatch = () => {
      if (!gui.checkLayer('lyFight') || fightMgr.hasResultLayer) return;
      const battle = requestsTo('main.fightHandler.prepare').length;
      battleSeconds[battle] = (battleSeconds[battle] ?? 0) + FRAME_TIME;
    };
    game.on('after-update', stopwatch);
    onTestFinished(() => void game.off('after-update', stopwatch));

    await follow(() => wait(READING), { watch: true });
    expect(achievements()).toEqual(EVERYTHING);
    expect(me().data.userInfo.ce).toBeGreaterThan(2 * power);
    await finishChapter();
    expect((gd.sysTs - began) / 60_000).toBeLessThan(10);
    // The dream needs no request, so it has the first place. The other two depend on the cards that were drawn.
    const [, thief, boss] = battleSeconds;
    expect(thief! + boss!).toBeLessThan(90);
  },
);

const ACTIONS = [
  'main.cardHandler.recurit',
  'main.cardHandler.setFormation',
  'main.cardHandler.lvUp',
  'main.userHandler.userLvBreak',
  'main.fightHandler.prepare',
  'main.fightHandler.reward',
  RenWuProto.GLOBALTASK_REWARD,
  RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS,
  'world.worldHandler.doEvent',
] as const;

const mishaps: [string, (id: number) => unknown][] = [
  ['a reload at every line', () => relogin()],
  [
    'a reload between the confirmation of every tap and its effect',
    async (id) => {
      if (layer('lyGuide').has('btnNode')) await arrange(({ data }) => (data.guide.juQing = { id }));
      await relogin();
    },
  ],
  ['a lost reply to every confirmation', () => loseNextReply(GuideProto.GUIDENEXT)],
  ['a lost reply to every kind of action', (id) => id === FIRST_TALK && ACTIONS.forEach(loseNextReply)],
];

it.each(mishaps)('the story leaves nothing out after %s', LONG, async (_name, atLine) => {
  await enter('new', { home: true });
  await follow(atLine);
  expect(achievements()).toEqual(EVERYTHING);
});

it('the story repeats nothing for a player who has done it all', LONG, async () => {
  await enter('new', { home: true });
  await follow();
  await arrange(({ data }) => (data.guide.juQing = { id: 0 }));
  await relogin();
  await follow();
  expect(achievements()).toEqual(EVERYTHING);
});

it('a player without lanterns still wins the first battle', LONG, async () => {
  await enter('new', { home: true, arrange: (player) => pay(player, [[LANTERN, 10]]) });
  await follow();
  expect(achievements()).toEqual({ ...EVERYTHING, cards: 4, team: 4 });
});

it.each([2, 3, 4])(
  'the story ends for a player who skips at every line whose id divides by %i',
  LONG,
  async (divisor) => {
    await enter('new', { home: true });
    await follow((id) => id > 10 && id % divisor === 0 && layer('lyGuide').tap('btnClose'));
  },
);

it.each([
  ['every step', /./, /make a wick|wick grass|I smell trouble|The oil is back|reward for the oil|That fight/],
  ['the gathering', /a favour to ask/, /make a wick|wick grass|no dream|The oil is back|reward for the oil/],
  ['the first battle', /no dream/, /The oil is back|reward for the oil/],
])('a player who skips %s hears nothing that has not happened', LONG, async (_what, skipped, untrue) => {
  await enter('new', { home: true, language: 'en' });
  const spoken: string[] = [];
  await follow(async (id) => {
    const { text } = layer('lyGuide');
    spoken.push(text);
    if (id > 10 && skipped.test(text)) await layer('lyGuide').tap('btnClose');
  });
  expect(spoken.join()).toMatch('Awake at last?');
  expect(spoken.join()).toMatch(skipped);
  expect(spoken.join()).not.toMatch(untrue);
});

it('a player who skips the dream and a step during its battle hears and wins no less', LONG, async () => {
  await enter('new', { home: true, language: 'en' });
  await until(() => fightMgr.fighting, 10);
  await layer('lyGuide').tap('btnClose');
  const spoken: string[] = [];
  const listen = async () => void spoken.push(layer('lyGuide').text);
  await follow(listen, { isOver: () => fightMgr.fighting && spoken.some((text) => /no dream/.test(text)) });
  await wait(8);
  expect(isOpen('lyDilog')).toBe(false);
  await layer('lyGuide').tap('btnClose');
  await (await finishBattle()).tap('btnClose');
  await follow(listen);
  expect(spoken.join()).toMatch(/reward for the oil/);
  expect(achievements()).toEqual(EVERYTHING);
});
