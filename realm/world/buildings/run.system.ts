import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import '@/social/tasks/taskAccessor';
import { rewardOf } from '@/social/tasks/taskRules';
import { BuildingEventProto } from '@/world/buildings/buildingProto';
import { buildingEventRow, effectsOf, fightTypeOf, isBattle, isJumpTarget } from '@/world/buildings/buildingRules';
import { numberOf, revivePrices, unmetNeed } from '@/world/buildings/buildingRules';
import type { BuildingEventRow, BuildingRun } from '@/world/buildings/buildingTypes';
import { EBuildingBagItemType, EWorldBuildingEventType } from '@/world/worldTypes';
import type { BattleKind, FightRequest } from '../../battle/fight.system';
import { cardAt } from '../../cards/formation.system';
import { cardsAfter } from '../../modes/trials/runs';
import { give, pay } from '../../server/goods';
import { parseRecord } from '../../server/json';
import type { Player } from '../../server/player';
import { type Refusal, refuse, system } from '../../server/system';
import { arrive, choiceOf, fullHealthOf, stow, teamOf } from './arrival';
import { encounters } from './encounters';
import { endRun, notifyBuilding, progressOf, runOf } from './progress';

const { DONG_TIAN, WU_TA, MAINLINE } = EWorldBuildingType;
/** The client's view of the run is out of date. */
const STALE = EStatusCode.WORLD_BUILDING_EVENT_ERROR;

const isPassed = (player: Player, run: BuildingRun, id: number) => progressOf(player, run.id).passIds.includes(id);

/** The run and the battle that a request names, if that is one of the run's choices. */
function battleOf(player: Player, { id, type, ext }: FightRequest) {
  const run = runOf(player, id);
  const event = choiceOf(run, parseRecord(ext).eventId);
  return run && event && isBattle(event) && type === fightTypeOf(run.type) ? { run, event } : undefined;
}

const runBattle: BattleKind = {
  meet(player, request) {
    const { run, event } = battleOf(player, request) ?? {};
    if (!run || !event) return refuse(STALE);
    const carried = run.cardHpMpList.map(({ uniqueId, curHp, curMp }) => [uniqueId, { curHp, curMp }]);
    const extEffects = [...effectsOf(run), ...gxls.getter.getMainTaskSkillsByBuildingId(run.id)];
    return { enemy: numberOf(event), own: { carried: Object.fromEntries(carried) }, extEffects };
  },
  settle(player, battle) {
    // The player may have left the run during the battle.
    const { run, event } = battleOf(player, battle.request) ?? {};
    if (!run || !event) return {};
    const full = fullHealthOf(player, battle.team);
    run.cardHpMpList = cardsAfter(battle, run.cardHpMpList).map((card) => ({
      maxHp: full.get(card.uniqueId),
      ...card,
    }));
    const reward = battle.result.win ? arrive(player, run, event).goods : [];
    notifyBuilding(player, run.id);
    return { reward };
  },
};

/** Checks the condition of a choice that has not been passed before, and drops the debuff that it names. */
function meetNeed(player: Player, run: BuildingRun, event: BuildingEventRow, para?: string): Refusal | undefined {
  const cardIds = teamOf(player, run.type).flatMap((entry) => cardAt(player, entry)?.id ?? []);
  if (isBattle(event) || unmetNeed(event, run, cardIds)) return refuse(EStatusCode.CONDITION_NOT_MET);
  if (event.needType === EWorldBuildingEventType.DROP_DEBUFF)
    run.debuffIds = run.debuffIds.filter((id) => id !== Number(para));
  return undefined;
}

export default system({
  battles: {
    [fightTypeOf(DONG_TIAN)]: runBattle,
    [fightTypeOf(WU_TA)]: runBattle,
    [fightTypeOf(MAINLINE)]: runBattle,
  },

  routes: {
    [BuildingEventProto.DO_BUILDING_EVENT](player, { buildingId, eventId, eventParas = [] }) {
      const run = runOf(player, buildingId);
      // Performing a RETURN event while standing on it leads back.
      const here = run?.curEventId === eventId ? buildingEventRow(eventId) : undefined;
      const event = choiceOf(run, here?.needType === EWorldBuildingEventType.RETURN ? here.next?.[0] : eventId);
      if (!run || !event) return refuse(STALE);
      const refusal = isPassed(player, run, event.id) ? undefined : meetNeed(player, run, event, eventParas[0]);
      if (refusal) return refusal;
      const { goods, found } = arrive(player, run, event);
      notifyBuilding(player, run.id);
      return { reward: [...found.map(([id, num]) => ({ id, num })), ...give(player, goods).items] };
    },

    [BuildingEventProto.JUMP_EVENT](player, { buildingId, eventId }) {
      const run = runOf(player, buildingId);
      const target = run?.events.find(({ id }) => id === eventId);
      if (!run || !target) return refuse(STALE);
      if (!isJumpTarget(target) || !isPassed(player, run, target.id)) return refuse(EStatusCode.CONDITION_NOT_MET);
      arrive(player, run, buildingEventRow(target.id)!);
      return notifyBuilding(player, run.id);
    },

    [BuildingEventProto.DO_QI_YU_EVENT](player, { buildingId, eventId, eventParas = [] }) {
      const run = runOf(player, buildingId);
      const game = run?.qiYuEvents.find(({ id }) => id === eventId);
      const event = buildingEventRow(eventId);
      if (!run || !game || !event) return refuse(STALE);
      const move = encounters[event.needType]?.play(game.data, eventParas, player.realm.now());
      if (!move) return refuse(EStatusCode.INVALID_PARAM);

      const { prizes, ext } = move;
      const isFinish = prizes !== undefined;
      const goods = prizes ? gxls.getter.arrayMultiplyByTimes(rewardOf(event), prizes) : [];
      stow(run, goods, EBuildingBagItemType.REAL);
      if (isFinish) {
        run.qiYuEvents = run.qiYuEvents.filter((other) => other !== game);
        progressOf(player, run.id).played.push(game.id);
      }
      notifyBuilding(player, run.id);
      return { reward: give(player, goods).items, isFinish, ext };
    },

    [BuildingEventProto.REVIVE](player, { buildingId, uniqueId }) {
      const run = runOf(player, buildingId);
      const fallen = run?.cardHpMpList.find((card) => card.uniqueId === uniqueId && !card.curHp);
      if (run?.type !== DONG_TIAN || !fallen) return refuse(EStatusCode.INVALID_PARAM);
      const price = revivePrices()[run.reviveNum];
      const refusal = price ? pay(player, [price]) : refuse(EStatusCode.NO_TIMES_LEFT);
      if (refusal) return refusal;
      run.reviveNum++;
      run.cardHpMpList = run.cardHpMpList.filter((card) => card !== fallen);
      return notifyBuilding(player, run.id);
    },

    [BuildingEventProto.EXIT_BUILDING](player, { buildingId }) {
      const run = runOf(player, buildingId);
      if (!run) return;
      endRun(player, run);
      notifyBuilding(player, run.id);
    },
  },
});
