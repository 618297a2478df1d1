import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { QuestionType } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { shuffled } from '@/core/math/random';
import { GAME_FIELDS, playsPerDay } from '@/modes/miniGames/daily/dailyRules';
import { MiniGameProto } from '@/modes/miniGames/daily/miniGameProto';
import { ENewMiniGameType, type SskjRecord } from '@/modes/miniGames/daily/miniGameTypes';
import { EWorldBuildingEventType } from '@/world/worldTypes';
import { give } from '../../../server/goods';
import { isLinkOpen } from '../../../server/links';
import type { Player } from '../../../server/player';
import { Refusal, refuse, system } from '../../../server/system';
import { encounters } from '../../../world/buildings/encounters';
import { beginFlip, playFlip } from '../board/flips';

declare module '../../../server/system' {
  interface PlayerRecord {
    sskj: Required<SskjRecord>;
    /** The questions that the daily quiz has asked since they last ran out, and those answered right in this one. */
    dailyQuiz: { asked: number[]; right: number[] };
  }
}

const { DIAOYU, FANPAI, DATI } = ENewMiniGameType;
const pond = encounters[EWorldBuildingEventType.FISH]!;

const times = (goods: readonly Goods[] = [], factor: number): Goods[] =>
  factor ? goods.map(([id, num]) => [id, num * factor]) : [];

/** Takes one of today's plays. A game that midnight interrupts has already been counted for its day. */
function usePlay(player: Player, type: ENewMiniGameType): Refusal | undefined {
  const row = getConfigByFilter(EXlsName.PORTABLE_SPACE, (game) => game.type === type)[0];
  if (!isLinkOpen(player, row?.linkId)) return refuse(EStatusCode.NOT_OPEN);
  const game = player.data.sskj[GAME_FIELDS[type]];
  const { count = 0 } = game;
  if (count >= playsPerDay(type)) return refuse(EStatusCode.NO_TIMES_LEFT);
  game.count = count + 1;
  return undefined;
}

function notify(player: Player, type: ENewMiniGameType): void {
  const field = GAME_FIELDS[type];
  player.notify({ external: { sskj: { [field]: player.data.sskj[field] } } });
}

/** Questions that the player hasn't had for the longest time. */
function nextQuestions(book: { asked: number[] }): number[] {
  const { SUI_SHEN_KONG_JIAN } = QuestionType;
  const all = getConfigByFilter(EXlsName.WORLD_QUESTION, ({ type }) => type === SUI_SHEN_KONG_JIAN).map(({ id }) => id);
  const number = gxls.getter.getGlobalParamById('gameAnswerNum') ?? 1;
  if (all.length - book.asked.length < number) book.asked = [];
  const questions = shuffled(all.filter((id) => !book.asked.includes(id))).slice(0, number);
  book.asked.push(...questions);
  return questions;
}

export default system({
  // A rich account is in the middle of a quiz and of a card flip.
  start({ rich }) {
    const dailyQuiz = { asked: [], right: [] };
    return {
      dailyQuiz,
      sskj: {
        fish: { count: 0 },
        fanPai: rich ? { ...beginFlip(), count: 1 } : { count: 0 },
        question: rich ? { questions: nextQuestions(dailyQuiz), cur: 2, count: 1 } : { count: 0 },
      },
    };
  },
  login: ({ view }) => ({ external: { sskj: view.sskj } }),

  newDay(player) {
    const { fish, fanPai, question } = player.data.sskj;
    for (const game of [fish, fanPai, question]) game.count = 0;
    player.notify({ external: { sskj: { fish: { count: 0 }, fanPai: { count: 0 }, question: { count: 0 } } } });
  },

  routes: {
    [MiniGameProto.START_FISH](player) {
      const { fish } = player.data.sskj;
      const refusal = fish.riZhiIds?.length ? undefined : usePlay(player, DIAOYU);
      if (refusal) return refusal;
      pond.play(fish, [], player.realm.now());
      notify(player, DIAOYU);
      return { fish };
    },

    [MiniGameProto.GET_FISH_REWARD](player, { id = 0 }) {
      const { fish } = player.data.sskj;
      const prizes = pond.play(fish, [String(id)], player.realm.now())?.prizes;
      if (prizes === undefined) return refuse(EStatusCode.INVALID_PARAM);
      assign(fish, pond.begin());
      notify(player, DIAOYU);
      return { fish, reward: give(player, times(gxls.getter.getGlobalParamById('gameFishReward'), prizes)).items };
    },

    [MiniGameProto.START_FANPAI](player) {
      const { fanPai } = player.data.sskj;
      if (!fanPai.total) {
        const refusal = usePlay(player, FANPAI);
        if (refusal) return refusal;
        assign(fanPai, beginFlip());
        notify(player, FANPAI);
      }
      return { fanPai };
    },

    [MiniGameProto.DO_FANPAI_EVENT](player, { idx = 0, cur, flag }) {
      const prize = gxls.getter.getGlobalParamById('gameTurnCardReward') ?? [];
      const result = playFlip(player, player.data.sskj.fanPai, [cur ?? 0, idx, Number(!!flag)], prize);
      if (!(result instanceof Refusal)) notify(player, FANPAI);
      return result;
    },

    [MiniGameProto.START_QUESTION](player) {
      const { sskj, dailyQuiz } = player.data;
      if (!sskj.question.questions?.length) {
        const refusal = usePlay(player, DATI);
        if (refusal) return refusal;
        dailyQuiz.right = [];
        assign(sskj.question, { questions: nextQuestions(dailyQuiz), cur: 1 });
        notify(player, DATI);
      }
      return { question: sskj.question };
    },

    /** The last answer pays for all right ones together. */
    [MiniGameProto.SELECT_QUESTION_OPT](player, { btnId = 0 }) {
      const { question } = player.data.sskj;
      const { dailyQuiz } = player.data;
      const { questions = [], cur = 0 } = question;
      const row = gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, questions[cur - 1]);
      if (!row?.[`button${btnId}`]) return refuse(EStatusCode.INVALID_PARAM);
      if (row.result === btnId) dailyQuiz.right.push(row.id);
      question.cur = cur + 1;
      if (cur < questions.length) {
        notify(player, DATI);
        return { question };
      }
      assign(question, { questions: [], cur: 0 });
      notify(player, DATI);
      const prizes = dailyQuiz.right.flatMap(
        (id) => gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, id)?.reward ?? [],
      );
      const sums = gxls.getter.accIdNumByXlsGoods(prizes).map((sum): Goods => [sum.id, sum.num]);
      return { question, reward: give(player, sums).items };
    },
  },
});
