declare module '@/config/tables' {
  interface Tables {
    plotGuide: GuideRow;
    globalGuide: GuideRow;
    txtPlot: PlotTextRow;
    guidePath: GuidePathRow;
    triggerNode: TriggerNodeRow;
    weakGuideTrigger: WeakGuideRow;
  }
}

/** A line of a guide. `nextGuide` chains them; neighbours with the same `step` are done or skipped together. */
export interface GuideRow {
  id: number;
  step: number;
  nextGuide?: number;
  /** An index into `guiTypeArr`. */
  type: number;
  /** The finger's target: a row of GUIDE_PATH or `GuideCloseMask`, or a row of MAP_POS for `guidePos`. */
  button?: number;
  /** The link whose layer's opening ends the line. */
  linkId?: number;
  txtPlot?: number;
  /** The link of the screen that the line needs. */
  atLinkIds?: number | number[][];
  /** A screen or event that has to be ready first. */
  stowStep?: string;
  ext?: number;
  /** The figure beside the text, "%s" for the player's own. */
  npc?: string;
  /** The portrait shown beside the finger's tip text. */
  cardSprite?: string;
  /** From which side the figure comes: -1 left, 1 right, 0 neither. */
  liHuiDir?: number;
  liHuiaddPos?: string | number[][];
  shake?: boolean;
  /** In a triggered guide, whether taps are confirmed by the server and a skip is reported. */
  upload?: boolean;
  /**
   * The condition for skipping the line (a number) or its step (points with a value each). See
   * `stepConditions.ts`.
   */
  conditionType?: number | number[][];
  /** The condition to wait for after the server has confirmed a tap. */
  conditionNext?: number;
  /** Seconds before the line begins, in which the effect of the previous tap can be seen. */
  delayTime?: number;
  direction?: number;
  pointKey?: string;
  skip?: number;
}

/** A line of dialogue and its speaker. A choice also lists the answers and where each leads. */
export interface PlotTextRow {
  id: number;
  txt: string;
  /** "%s" is the player's name. */
  name?: string;
  button1?: string;
  button2?: string;
  button3?: string;
  story1?: string;
  story2?: string;
  story3?: string;
}

export interface GuidePathRow {
  id: number;
  _path: string;
}

/** Starts the guide at `guide` when a point has reached a value, or when a link has opened. */
export interface TriggerNodeRow {
  id: number;
  /** The trigger type: 1 reads `point` and `para`, 2 reads `linkId`. */
  type: number;
  /** The earliest server day on which it triggers. */
  openDay?: number;
  /** A row of GLOBAL_GUIDE. */
  guide: number;
  point?: number;
  para?: number;
  linkId?: number;
}

/** A hint that shows on a screen, for as long as the player seems to need it. */
export interface WeakGuideRow {
  id: number;
  /** The point that measures progress. The hint shows from the value `para` until `levelMax`. */
  point: number;
  para: number;
  levelMax: number;
  /** The number of completions after which the hint is retired. */
  num: number;
  lyName?: string;
  /** The delay in seconds before the hint appears. */
  stop?: number;
  /** A row of GLOBAL_GUIDE. */
  triggerId: number;
  /** Lower ones are tried first. */
  priority: number;
  /** A condition of `GuideLowStateContext`. */
  type: number;
}
