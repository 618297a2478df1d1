import type { CarriedCard } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { rewardOf } from '@/social/tasks/taskRules';
import { openDifficulty, scriptRow, stepButtons } from '@/world/city/cityRules';
import type { CityRun } from '@/world/city/cityTypes';
import { WJCityProto } from '@/world/worldProto';
import type { ButtonRow } from '@/world/worldRows';
import { enemyOf } from '@/world/worldRules';
import { EWorldNpcType } from '@/world/worldTypes';
import type { FightRequest } from '../../battle/fight.system';
import { cardsAfter } from '../../modes/trials/runs';
import { give } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { allWorlds, isNpcInReach } from '../areas';
import { goodsOf, meetNeed } from '../events.system';
import { npcOf } from '../npcs.system';

declare module '../../server/system' {
  interface PlayerRecord {
    cityRun: {
      /** The CITY_SCRIPT row; 0 between runs. */
      id: number;
      events: number[];
      cardHpMpList: CarriedCard[];
      /** The highest difficulty that has been completed, by city. */
      cleared: Record<number, number>;
    };
  }
}

function entries(): Tries {
  const { fbFree = 0, fbPay = 0 } = gxls.getter.getWorldConfig();
  const prices = (bought: number) => gxls.getter.getFMTFightPrice(bought);
  return { key: 'city.run', per: 'day', free: fbFree, purchase: { limit: fbPay, prices } };
}

export function runOf(player: Player): CityRun {
  const { cleared, ...run } = player.view.cityRun;
  const { used, bought } = triesOf(player, entries());
  return {
    ...run,
    free: used - bought,
    buy: bought,
    lvMax: allWorlds().map(({ id }) => (cleared[id] ?? 0) + 1),
    isSetFormation: !!player.view.formations[EFormationType.FMT]?.length,
  };
}

const notifyRun = (player: Player) => player.notify({ world: { city: { fmt: runOf(player) } } });

function isCityOpen(player: Player, cityId: number): boolean {
  const city = findXlsItemByParams(EXlsName.WORLD_NPC, { type: EWorldNpcType.CITY, map: cityId });
  return !!city && isNpcInReach(player, city.id) && npcOf(player, city.id).isUnlock;
}

const currentButton = ({ view }: Player, buttonId: number | undefined): ButtonRow | undefined =>
  stepButtons(view.cityRun.events[0]).find(({ id }) => id === buttonId);

function endRun(player: Player): void {
  assign(player.data.cityRun, { id: 0, events: [], cardHpMpList: [] });
}

/** Moves past the current step. Returns the button's goods, and after the last step also the run's. */
function advance(player: Player, button: ButtonRow): Goods[] {
  const goods = goodsOf(player, button);
  const run = player.data.cityRun;
  run.events = run.events.slice(1);
  if (run.events.length) return goods;
  const script = scriptRow(run.id)!;
  run.cleared[script.cityId] = Math.max(run.cleared[script.cityId] ?? 0, script.difficulty);
  endRun(player);
  return gxls.getter.addXlsGoods(goods, rewardOf(script));
}

const buttonOfBattle = (player: Player, { id, buttonId }: FightRequest) =>
  id === player.view.cityRun.events[0] ? currentButton(player, buttonId) : undefined;

export default system({
  start: () => ({ cityRun: { id: 0, events: [], cardHpMpList: [], cleared: {} } }),
  dailyVisit: notifyRun,

  onFormation(player, type) {
    if (type === EFormationType.FMT) notifyRun(player);
  },

  battles: {
    [EFightType.FMT]: {
      meet(player, request) {
        const button = buttonOfBattle(player, request);
        const enemy = button && enemyOf(button);
        if (!enemy) return refuse(EStatusCode.DATA_CHANGE);
        const carried = player.view.cityRun.cardHpMpList.map(({ uniqueId, ...state }) => [uniqueId, state]);
        return { enemy, own: { carried: Object.fromEntries(carried) } };
      },
      settle(player, battle) {
        // The player may have left the run during the battle.
        const button = buttonOfBattle(player, battle.request);
        if (!button) return {};
        const run = player.data.cityRun;
        run.cardHpMpList = cardsAfter(battle, run.cardHpMpList);
        const reward = battle.result.win ? advance(player, button) : [];
        notifyRun(player);
        return { reward };
      },
    },
  },

  routes: {
    [WJCityProto.START_CITY_FMT](player, { id }) {
      const script = scriptRow(id);
      if (!script) return refuse(EStatusCode.INVALID_PARAM);
      if (player.view.cityRun.id) return refuse(EStatusCode.DATA_CHANGE);
      const { cityId, difficulty, events } = script;
      if (!isCityOpen(player, cityId) || difficulty > openDifficulty(runOf(player), cityId))
        return refuse(EStatusCode.NOT_OPEN);
      const tries = entries();
      const refusal = (triesOf(player, tries).left ? undefined : buyTries(player, tries)) ?? useTries(player, tries);
      if (refusal) return refusal;
      assign(player.data.cityRun, { id: script.id, events: [...events] });
      return notifyRun(player);
    },

    [WJCityProto.DO_CITY_FMT_EVENT](player, { buttonId }) {
      const button = currentButton(player, buttonId);
      if (!button) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = meetNeed(player, button);
      if (refusal) return refusal;
      const goods = advance(player, button);
      notifyRun(player);
      return { reward: give(player, goods).items };
    },

    [WJCityProto.EXIT_CITY_FMT_EVENT](player) {
      endRun(player);
      notifyRun(player);
    },
  },
});
