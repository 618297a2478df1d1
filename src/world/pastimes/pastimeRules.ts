// The prices and rows of the quiz, the hunt and fishing, which the screens and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

declare module '@/config/tables' {
  interface Tables {
    txtWorldQuestion: { id: number; _desc: string; buttons: [options: number[]] };
    /** `_desc` is the answer's outcome. Only a right answer has a `reward`. */
    worldQuestionOption: { id: number; option: string; _desc: string; reward?: Goods[] };
  }
  interface GlobalParams {
    questionSpend: Goods[];
    worldQuestionNum: number;
    huntSpend: Goods[];
    fishSpend: Goods[];
    /** A catch is a multiple of these goods. */
    fishReward: Goods[];
  }
}

declare module '../worldTypes' {
  interface WorldData {
    play?: PastimeRecord;
  }
}

export interface QuizRecord {
  /** The number of the present question, from 1. It is 0 before the first quiz and beyond the last question after one. */
  cur: number;
  questions: number[];
}

/** The cast that has been paid for. It is empty before the first cast and after the rod has been lifted. */
export interface CastRecord {
  endTs?: number;
  /** The TXT_WORLD_FISH lines of its log. */
  riZhiIds?: number[];
}

export interface PastimeRecord {
  question?: QuizRecord;
  fish?: CastRecord;
}

export const quizCost = (): Goods[] => gxls.getter.getGlobalParamById('questionSpend')?.slice(0, 1) ?? [];
export const huntCost = (): Goods[] => gxls.getter.getGlobalParamById('huntSpend')?.slice(0, 1) ?? [];
export const quizLength = (): number => gxls.getter.getGlobalParamById('worldQuestionNum') ?? 0;

/** A cast that ran out while the player was away is repeated for free. */
export const castCost = (cast: CastRecord | undefined): Goods[] =>
  cast?.riZhiIds?.length ? [] : (gxls.getter.getGlobalParamById('fishSpend') ?? []);

export const optionRow = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION_OPTION, id);

/** The question that waits for an answer, or nothing if no quiz is running. */
export const openQuestion = (quiz: QuizRecord | undefined) =>
  quiz && gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_QUESTION, quiz.questions[quiz.cur - 1]);
