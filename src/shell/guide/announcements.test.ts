import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
  enter,
  finishBattle,
  guideOffer,
  isOpen,
  layer,
  me,
  open,
  relogin,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  startBattle,
  tapOutside,
  until,
  wait,
} from '#play';
import { give } from '#realm/server/goods';
import { announcePoint, count } from '#realm/server/points';
import { EASY, useMode } from '@/battle/flow/testing';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { hasPrefab, prefabNames } from '@/engine/assets/prefabs';
import { input } from '@/engine/input/input';
import { overlaps } from '@/engine/math';
import { EResourceId, EXlsName, gui, gxls } from '@/game';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { HeadLayers } from '@/core/constants/layers';
import { commonMgr } from '../common/commonMgr';
import { uiLink } from '../links/uiLink';
import { EPointKey } from '../points/pointKeys';
import { sequenceLayerMgr, SequenceLayerPriority } from '../popUps/sequenceLayerMgr';
import { openGuide } from './runner/openGuide';
import { localGuideCtl } from './script/localGuideCtl';

const rows = <Name extends typeof EXlsName.FUNCTION_OPEN | typeof EXlsName.LINK_TABLE>(name: Name) =>
  Object.values(gxls.getter.getConfigByName(name) ?? {});
const linkOf = (id?: number) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id)!;
const BREATH_PILL = 1002;
const [ALCHEMY_GUIDE, SECT_GUIDE] = [120010, 120170];
const [BAG, TASKS] = [2005, 2007];
/** Stands for a guide that only tells the way, since the button may be hidden. */
const TOLD = 'told';
const ENTRANCES: Record<string, string> = {
  lyMakeMain: 'lyActivityBeginners',
  lyBZSMain: 'lySGZCMain',
  lyDYZSMain: 'lySGZCMain',
  lyXSRQMain: 'lySGZCMain',
  lySMCardDetail: TOLD,
  lyGouYuMain: TOLD,
  lyZMMain: 'lyZMSearch',
  lyGuildFight: 'lyZMSearch',
  lyJZJXMain: 'lyYYZCMain',
  lyShenYuanMain: 'lyYYZCMain',
  lyWMZBMain: 'lyYYZCMain',
  lyYFYKMain: 'lyYYZCMain',
  lyZMWarMain: 'lyZMSearch',
  lyQXMain: 'lyQXDifficulty',
  lyXLDCMain: 'lyLLArenaMain',
  lyXDZDMain: 'lyLLArenaMain',
};

const reachLevel = (lv: number) =>
  arrange((player) => {
    player.data.userInfo.lv = lv;
    player.notify({ userInfo: { lv } });
    announcePoint(player, 'actorLevel');
  });

interface Seen {
  banners: number;
  screens: string[];
}

/** Visits the main tabs until no guide waits any more, and returns the banners' count and the screens that guides led to. */
async function attend(): Promise<Seen> {
  const seen: Seen = { banners: 0, screens: [] };
  do
    for (const tab of HeadLayers) {
      if (uiLink.check(tab)) await screen.tap(`panel_bottom ${tab}`);
      const { length } = seen.screens;
      await answerAll(seen);
      expect(seen.screens.length - length, 'one guide for each visit').toBeLessThanOrEqual(1);
    }
  while (localGuideCtl.TriggerData.length);
  seen.screens.sort();
  return seen;
}

/** Taps through whatever comes up. */
async function answerAll(seen: Seen): Promise<void> {
  for (let quiet = 0; quiet < 3; quiet++) {
    await wait(1);
    expect(isOpen('lyNewSystem') && isOpen('lyGuide'), 'one at a time').toBe(false);
    if (!gui.getLayerCount()) continue;
    quiet = -1;
    if (isOpen('lyNewSystem')) {
      seen.banners++;
      await wait(1);
      await tapOutside();
    } else if (!isOpen('lyGuide')) {
      // The result of the level, or an offer.
      closeAll();
    } else if (layer('lyGuide').has('btnNode')) {
      await layer('lyGuide').tap('btnNode');
      seen.screens.push(...prefabNames().filter((name) => gui.isTopLayer(name)));
      await wait(3);
      closeAll();
    } else if (guideOffer()) {
      const finished = localGuideCtl.FinishTriggerData.length;
      await guideOffer()!.tap();
      if (localGuideCtl.FinishTriggerData.length > finished) seen.screens.push(TOLD);
    }
  }
}

it('each system is announced once when its link opens, and its guide leads there', { timeout: 240_000 }, async () => {
  await enter('new', { home: true, arrange: ({ data }) => (data.guide.juQing = { id: -1 }) });
  const links = rows(EXlsName.FUNCTION_OPEN).map(({ linkId }) => linkOf(linkId));
  const announced = (due: typeof links) => ({
    banners: due.length,
    screens: due.map(({ key }) => ENTRANCES[key] ?? key).sort(),
  });
  const [prompt, late] = [links.filter(({ openDay }) => !openDay), links.filter(({ openDay }) => openDay)];
  for (const level of [...new Set(prompt.map(({ para }) => Number(para)))].sort((a, b) => a - b)) {
    await reachLevel(level);
    const due = prompt.filter(({ para }) => Number(para) === level);
    expect(await attend(), `level ${level}`).toEqual(announced(due));
  }
  await reachLevel(100);
  await skip({ days: 30 });
  expect(await attend()).toEqual(announced(late));
  await relogin();
  expect(await attend()).toEqual({ banners: 0, screens: [] });
});

it('a guide never comes before its banner, which waits while a login shows other windows', async () => {
  await enter('new', {
    home: true,
    arrange({ data }) {
      data.guide.juQing = { id: -1 };
      data.userInfo.lv = 7;
      // Who comes back begins at home.
      data.visits.onlineMs = 60_000;
    },
  });
  sequenceLayerMgr.add({ layerName: 'lyMail', priority: SequenceLayerPriority.BEFOREDIALOG });
  await reachLevel(8);
  await until(() => isOpen('lyMail'), 5);
  for (let visits = 0; visits < 5 && !isOpen('lyNewSystem'); visits++) {
    closeAll();
    await screen.tap('panel_bottom lyLLMain');
    await wait(1);
    expect(isOpen('lyGuide')).toBe(false);
    await screen.tap('panel_bottom lyDFMain');
    await wait(1);
  }
  await tapOutside();
  await screen.tap('panel_bottom lyLLMain');
  await until(() => isOpen('lyGuide') && layer('lyGuide').has('btnNode'), 10);
});

it('whoever has found a new feature without its guide is not led there any more', async () => {
  await enter('new', {
    home: true,
    arrange(player) {
      startAtLevel(player, 30);
      player.data.guide = { juQing: { id: -1 }, trigger: player.data.guide.trigger.filter((id) => id !== SECT_GUIDE) };
    },
  });
  expect(localGuideCtl.TriggerData).toMatchObject([{ id: SECT_GUIDE }]);
  await open('lyZMMain');
  await until(() => isOpen('lyZMSearch'));
  closeAll();
  await screen.tap('panel_bottom lyDFMain');
  await until(() => isOpen('lyXSSevenLogin'));
  closeAll();
  await wait(3);
  expect([isOpen('lyGuide'), me().data.guide.trigger.includes(SECT_GUIDE)]).toEqual([false, true]);
});

it.each([
  ['a full cultivation', [[EResourceId.XIU_WEI, 500]], 'lyDZXLMain'],
  ['the main task', [], 'lyWJRenWu'],
] as const)('a player who hesitates gets a hint at %s', async (_name, goods, goal) => {
  await enter('new', { home: true, arrange: ({ data }) => (data.guide.juQing = { id: -1 }) });
  // The first task only asks for a level, and such tasks get no hint.
  renWuMgr.requestGlobalTaskReward(1101, EGlobalTaskType.MAIN);
  await wait();
  closeAll();
  await screen.tap('panel_bottom lyDFMain');
  await arrange((player) =>
    give(
      player,
      goods.map((entry) => [...entry]),
    ),
  );
  await screen.tap('panel_bottom lyWJMain');
  await until(() => layer('lyGuideLow').has('finger'), 10);
  input.press(layer('lyGuideLow').part('finger').node.worldPosition);
  input.release();
  await until(() => isOpen(goal), 10);
});

it.each([
  ['the first gifts', 'panel_bottom lyDFMain', 'lyActivityBeginners'],
  ['a good pill', 'btnDZXL', 'btnDY'],
] as const)('a new player gets a hint at %s', async (_name, door, target) => {
  await enter('new', { home: true, arrange: ({ data }) => (data.guide.juQing = { id: -1 }) });
  await arrange((player) => give(player, [[BREATH_PILL, 1]]));
  await wait(2);
  await screen.tap(door);
  await until(() => layer('lyGuideLow').has('finger'), 10);
  const { x, y } = screen.part(target).node.worldPosition;
  expect(layer('lyGuideLow').part('finger').node.worldPosition).toMatchObject({
    x: expect.closeTo(x),
    y: expect.closeTo(y),
  });
});

it('alchemy begins under Start, where its first recipe is, and leads on to the furnace', async () => {
  await enter('new', {
    home: true,
    arrange(player) {
      player.data.guide.juQing = { id: -1 };
      startAtLevel(player, 12);
    },
  });
  openGuide(ALCHEMY_GUIDE, EXlsName.GLOBAL_GUIDE);
  await until(() => isOpen('lyGuide') && layer('lyGuide').has('btnNode'), 10);
  await layer('lyGuide').tap('btnNode');
  await until(() => isOpen('lyActivityBeginners') && !isOpen('lyGuide'), 10);
  await layer('lyActivityBeginners').tapText('Claim');
  while (gui.getLayerCount()) {
    closeAll();
    await wait(1);
  }
  await screen.tap('panel_bottom lyWJMain');
  await wait(3);
  await screen.tap('panel_bottom lyDFMain');
  await until(() => isOpen('lyGuideLow') && layer('lyGuideLow').has('finger'), 10);
  input.press(layer('lyGuideLow').part('finger').node.worldPosition);
  input.release();
  await until(() => isOpen('lyMakeMain'), 5);
});

it('a smaller opening gets a notice that leads there, and no notice doubles a banner', async () => {
  await enter('new', {
    home: true,
    arrange: (player) => {
      skipGuides(player);
      startAtLevel(player, 4);
    },
  });
  expect(rows(EXlsName.LINK_TABLE).filter(({ notice, functionPrep }) => notice && functionPrep)).toEqual([]);
  await wait(3);
  closeAll();
  await reachLevel(5);
  closeAll();
  await until(() => screen.has('lyCommonUITopNotice banner') && screen.textOf('banner title') === '[Trials] Open', 30);
  await wait();
  closeAll();
  await screen.tap('lyCommonUITopNotice banner');
  await until(() => screen.has('lyLLClimbingTower'), 5);
});

it('one notice tells of all that a jump of levels has unlocked', async () => {
  await enter('rich', { home: true });
  closeAll();
  commonMgr.clearNoticeMsg();
  for (const link of [BAG, TASKS]) commonMgr.noticeUI(link);
  await until(() => screen.has('lyCommonUITopNotice banner'), 5);
  expect(['title', 'desc'].map((name) => screen.textOf(`banner ${name}`))).toEqual(['2 new features', 'Bag, Tasks']);
  expect(commonMgr.noticeMsgCount).toBe(0);
});

it('a notice waits for the home, where it hides neither buttons nor money', async () => {
  await enter('rich', { home: true });
  closeAll();
  const isNoticeUp = () => screen.has('lyCommonUITopNotice banner');
  await open('lyBag');
  commonMgr.clearNoticeMsg();
  await arrange((player) => count(player, EPointKey.CARD_UPGRADE, 3));
  await wait(5);
  expect(isNoticeUp()).toBe(false);
  closeAll();
  await until(isNoticeUp, 5);
  expect(screen.textOf('banner desc')).toContain('Raise cards by 3 levels');
  await wait();
  const notice = screen.part('lyCommonUITopNotice banner').node.worldBounds();
  const neighbours = ['pfUserMsgTitle', 'money201', 'pfDailyTips', 'pfNotifyBtns', 'contentLeft', 'contentRight'];
  const covered = neighbours.filter((name) => overlaps(notice, screen.part(name).node.worldBounds()));
  expect(covered).toEqual([]);
});

it('a notice gives way to a guide or a battle, and returns afterwards', async () => {
  await enter('rich', { home: true });
  closeAll();
  const isNoticeUp = () => screen.has('lyCommonUITopNotice banner');
  commonMgr.clearNoticeMsg();
  commonMgr.noticeXkrq(0);
  await until(isNoticeUp, 5);
  openGuide(ALCHEMY_GUIDE, EXlsName.GLOBAL_GUIDE);
  await until(() => isOpen('lyGuide') && layer('lyGuide').has('btnNode'), 5);
  expect(isNoticeUp()).toBe(false);
  await layer('lyGuide').tap('btnNode');
  closeAll();
  await until(() => isNoticeUp() && screen.textOf('banner title') === '[Void invasion]', 5);

  useMode(EFightType.TASK);
  await startBattle(EFightType.TASK, { monsterTeam: EASY });
  expect(isNoticeUp()).toBe(false);
  await (await finishBattle()).tap('btnClose');
  await until(isNoticeUp, 5);
});

it('no reward is promised for a system that is not built', async () => {
  await enter('new');
  expect(rows(EXlsName.LINK_TABLE).filter(({ functionPrep, key }) => functionPrep && !hasPrefab(key))).toEqual([]);
});
