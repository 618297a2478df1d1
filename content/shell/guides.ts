import { EXlsName } from '@/config/xlsName';
import type { GuideRow, PlotTextRow } from '@/shell/guide/script/guideRows';
import { guiTypeArr, type GuideCommandName } from '@/shell/guide/script/guideTask';
import { t, table, type TableSource, type Written } from '../table';
import { pathId, type Target } from './guidePaths';

/** A line of a guide, with its text in place. */
export interface Line extends Omit<Written<GuideRow>, 'id' | 'step' | 'nextGuide' | 'type' | 'txtPlot'> {
  does: GuideCommandName;
  text?: string;
  /** Up to three answers, each with what is said to it. */
  answers?: [answer: string, story: string][];
}

export const say = (text: string, more?: Partial<Line>): Line => ({ does: 'text', text, ...more });

export const tap = (target: Target, text?: string, more?: Partial<Line>): Line => ({
  does: 'finger',
  button: pathId(target),
  text,
  ...more,
});

/** A speaker's name, figure and portrait for the finger's tip text. */
export interface Speaker {
  name: string;
  npc: string;
  cardSprite?: string;
}

const STEP = 10;

function textOf(id: number, { name }: Speaker, { text = '', answers = [] }: Line): PlotTextRow {
  const options = answers.flatMap(([answer, story], index) => [
    [`button${index + 1}`, answer],
    [`story${index + 1}`, story],
  ]);
  return { id, name, txt: text, ...Object.fromEntries(options) };
}

/**
 * Builds a guide from its steps, which are lists of lines that are done or skipped together. Ids count from `first`, ten
 * for each step. An interrupted step restarts, so its first line needs a condition if the step can't be done twice.
 */
export function guide(
  name: typeof EXlsName.PLOT_GUIDE | typeof EXlsName.GLOBAL_GUIDE,
  first: number,
  speaker: Speaker,
  steps: readonly (readonly Line[])[],
): TableSource[] {
  const lines = steps.flatMap((step, index) =>
    step.map((line, place) => ({ line, step: first + index, id: first + index * STEP + place })),
  );
  const rows = lines.map(({ line: { does, text, answers: _answers, ...line }, step, id }, index): Written<GuideRow> => {
    const isSpoken = does === 'text' || does === 'selector';
    return {
      id,
      step,
      type: guiTypeArr.indexOf(does),
      ...(lines[index + 1] && { nextGuide: lines[index + 1]!.id }),
      ...(text && { txtPlot: id }),
      ...(isSpoken ? { npc: speaker.npc, liHuiDir: -1, liHuiaddPos: [[30, 0]] } : { cardSprite: speaker.cardSprite }),
      ...line,
    };
  });
  return [
    table(name, rows, {
      nextGuide: name,
      txtPlot: EXlsName.TXT_PLOT,
      linkId: EXlsName.LINK_TABLE,
      atLinkIds: EXlsName.LINK_TABLE,
    }),
    table(
      EXlsName.TXT_PLOT,
      lines.flatMap(({ id, line }) => (line.text ? [textOf(id, speaker, line)] : [])),
    ),
  ];
}

/** The fox who keeps the lamp in the player's cave. */
export const azhao: Speaker = { name: t('阿照', 'Azhao'), npc: 'fox', cardSprite: 'fox-head' };
