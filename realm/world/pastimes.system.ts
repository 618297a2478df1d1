import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { shuffled } from '@/core/math/random';
import { DAY_MS } from '@/core/time/days';
import {
  castCost,
  type CastRecord,
  huntCost,
  openQuestion,
  optionRow,
  quizCost,
  quizLength,
  type QuizRecord,
} from '@/world/pastimes/pastimeRules';
import { WJActivityProto } from '@/world/worldProto';
import { areaRow, eventRow } from '@/world/worldRules';
import { EWorldBuildingEventType, EWorldEventBaseType } from '@/world/worldTypes';
import { give, pay } from '../server/goods';
import { refuse, system } from '../server/system';
import { isPositionOpen } from './areas';
import { encounters } from './buildings/encounters';
import { eventsOnMap, placeEvents } from './events.system';

declare module '../server/system' {
  interface PlayerRecord {
    pastimes: { question: QuizRecord; fish: CastRecord };
  }
}

/** While so many finds wait on the maps, no further hunt is sold. */
const MOST_WAITING_FINDS = 6;

/** Fishing follows the rules of the ponds in buildings. */
const fishing = encounters[EWorldBuildingEventType.FISH]!;

export default system({
  start: () => ({ pastimes: { question: { cur: 0, questions: [] }, fish: fishing.begin() } }),

  routes: {
    [WJActivityProto.QUESTION_START](player) {
      const { pastimes } = player.data;
      // A quiz that has been paid for goes on.
      if (openQuestion(pastimes.question)) return { question: pastimes.question };
      const refusal = pay(player, quizCost());
      if (refusal) return refusal;
      const ids = Object.keys(gxls.getter.getConfigByName(EXlsName.TXT_WORLD_QUESTION) ?? {}).map(Number);
      pastimes.question = { cur: 1, questions: shuffled(ids).slice(0, quizLength()) };
      return { question: pastimes.question };
    },

    [WJActivityProto.QUESTION_SELECT](player, { btnId = 0 }) {
      const { question } = player.data.pastimes;
      if (!openQuestion(question)?.buttons[0].includes(btnId)) return refuse(EStatusCode.INVALID_PARAM);
      return { cur: ++question.cur, reward: give(player, optionRow(btnId)?.reward ?? []).items };
    },

    [WJActivityProto.FISH_START](player) {
      const { fish } = player.data.pastimes;
      const refusal = pay(player, castCost(fish));
      if (refusal) return refusal;
      fishing.play(fish, [], player.realm.now());
      return { fish };
    },

    [WJActivityProto.QI_GAN](player, { id = 0 }) {
      const { pastimes } = player.data;
      const prizes = fishing.play(pastimes.fish, [String(id)], player.realm.now())?.prizes;
      if (prizes === undefined) return refuse(EStatusCode.INVALID_PARAM);
      pastimes.fish = fishing.begin();
      const goods = prizes ? (gxls.getter.getGlobalParamById('fishReward') ?? []) : [];
      return { fish: pastimes.fish, reward: give(player, gxls.getter.arrayMultiplyByTimes(goods, prizes)).items };
    },

    /** Spreads the finds over the open areas of the player's world. */
    [WJActivityProto.HUNT_START](player) {
      const { worldPlace, userInfo } = player.view;
      const huntPos = areaRow(worldPlace?.worldId ?? 1)?.huntPos ?? [];
      const positions = shuffled(huntPos.filter((pos) => isPositionOpen(player, pos)));
      if (!positions.length) return refuse(EStatusCode.NOT_OPEN);
      const waiting = eventsOnMap(player).filter(({ id }) => eventRow(id)?.type === EWorldEventBaseType.HUNT);
      if (waiting.length >= MOST_WAITING_FINDS) return refuse(EStatusCode.HUNT_UNFINISHED);
      const refusal = pay(player, huntCost());
      if (refusal) return refusal;

      const endTs = player.realm.now() + DAY_MS;
      const ids = gxls.getter.getHuntEventIdsByLv(userInfo.lv);
      const finds = ids.map((id, index) => ({ id, pos: positions[index % positions.length], endTs }));
      placeEvents(player, finds);
      return { num: finds.length };
    },
  },
});
