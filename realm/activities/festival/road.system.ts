import { FestivalActivityBPProto as Proto } from '@/activities/festival/festivalProto';
import type { FestivalMiniGameLevel } from '@/activities/festival/festivalTypes';
import { isLevelOpen, isReached, levelRows, roadParams, stonesOf } from '@/activities/festival/road/roadRules';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { goodsOf } from '@/config/lookups/tableRows';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { beginFlip, endFlip, playFlip } from '../../modes/miniGames/board/flips';
import { appraise, takeStep } from '../../modes/miniGames/board/walk';
import { give } from '../../server/goods';
import { buyTries, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { notifyTemplate, openPart, type Part } from '../template/template';
import { levelsOf, runsOf } from './roadLevels';
import { countScore, countWalk } from './walks.system';

const FESTIVAL = ETemplateActivityId.DXJRHD;
const openRoad = (player: Player) => openPart(player, FESTIVAL, { kind: ETemplateSubActivity.MINI_GAME });
const notify = (player: Player) => notifyTemplate(player, FESTIVAL, 'miniGame');

/** The level's run in progress. */
function openRun(player: Player, id = 0): { part: Part; level: FestivalMiniGameLevel } | Refusal {
  const part = openRoad(player);
  if (part instanceof Refusal) return part;
  const level = levelsOf(player, part)[id];
  return level?.isGaming ? { part, level } : refuse(EStatusCode.INVALID_PARAM);
}

export default system({
  routes: {
    [Proto.MINIGAME_FIGHT](player, { id = 0 }) {
      const part = openRoad(player);
      if (part instanceof Refusal) return part;
      const levels = levelsOf(player, part);
      if (!isLevelOpen(id, levels)) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (levels[id]?.isGaming) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = useTries(player, runsOf(player, part));
      if (refusal) return refusal;
      const level = (levels[id] = {
        ...levels[id],
        isGaming: true,
        cur: 0,
        steps: [],
        gamingScore: 0,
        passIdxArr: [],
        fanPaiNormalGame: { fightNum: 0, data: { total: 0 } },
      });
      appraise(player, level, []);
      notify(player);
      return { reward: give(player, roadParams().gfYunYouStart).items };
    },

    [Proto.BUY_FIGHT_NUM](player, { num = 1 }) {
      const part = openRoad(player);
      if (part instanceof Refusal) return part;
      const refusal = buyTries(player, runsOf(player, part), num);
      if (refusal) return refusal;
      notify(player);
    },

    [Proto.MINIGAME_EVALUATE](player, { id }) {
      const run = openRun(player, id);
      if (run instanceof Refusal) return run;
      const refusal = appraise(player, run.level, roadParams().gfYunYouEvaluateSpend);
      if (refusal) return refusal;
      notify(player);
    },

    /** The road is a ring: whoever passes its end goes on at its beginning, where the taken stones stay empty. */
    [Proto.MINIGAME_USE_STEP](player, { id = 0, idx, cur }) {
      const run = openRun(player, id);
      if (run instanceof Refusal) return run;
      const { part, level } = run;
      const step = takeStep(level, idx, cur);
      if (step instanceof Refusal) return step;
      const stones = stonesOf(id);
      const { passIdxArr = [], gamingScore = 0, maxScore = 0 } = level;
      const to = ((level.cur ?? 0) + step) % stones.length;
      level.cur = to;
      if (passIdxArr.includes(to)) {
        notify(player);
        return { reward: [] };
      }
      const { reward = [], score = 0 } = stones[to]!;
      const total = gamingScore + score;
      assign(level, {
        passIdxArr: [...passIdxArr, to],
        gamingScore: total,
        maxScore: Math.max(maxScore, total),
      });
      countScore(player, part, score);
      notify(player);
      return { reward: give(player, reward).items };
    },

    [Proto.CLEARMINIGAMEDATA](player, { id }) {
      const run = openRun(player, id);
      if (run instanceof Refusal) return run;
      const { part, level } = run;
      // Whoever leaves during a card flip keeps the boxes.
      const won = endFlip(level.fanPaiNormalGame?.data ?? {}, roadParams().gfYunYouChallengeReward);
      countWalk(player, part);
      assign(level, { isGaming: false, cur: 0, steps: [] });
      notify(player);
      return { reward: give(player, won).items };
    },

    [Proto.GET_MINIGAME_REWARD](player, { id = 0 }) {
      const part = openRoad(player);
      if (part instanceof Refusal) return part;
      const levels = levelsOf(player, part);
      const row = levelRows().find((each) => each.id === id);
      if (!row || !isReached(row, levels)) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (levels[id]!.isReceived) return refuse(EStatusCode.ALREADY_RECEIVED);
      levels[id]!.isReceived = true;
      notify(player);
      return { reward: give(player, goodsOf(row.itemReward)).items };
    },

    [Proto.START_FAN_PAI_NORMALGAME](player, { id }) {
      const run = openRun(player, id);
      if (run instanceof Refusal) return run;
      const { fightNum = 0, data } = run.level.fanPaiNormalGame ?? {};
      if (data?.total) return;
      if (fightNum >= roadParams().gfYunYouNum) return refuse(EStatusCode.NO_TIMES_LEFT);
      run.level.fanPaiNormalGame = { fightNum: fightNum + 1, data: beginFlip() };
      notify(player);
    },

    [Proto.DO_FAN_PAI_NORMALGAME](player, { id, eventParas = [] }) {
      const run = openRun(player, id);
      if (run instanceof Refusal) return run;
      const { data } = run.level.fanPaiNormalGame ?? {};
      const result = playFlip(player, data, eventParas, roadParams().gfYunYouChallengeReward);
      if (!(result instanceof Refusal)) notify(player);
      return result;
    },
  },
});
