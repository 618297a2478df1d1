import { afterEach, expect, it, vi } from 'vitest';
import { arrange, closeAll, enter, hasDot, screen, skip, skipGuides, startAtLevel, until, wait } from '#play';
import { EMgr, eventDispatcher, gmgr, gxls } from '@/game';
import { Label, part, Sprite } from '@/ui';
import { activityMgr } from '@/activities/activityMgr';
import { userMgr } from '@/player/userMgr';
import { mainButtonOf } from './mainButtons';

const button = (name: string) => screen.node.search(name)!;

async function enterIdle(during?: string): Promise<void> {
  await enter('rich', { home: true, during });
  closeAll();
}

afterEach(() => void vi.restoreAllMocks());

it("the godcard's button shows the icon of its theme, and goes when the turn ends", async () => {
  await enterIdle('shenKa');
  const { faces } = mainButtonOf('lyShenKaChallenge')!;
  expect(part(button('lyShenKaChallenge'), 'picture', Sprite).frame).toBe(faces![1]);
  await skip({ days: 8 });
  expect(button('lyShenKaChallenge').active).toBe(false);
});

it('the online reward counts down to its next row, then shows zero and a red dot until it is claimed', async () => {
  await enterIdle();
  await screen.tap('panel_bottom lyWJMain');
  await until(() => button('lyWJMain'), 5);
  const time = (userMgr.onlineMs + 3000) / 60_000;
  Object.assign(gxls.getter.xlsConfig, { onlineReward: { 1: { id: 1, time } } });
  const claim = (receivedIds: number[]) =>
    activityMgr.notify('', { normalActivity: { onlineReward: { receivedIds } } });
  const state = () => [part(button('lyXSOnlineReward'), 'lb_time', Label).text, hasDot('lyXSOnlineReward')];
  claim([]);
  expect(state()).toEqual(['00:00:03', false]);
  await wait(5);
  expect(state()).toEqual(['00:00:00', true]);
  claim([1]);
  expect(button('lyXSOnlineReward').active).toBe(false);
});

it('the limited offers lose their button when nothing is left to buy', async () => {
  await enterIdle();
  expect(button('lyXSTH').active).toBe(true);
  const recharge = gmgr.get(EMgr.CHONG_ZHI);
  const soldOut = { ...recharge.getRecordInfoByPayId(0), num: 99 };
  vi.spyOn(recharge, 'getRecordInfoByPayId').mockReturnValue(soldOut);
  eventDispatcher.dispatchEvent('main-buttons-refresh', ['lyXSTH']);
  expect(button('lyXSTH').active).toBe(false);
});

it('the festival has its button as soon as the player has reached its level', async () => {
  await enter('new', {
    during: 'dxjrhd',
    home: true,
    arrange(player) {
      startAtLevel(player, 32);
      skipGuides(player);
    },
  });
  closeAll();
  expect(screen.has('lyFestivalActivityMain')).toBe(false);
  await arrange((player) => {
    player.data.userInfo.lv = 33;
    player.notify({ userInfo: { lv: 33 } });
  });
  expect(screen.has('lyFestivalActivityMain')).toBe(true);
});
