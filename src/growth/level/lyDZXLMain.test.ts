import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { BREAK_PILL, HOUR_PILL } from '#content/growth/cultivation/pills';
import { gui } from '@/game';
import { input } from '@/engine/input/input';
import { EStatusCode } from '@/core/constants/statusCode';
import { UserProto } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { redPointFunction } from '@/shell/redPoints/redPointRules';
import { additionalMgr } from '../additional/additionalMgr';
import { AdditionalProto } from '../additional/additionalTypes';

const ROOT_PILL = 1001;

async function closePopUps(): Promise<void> {
  do {
    gui.closeLayer('all');
    await wait(2);
  } while (gui.getLayerCount());
}

it('one tap goes as far as the cultivation reaches, and one result tells of it', async () => {
  // The test account has no tutorial to wait for.
  await enter('rich', {
    home: true,
    arrange({ data }) {
      Object.assign(data.userInfo, { lv: 1, xiuWei: 50 });
      data.bag = { prop: [{ id: ROOT_PILL, num: 5 }] };
    },
  });
  await closePopUps();
  await screen.tap('panel_bottom lyXLMain');
  await screen.tap('btnTuPo');
  expect(takeTips()).toContain('You cannot face a tribulation now');
  await screen.tap('btnDaZuo');
  const meditation = layer('lyDZXLMain');
  expect(meditation.textOf('bar')).toBe('31% (50/160)');
  await meditation.tap('btnLvShow');
  const path = layer('lyLvShow');
  expect([path.part('realm', 'Breath').has('here'), path.part('realm', 1).has('lock')]).toEqual([true, true]);
  await path.tap('btnClose');

  await meditation.tap('btnDY');
  await meditation.tap('pills pfItem');
  await meditation.tap('pills pfItem');
  await meditation.tap('btnDYClose');
  refuseNext(UserProto.LV_BREAK, EStatusCode.NOT_OPEN);
  await meditation.tap('btnBreak');
  expect(userMgr.lv).toBe(1);
  await meditation.tap('btnBreak');
  expect([me().view.userInfo.lv, userMgr.xiuWei]).toEqual([4, 220]);
  await wait(1);
  expect(layer('lySMCardUpStarResult').text).toContain('Breath 1 Breath 4');
  expect(requestsTo(UserProto.LV_BREAK)).toHaveLength(2);
});

it('the daily limit holds back ordinary pills but not the paid one', async () => {
  await enter('new', { arrange: (player) => give(player, [[HOUR_PILL, 1]]) });
  await arrange((player) => count(player, 'xiuWeiDan', 6));
  takeTips();
  const meditation = await open('lyDZXLMain', { idx: 1 });
  await meditation.tap('pills pfItem', 1);
  expect([takeTips(), amountOf(me(), ROOT_PILL)]).toEqual([['No more of these pills today'], 5]);
  await meditation.tap('pills pfItem', 0);
  expect(userMgr.xiuWei).toBe(360 * 26);
});

it("a tap beside the pills and the phone's Back button close them, but not the screen", async () => {
  await enter('rich');
  const meditation = await open('lyDZXLMain', { idx: 1 });
  const state = () => [meditation.has('sheet'), isOpen('lyDZXLMain')];
  await meditation.tap('topClick');
  expect(state()).toEqual([false, true]);
  await meditation.tap('btnDY');
  input.emit('back');
  await wait();
  expect(state()).toEqual([false, true]);
});

it('both roads to the tribulation ask for the trials, whose rewards are then reset', async () => {
  await enter('rich', {
    arrange({ data }) {
      Object.assign(data.userInfo, { lv: 10, xiuWei: 5000 });
      data.bag = {};
      data.point = {};
    },
  });
  const threshold = await open('lyXLTuPo');
  expect([threshold.textOf('want'), threshold.textOf('reason')]).toEqual([
    'Storm pearl 0/1',
    'Claim this realm’s tasks first: 0/4',
  ]);
  await threshold.tap('want');
  expect(isOpen('lyDZXLMain')).toBe(true);
  gui.closeLayer('lyDZXLMain');
  await arrange((player) => give(player, [[BREAK_PILL, 1]]));
  await threshold.tap('btnUpgrade');
  await layer('lyXLTuPo').tap('btnBack');
  const meditation = await open('lyDZXLMain');
  await meditation.tap('btnBreak');
  expect(takeTips()).toEqual(Array(2).fill('Complete the tasks around you first'));

  await arrange((player) => (['cardLevel', 'xiuWeiDan', 'loginDay'] as const).forEach((key) => count(player, key, 5)));
  await meditation.tap('btnBreak');
  expect(takeTips()).toEqual(['Claim the rewards of all four tasks first']);
  for (const index of [0, 1, 2, 3]) {
    await meditation.tap(`slot${index}`);
    gui.closeLayer('lyShowReward');
    await wait(0.5);
  }
  expect([amountOf(me(), BREAK_PILL), redPointFunction.lyXLMain_lyXLTuPo!()]).toEqual([2, true]);

  await meditation.tap('btnBreak');
  await alert.confirm();
  await until(() => !isOpen('lyXLDuJie'));
  await wait(0.5);
  expect([userMgr.lv, amountOf(me(), BREAK_PILL), additionalMgr.getXLreceivedPoints()]).toEqual([11, 1, []]);
  expect(requestsTo(UserProto.LV_BREAK)).toHaveLength(1);
});

it('shows the price of a tribulation to a player who lacks the stones for it', async () => {
  await enter('rich', {
    arrange({ data }) {
      Object.assign(data.userInfo, { lv: 40, xiuWei: 1_000_000, xianShi: 650 });
      data.cultivation.receivedPoints = [true, true, true, true];
    },
  });
  await (await open('lyDZXLMain')).tap('btnBreak');
  const price = layer('lyXLTuPo');
  expect(price.text).toContain('Spirit stones 650/80K');
  await price.tap('btnUpgrade');
  expect(takeTips()).toEqual(['Not enough: Spirit stones']);
});

it.each(['arrives', 'is lost'])('a tribulation ends in the result of the new level when its reply %s', async (fate) => {
  await enter('new', {
    home: true,
    arrange(player) {
      startAtLevel(player, 10);
      skipGuides(player);
      player.data.userInfo.xiuWei = 5000;
      player.data.cultivation.receivedPoints = [true, true, true, true];
    },
  });
  await arrange((player) => give(player, [[BREAK_PILL, 1]]));
  await closePopUps();
  await screen.tap('panel_bottom lyXLMain');
  await screen.tap('btnTuPo');
  if (fate === 'is lost') loseNextReply(UserProto.LV_BREAK);
  await layer('lyXLTuPo').tap('btnUpgrade');
  await until(() => !isOpen('lyXLDuJie'));
  await wait(1);
  expect(layer('lySMCardUpStarResult').text).toContain('Level up');
});

it('gains follow the saved time, whatever the reloads', async () => {
  await enter('rich', { home: true });
  gui.closeLayer('all');
  const { calcTs } = me().view.cultivation;
  const before = userMgr.xiuWei;
  const earned = () =>
    ((me().view.cultivation.calcTs - calcTs) / 10_000) * additionalMgr.getXiuWeiTimes().cultivationSpeed;
  await open('lyDZXLMain');
  await wait(13);
  expect(requestsTo(AdditionalProto.CALC_XIULIAN)).toHaveLength(1);
  expect(userMgr.xiuWei).toBeGreaterThan(before);

  await open('lyBag');
  gui.closeLayer('lyDZXLMain');
  await skip({ hours: 8 });
  await wait(7);
  expect(requestsTo(AdditionalProto.CALC_XIULIAN)).toHaveLength(1);
  gui.closeLayer('all');
  await relogin();
  await relogin();
  expect(me().view.cultivation.calcTs - calcTs).toBeGreaterThan(8 * 3_600_000);
  expect(userMgr.xiuWei - before).toBe(earned());
});

it('a tribulation whose reply is lost raises the level once, and the screen shows it', async () => {
  await enter('rich', {
    arrange({ data }) {
      Object.assign(data.userInfo, { lv: 10, xiuWei: 1_000_000 });
      data.cultivation.receivedPoints = [true, true, true, true];
    },
  });
  await arrange((player) => give(player, [[BREAK_PILL, 1]]));
  const meditation = await open('lyDZXLMain');
  await meditation.tap('btnBreak');
  loseNextReply(UserProto.LV_BREAK);
  await alert.confirm();
  await until(() => !isOpen('lyXLDuJie'));
  await wait(3);
  expect([me().view.userInfo.lv, userMgr.lv]).toEqual([11, 11]);
  expect([meditation.textOf('level').slice(0, 5), meditation.has('duJie')]).toEqual(['Lv 11', false]);
});
