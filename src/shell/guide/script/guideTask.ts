/** The kinds of guide lines; a row's `type` is an index into `guiTypeArr`. */
export const GUIDTYPE = {
  TXT: 'text',
  SELECTOR: 'selector',
  FINGER: 'finger',
  FIGHT: 'fight',
  GUIDEPOS: 'guidePos',
} as const;
export type GuideCommandName = (typeof GUIDTYPE)[keyof typeof GUIDTYPE];
export const guiTypeArr: readonly (GuideCommandName | '')[] = [
  '',
  GUIDTYPE.TXT,
  GUIDTYPE.SELECTOR,
  GUIDTYPE.FINGER,
  GUIDTYPE.FIGHT,
  GUIDTYPE.GUIDEPOS,
];

/** A line's text, its speaker and the speaker's entrance. */
export interface Speech {
  desc: { txt: string; name: string };
  /** The figure beside the text, "%s" for the player's own. */
  npc?: string;
  /** The portrait shown beside the finger's tip text. */
  cardPrite?: string;
  liHuiDir: number;
  liHuiaddPos: [x: number, y: number];
  shake: boolean;
}

/** A line of a guide as it is carried out. */
export interface GuideTask extends Speech {
  id: number;
  delayTime: number;
  upload?: boolean;
  conditionType?: number | number[][];
  conditionNext?: number;
  command: {
    handlerType: number;
    buttonID: number;
    linkID: number;
    txtPlotID: number;
    atLinkIds: number[];
    direction?: number;
    stowStep?: string;
    pointKey?: string;
    skip?: number;
    ext?: number;
  };
}

/** A line as plain text, for display outside the guide. */
export interface DilogTask {
  id: number;
  npc?: string;
  desc: string;
  name: string;
  cardPrite?: string;
  type: number;
}

export const commandOf = (task: GuideTask): GuideCommandName | '' => guiTypeArr[task.command.handlerType] ?? '';

/** The phases of a line. */
export enum GUIDESTEPSTATUE {
  /** The line is read, and the screen that it needs is opened. */
  READ = 1,
  /** The line is being executed. */
  STAR,
  END,
}
