export const GM_PROTO = { SEND_COMMAND: 'main.mainHandler.sendGM' } as const;

/** The commands of test accounts: the row ids of the table GM, and `type` of the request. */
export enum EGmCommand {
  GIVE = 1,
  SET_LEVEL = 2,
  PASS_HOURS = 3,
  GO_TO_TIME = 4,
  GO_TO_PHASE = 5,
  LEAVE_SECT = 6,
}

export interface GmRow {
  id: EGmCommand;
  name: string;
  /** The number of arguments, 0 to 4. */
  res: number;
  _des: string;
  _val1Tip?: string;
  _val2Tip?: string;
  _val3Tip?: string;
  _val4Tip?: string;
}

declare module '@/config/tables' {
  interface Tables {
    gm: GmRow;
  }
}
