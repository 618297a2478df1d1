/*
 * Plays through the opening activities as a player meets them: the banner on the main screen, the
 * list behind it and the feature notices. Time and config are moved to reach the moments at which
 * an entry ends or a feature is held back.
 */
import { expect, it, onTestFinished } from 'vitest';
import {
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  screen,
  skip,
  startAtLevel,
  tapOutside,
  until,
  wait,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { EResourceId, EStatusCode, EXlsName, gxls } from '@/game';
import { part } from '@/ui';
import { PageView } from '@/engine/widgets/pageView';
import { ActivityProto } from '../activityProto';
import { FuncNoticeProto } from '@/shell/openings/openingEvents';

/**
 * The LINK_TABLE id of the feature whose opening day is changed below.
 */
const TOWER = 1001;

// Reaching page 0 after page 1 shows that paging wraps around. The drag has to turn the page
// without counting as a tap, so the list must still be closed afterwards.
it('turns its pages by itself and by hand, and leads to the feature notices, whose rewards put out the dot', async () => {
  await enter('rich', { home: true, arrange: (player) => ask(player, ActivityProto.FANLI_REWARD) });
  closeAll();
  const banner = screen.part('pfActivityBanner');
  const pages = part(banner.node, 'pw', PageView);
  await until(() => pages.currentPage === 1);
  await until(() => pages.currentPage === 0);
  await wait(0.5);
  await banner.drag({ x: -120 });
  expect([pages.currentPage, isOpen('lyNewServerActivities')]).toEqual([1, false]);
  expect([hasDot('lyNewServerActivities'), hasDot('lyWJMain_lyFuncNoticeReward')]).toEqual([true, true]);

  // The same title is tapped twice, because a banner page opens only the list, and the list's card
  // opens the notices. The reply to the last claim is lost, yet the buttons and the dot still have
  // to go.
  await banner.tapText('The road ahead');
  await layer('lyNewServerActivities').tapText('The road ahead');
  const notices = layer('lyFuncNotice');
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await notices.tap('btnClaim');
  expect(amountOf(me(), EResourceId.XIAN_YU)).toBe(jade + 20);
  await wait(1);
  await tapOutside();
  loseNextReply(FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD);
  await notices.tap('btnAll');
  await until(() => !notices.has('btnClaim') && !hasDot('lyWJMain_lyFuncNoticeReward'));
});

// The activity ends 3 days after the server's opening, so an hour past that `runningBanners`
// leaves it out.
it("lists a timed activity for its days from the server's opening", async () => {
  await enter('new');
  gxls.getter.xlsConfig.activityPara!.serverGiftContinue = { id: 'serverGiftContinue', content: 3 };
  const list = await open('lyNewServerActivities');
  expect(list.part('banner', 'Opening gifts').textOf('countdown')).toContain('Time left');
  await skip({ days: 3, hours: 1 });
  expect(list.text).not.toContain('Opening gifts');
});

// Day 9999 is out of reach, so the notice counts server days instead of the player's own progress.
// The claim goes straight to the server, which must refuse it without help from the screen.
it('names the server day that a feature waits for, and keeps its reward until then', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 8) });
  const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, TOWER)!;
  const { openDay } = link;
  link.openDay = 9999;
  onTestFinished(() => void (link.openDay = openDay));
  expect((await open('lyFuncNotice')).text).toContain('Opens on server day 9999');
  expect(ask(me(), FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD, { ids: [TOWER] }).rc).toBe(EStatusCode.INVALID_PARAM);
});
