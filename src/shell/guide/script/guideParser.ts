import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EGuideType } from '../guideTypes';
import type { GuideRow } from './guideRows';
import { commandOf, type DilogTask, GUIDTYPE, type GuideTask } from './guideTask';

export const GuideXlsName = { plot: EXlsName.PLOT_GUIDE, global: EXlsName.GLOBAL_GUIDE } as const;
export type GuideTable = (typeof GuideXlsName)[keyof typeof GuideXlsName];

/** The player's progress in the story: the line reached, or -1 once it is over. */
export interface StoryProgress {
  id?: number;
}

const rowOf = (id: number | undefined, table: GuideTable): GuideRow | undefined =>
  gxls.getter.getByIdAndName(table, id);
const isStory = (type: number) => type === EGuideType.JU_QING;

/** Reads guides out of their tables. */
class GuideParser {
  xlsTranTask(row: GuideRow): GuideTask {
    const { getter } = gxls;
    const { txt = '', name = '' } = getter.getByIdAndName(EXlsName.TXT_PLOT, row.txtPlot) ?? {};
    const [x = 0, y = 0] = getter.xlxItem2Array(row.liHuiaddPos);
    return {
      id: row.id,
      desc: { txt, name },
      npc: row.npc,
      delayTime: row.delayTime ?? 0,
      cardPrite: row.cardSprite,
      upload: row.upload,
      conditionType: row.conditionType,
      conditionNext: row.conditionNext,
      liHuiDir: row.liHuiDir ?? 0,
      liHuiaddPos: [x, y],
      shake: !!row.shake,
      command: {
        handlerType: row.type,
        buttonID: row.button ?? 0,
        linkID: row.linkId ?? 0,
        txtPlotID: row.txtPlot ?? 0,
        atLinkIds: getter.xlxItem2Array(row.atLinkIds),
        direction: row.direction,
        stowStep: row.stowStep,
        pointKey: row.pointKey,
        skip: row.skip,
        ext: row.ext,
      },
    };
  }

  xlsTranDilogTask(row: GuideRow): DilogTask {
    const { desc, npc, cardPrite } = this.xlsTranTask(row);
    return { id: row.id, npc, desc: desc.txt, name: desc.name, cardPrite, type: row.type };
  }

  // --- Chains

  getTaskListConfig(startId = 0, table: GuideTable = GuideXlsName.plot): GuideRow[] {
    const chain: GuideRow[] = [];
    for (let row = rowOf(startId, table); row && !chain.includes(row); row = rowOf(row.nextGuide, table))
      chain.push(row);
    return chain;
  }

  getTaskList(startId = 0, table: GuideTable = GuideXlsName.plot): GuideTask[] {
    return this.getTaskListConfig(startId, table).map((row) => this.xlsTranTask(row));
  }

  /** The lines from `startId` to the end of its step. */
  getTaskListOnceStep(startId = 0, table: GuideTable = GuideXlsName.plot): GuideTask[] {
    const chain = this.getTaskListConfig(startId, table);
    const end = chain.findIndex(({ step }) => step !== chain[0]!.step);
    return chain.slice(0, end < 0 ? undefined : end).map((row) => this.xlsTranTask(row));
  }

  /** The first line of each step in a chain, ordered by step number. */
  getSteps(startId = 1, table: GuideTable = GuideXlsName.plot): number[] {
    const heads = new Map<number, number>();
    for (const { step, id } of this.getTaskListConfig(startId, table)) if (!heads.has(step)) heads.set(step, id);
    return [...heads].sort(([a], [b]) => a - b).map(([, id]) => id);
  }

  // --- The story's end

  /** The last line of the story. Its ids rise along the chain, so the first one from there without a next is the last. */
  linkMaxItem(startId = 1, table: GuideTable = GuideXlsName.plot): GuideRow | undefined {
    const rows = rowsOf(table);
    const from = rows.slice(rows.findIndex(({ id }) => id === startId));
    return rowOf(startId, table) && (from.find(({ nextGuide }) => !nextGuide) ?? from.at(-1));
  }

  ckeckIsOverPlot(progress: StoryProgress | null | undefined): boolean {
    const id = progress?.id;
    return id !== undefined && (id === -1 || id === this.linkMaxItem()?.id);
  }

  // --- From one step to the next

  private stepOf(id: number, type: number): GuideRow[] {
    const row = rowOf(id, isStory(type) ? GuideXlsName.plot : GuideXlsName.global);
    return (
      gxls.getter.getTempByIdAndName(
        isStory(type) ? EXlsName.TEMP_PLOT_GUIDE : EXlsName.TEMP_GLOBAL_GUIDE,
        row?.step,
      ) ?? []
    );
  }

  /** The first line of the step that holds the line. */
  getCurStarID(id: number, type: number): number | undefined {
    return this.stepOf(id, type)[0]?.id;
  }

  /** The first line of the step after it; -1 when there is none. */
  getNextStarID(id: number, type: number): number {
    return this.stepOf(id, type).at(-1)?.nextGuide || -1;
  }

  // --- Single lines

  /** The layer whose opening ends the line. */
  getlyName(task: GuideTask | null | undefined): string {
    return gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, task?.command.linkID)?.key ?? '';
  }

  /** The node path of a line's target. */
  getPath(task: GuideTask | null | undefined): string {
    if (!task || commandOf(task) !== GUIDTYPE.FINGER) return '';
    return gxls.getter.getByIdAndName(EXlsName.GUIDE_PATH, task.command.buttonID)?._path ?? '';
  }

  /** Turns the line into a text line, such as the answer to a choice. */
  tranTxtTask(task: GuideTask, txt: string, name = ''): GuideTask {
    task.command.handlerType = 1;
    task.desc = { txt, name };
    return task;
  }
}

export const gParser = new GuideParser();
