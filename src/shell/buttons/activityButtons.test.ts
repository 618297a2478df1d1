import { afterEach, expect, it, vi } from 'vitest';
import { closeAll, enter, hasDot, screen, until, wait } from '#play';
import { EMgr, eventDispatcher, gd, gmgr, gxls } from '@/game';
import { Label, part, Sprite } from '@/ui';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { activityMgr } from '@/activities/activityMgr';
import { ETemplateActivity } from '@/core/constants/activities';
import { userMgr } from '@/player/userMgr';
import { sequenceLayerMgr } from '../popUps/sequenceLayerMgr';
import { mainButtonOf } from './mainButtons';

// A button needs its layer, so these count as built.
vi.mock('@/engine/assets/prefabs', async (original) => {
  const real = await original<typeof import('@/engine/assets/prefabs')>();
  return {
    ...real,
    hasPrefab: (name: string) => ['lyShenKaChallenge', 'lyXSOnlineReward'].includes(name) || real.hasPrefab(name),
  };
});

const button = (name: string) => screen.node.search(name)!;

async function enterIdle(during?: string): Promise<void> {
  await enter('rich', { home: true, during });
  closeAll();
}

afterEach(() => void vi.restoreAllMocks());

it("a changed template activity offers the festival's window and picks the challenge's icon", async () => {
  await enterIdle('shenKa');
  const managers: Partial<Record<EMgr, object>> = {
    [EMgr.FESTIVAL_ACTIVITY]: { festivalActivityAlert: { isShowPopWindow: () => true, isPopWindow: true } },
    [EMgr.TEMPLATEACTIVITY]: {
      getActivityIdByType: (type: ETemplateActivity) => 100 + type,
      getActivityInfoByActivityId: () => ({ startTs: 1, endTs: gd.sysTs + 60_000 }),
      getActivityIdsByName: () => ({ subId: 1 }),
    },
  };
  const get = gmgr.get.bind(gmgr);
  vi.spyOn(gmgr, 'get').mockImplementation((key) => (managers[key] ?? get(key)) as never);
  Object.assign(gxls.getter.xlsConfig, { templateSubActivity: { 1: { id: 1, bg: 2 } } });
  const add = vi.spyOn(sequenceLayerMgr, 'add').mockReturnValue();
  const change = (type: ETemplateActivity) =>
    eventDispatcher.dispatchEvent(TemplateActivityEvent.CHANGE_INFO, { ids: [100 + type] });

  change(ETemplateActivity.SHEN_KA);
  expect(part(button('lyShenKaChallenge'), 'picture', Sprite).frame).toBe(mainButtonOf('lyShenKaChallenge')!.faces![1]);
  expect(add).not.toHaveBeenCalled();
  change(ETemplateActivity.DXJRHD);
  expect(add.mock.calls).toMatchObject([[{ layerName: 'lyFestivalActivityPopWindow' }, true]]);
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
