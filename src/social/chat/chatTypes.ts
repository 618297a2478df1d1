/** The chat channels. Each system channel is shown inside the channel whose name it carries. */
export enum EChatType {
  ALL = 1,
  /** The sect. */
  JM,
  SERVER,
  /** Private messages. */
  USER,
  SYS,
  JM_SYS,
  /** The cross-server group. */
  KF_SERVER,
  /** The team in the abyss. */
  SYMY,
  SERVER_SYS,
  KF_SERVER_SYS,
  /** The tournament. */
  XDZD,
  /** The alliance war. */
  WMZB,
}

/** A chat line that the server writes. */
export interface SystemLine {
  type: EChatType;
  /** The TXT_LOG row of its template. */
  id: number;
  params: string[];
  ts: number;
}
