/** The template of a mail, a log entry, a system line or an announcement. */
export interface LogRow {
  id: number;
  /** The text. Parameters fill its markers in order: "%s" a text, "%*%" a list of goods, "%|…%|" a table reference. */
  _desc: string;
  /** A mail's title. */
  title?: string;
  /** A mail's tab: 0 or absent for mail, 1 for notices, 2 for letters. */
  subType?: number;
  /** Whether the main screen's chat strip shows it as a system line. */
  show?: number;
  /** The GLOBAL_REWARD row of a mail that pays everybody the same. */
  reward?: number;
  /** The mail's rewards by rank, in rank order; or by the damage to reach, each with its tier. */
  rankingReward?: [rewardId: number, lastRank: number, ...tier: number[]][];
}

declare module '@/config/tables' {
  interface Tables {
    txtLog: LogRow;
  }
}
