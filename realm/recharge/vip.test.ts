import { expect, it } from 'vitest';
import { EResourceId } from '@/core/constants/goods';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import { FuLiProto } from '@/recharge/welfare/fuLiTypes';
import { treeTermsOf } from '@/recharge/welfare/welfareRules';
import { amountOf, give } from '../server/goods';
import type { Player } from '../server/player';
import { ask, newPlayer, openTestRealm } from '../server/testing';

const { XIAN_SHI, XIAN_YU, XIU_WEI, LING_QI } = EResourceId;
const HOUR_MS = 3_600_000;

function timesUntilRefused(request: () => { rc: number }): number {
  let times = 0;
  while (times < 100 && request().rc === EStatusCode.SUCCESS) times++;
  return times;
}

/** The player's allowances from each system that a VIP line names. */
function allowancesOf(player: Player) {
  const { realm } = player;
  const travel = (hours: number, item: number) => {
    realm.transact(() => void (player.data.godTravel.receivedTs = realm.now() - hours * HOUR_MS));
    const { reward = [] } = ask(player, 'world.worldHandler.getShenYouInfo', {}).data!;
    return reward.find(({ id }) => id === item)?.num ?? 0;
  };
  const restocks = (shopId: EShopId) => timesUntilRefused(() => ask(player, 'main.shopHandler.refresh', { shopId }));
  const stones = amountOf(player, XIAN_SHI);
  const [rate = 1] = ask(player, FuLiProto.DRAW_YU_SHU, { num: 1 }).data!.rates!;
  const { base } = treeTermsOf(player.view.userInfo.lv, {}, realm.now());
  return {
    treeBonus: amountOf(player, XIAN_SHI) - stones - rate * base,
    travelStones: travel(1, XIAN_SHI),
    travelCultivation: travel(1, XIU_WEI),
    travelSpirit: travel(1, LING_QI),
    travelHours: Math.round(travel(100, XIU_WEI) / travel(1, XIU_WEI)),
    weaponRestocks: restocks(EShopId.SHOP10),
    soilRestocks: restocks(EShopId.SHOP14),
    resourceRuns: timesUntilRefused(() => ask(player, 'main.fuBenHandler.saoDangResource', { id: 101 })),
  };
}

it('gives a higher VIP level more in every system that the VIP page names', async () => {
  const { realm, stop } = await openTestRealm();
  const [plain, top] = [0, 500_000].map((points, index) => {
    const player = newPlayer(realm, `rich${index}`, true);
    realm.transact(() => {
      player.data.vip.jf = points;
      give(player, [[XIAN_YU, 10_000]]);
    });
    return allowancesOf(player);
  });
  for (const [name, amount] of Object.entries(plain!))
    expect(top![name as keyof typeof top], name).toBeGreaterThan(amount);
  await stop();
});
