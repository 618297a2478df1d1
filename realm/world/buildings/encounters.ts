// The rules of the three mini-games inside buildings.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { assign } from '@/core/data/objects';
import type { ResponseOf } from '@/core/events/reply';
import { shuffled } from '@/core/math/random';
import { castSeconds, flipRounds, logLength, newestLine } from '@/world/buildings/buildingRules';
import { EFlipAction, type EncounterData } from '@/world/buildings/buildingTypes';
import { EWorldBuildingEventType } from '@/world/worldTypes';

/** The outcome of one move. */
interface Move {
  /** Set when the game is over: how many times the event's reward it pays. */
  prizes?: number;
  ext?: ResponseOf<'world.buildingHandler.doQiYuEvent'>['ext'];
}

interface Encounter {
  begin(this: void): EncounterData;
  /** Changes the state. Returns nothing for parameters that are no move. */
  play(state: EncounterData, paras: readonly string[], now: number): Move | undefined;
}

const QUESTIONS = 3;
/** The client's clock may be this far ahead when it lifts the rod. */
const CLOCK_SLACK_MS = 1500;

/** Each right answer pays the reward once. */
const quiz: Encounter = {
  begin() {
    const rows = shuffled(getConfigByFilter(EXlsName.WORLD_QUESTION, ({ result }) => !!result));
    return { questions: rows.slice(0, QUESTIONS).map(({ id }) => id) };
  },
  play({ questions = [] }, answers) {
    if (answers.length !== questions.length) return undefined;
    const isRight = (id: number, index: number) =>
      gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, id)?.result === Number(answers[index]);
    return { prizes: questions.filter(isRight).length };
  },
};

/** A cast without parameters draws a log with at least one bite. Lifting names a line that has been revealed. */
const fishing: Encounter = {
  begin: () => ({ endTs: 0, riZhiIds: [] }),
  play(state, [lineId], now) {
    const { endTs = 0, riZhiIds = [] } = state;
    const lines = shuffled(getConfigByFilter(EXlsName.TXT_WORLD_FISH, () => true));
    if (lineId === undefined) {
      // A cast that is repeated after a lost reply goes on, and one that nobody lifted begins again with its log.
      if (now < endTs) return {};
      state.endTs = now + castSeconds() * 1000;
      if (riZhiIds.length) return {};
      const [bite, calm] = [lines.find((line) => line.catch)!, lines.find((line) => !line.catch)!];
      const rest = lines.filter((line) => line !== bite && line !== calm).slice(0, logLength() - 2);
      state.riZhiIds = [calm, ...shuffled([bite, ...rest])].map(({ id }) => id);
      return {};
    }
    const revealed = riZhiIds.slice(0, newestLine(endTs - now - CLOCK_SLACK_MS) + 1);
    const line = lines.find(({ id }) => id === Number(lineId) && revealed.includes(id));
    return line && { prizes: line.catch };
  },
};

const cardFlip: Encounter = {
  begin: () => ({ initNum: 1, addNum: 0, total: flipRounds().length, cur: 1 }),
  play(state, [action, index]) {
    const { initNum = 0, addNum = 0, total = 0, cur = 1 } = state;
    if (action === EFlipAction.SETTLE) return { prizes: initNum + addNum };

    const { cardGame, guarantees } = flipRounds()[cur - 1]!;
    const list = shuffled(cardGame).map(([id, num]) => ({ id, num }));
    const card = action === EFlipAction.FLIP ? list[Number(index)] : undefined;
    if (!card) return undefined;
    if (!card.num) return { prizes: initNum + guarantees, ext: { list, num: initNum + guarantees } };

    assign(state, { addNum: addNum + card.num, cur: cur + 1 });
    const num = initNum + addNum + card.num;
    return { ext: { list, num }, ...(cur >= total && { prizes: num }) };
  },
};

export const encounters: Partial<Record<EWorldBuildingEventType, Encounter>> = {
  [EWorldBuildingEventType.QUESTION]: quiz,
  [EWorldBuildingEventType.FISH]: fishing,
  [EWorldBuildingEventType.FAN_PAI]: cardFlip,
};
