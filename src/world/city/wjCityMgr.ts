/*
 * Keeps one city record in memory and tells the screens when it changes. World data replaces the
 * record whole at login, while later "world" pushes are merged into it by `notify`. Requests go
 * out through `gnet`, and their success handlers show rewards and emit events but leave the record
 * alone. The hooks at the end connect the single instance to world data, character changes, the
 * city's screen and its battle mode.
 */
import { EXlsName, gnet, gui, type PendingRequest, showReward, showRewardsByTips } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { shNpcIDTranShopID } from '@/items/shop/shopTerms';
import { EShopType, type ShopRecord } from '@/items/shop/shopTypes';
import { WJCityEvent } from '../worldEvents';
import { placeScreens, worldHooks } from '../worldHooks';
import { WJCityProto } from '../worldProto';
import { EWorldNpcType } from '../worldTypes';
import { bountyOf } from './cityRules';
import type { Bounty, CityRecord, CityRun } from './cityTypes';

/** Keeps the player's bounties and script run. The record comes with the world data and changes by pushes only. */
export class WJCity extends EventProtoContract {
  /**
   * Undefined until world data arrives and again after `clean`. The getters then give empty
   * results and `notify` drops what it gets.
   */
  private record: CityRecord | undefined;

  constructor() {
    super();
    this.onPush('world', (route, { city }) => city && this.notify(route, city));
    this.onSuccess(WJCityProto.LING_JIANG, ({ data }) => {
      showRewardsByTips(data.reward);
      this.emit(WJCityEvent.LING_JIANG);
    });
    this.onSuccess(WJCityProto.START_CITY_FMT, () => this.emit(WJCityEvent.START_CITY_FMT));
    this.onSuccess(WJCityProto.DO_CITY_FMT_EVENT, (reply) => {
      showReward(reply);
      this.emit(WJCityEvent.DO_CITY_FMT_EVENT);
    });
    this.onSuccess(WJCityProto.EXIT_CITY_FMT_EVENT, () => this.emit(WJCityEvent.EXIT_CITY_FMT_EVENT));
  }

  /** Runs at each login, also after a lost connection, so open screens must read the record again. */
  setWJCityInfo(record: CityRecord | undefined): void {
    // The object is kept, not copied, and `notify` later writes into it.
    this.record = record;
    this.emit(WJCityEvent.LING_JIANG);
  }

  getWJCityInfo(): CityRecord {
    // The fallback is a new object for each call, so anything written to it is lost.
    return this.record ?? {};
  }

  getFMTInfo(): CityRun | undefined {
    return this.record?.fmt;
  }

  getItems(cityId: number): Bounty[] {
    const { record } = this;
    if (!record) return [];
    return getConfigByFilter(EXlsName.CITY_REWARD, (row) => row.cityId === cityId).map((row) => bountyOf(row, record));
  }

  getShopInfo(npcId: number): Partial<ShopRecord> {
    return shangHuiMgr.getShopItem(EShopType.CITY, shNpcIDTranShopID(npcId));
  }

  lingJiang(request: { id: number; num: number }): PendingRequest<typeof WJCityProto.LING_JIANG> {
    return gnet.request(WJCityProto.LING_JIANG, request);
  }

  notify(_route: string, push: CityRecord): void {
    const { record } = this;
    // A push is only a set of changes, so without a record there is nothing to merge it into.
    if (!record) return;
    const { rewardIds, tasks, fmt } = push;
    // Claimed ids only accumulate: [1, 2] with a push of [2, 3] becomes [1, 2, 3].
    if (rewardIds) record.rewardIds = [...new Set([...(record.rewardIds ?? []), ...rewardIds])];
    if (fmt) {
      // A falling `free` count marks a renewal: 2 stored and 0 pushed gives true. A push without
      // `free` counts as Infinity and never does. The comparison must come before the merge, which
      // overwrites the old count.
      const isRenewed = (fmt.free ?? Infinity) < (record.fmt?.free ?? 0);
      record.fmt = { ...record.fmt, ...fmt };
      if (isRenewed) this.emit(WJCityEvent.ENTRIES_RENEWED);
    }
    if (!tasks) return;
    // A pushed task replaces the stored one with the same id but keeps its place in the list, and
    // new tasks go to the end.
    record.tasks = [...new Map([...(record.tasks ?? []), ...tasks].map((task) => [task.id, task])).values()];
    this.emit(WJCityEvent.LING_JIANG);
  }

  clean(): void {
    this.record = undefined;
  }
}

export const wjCity = new WJCity();

worldHooks.onData.push(({ world }) => wjCity.setWJCityInfo(world?.city));
worldHooks.onNewCharacter.push(() => wjCity.clean());
placeScreens[EWorldNpcType.CITY] = (npcId) => gui.openLayer('lyZCMain', { npcId });

addBattleMode(EFightType.FMT, {
  // The controller's module is loaded when a battle first asks for it.
  controller: async () => (await import('./run/fmtFightController')).FMTFightController,
  cardHpMpList: () => wjCity.getFMTInfo()?.cardHpMpList,
});
