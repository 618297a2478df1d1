/*
 * Joins the EVENT_COLLECT rows with the player's records and drives the red point `lyTJMain` from
 * the rewards still due. `setData` must run before `notify` can have any effect on entries,
 * because it builds the list that records are matched against.
 */
import { assign } from '@/core/data/objects';
import { EXlsName, rowsOf } from '@/game';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { CollectRow } from '../worldRows';
import type { CollectRecord } from '../worldTypes';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyTJMain: true;
  }
}

export interface CollectEntry extends CollectRow {
  /**
   * Whether the reward has been claimed; `rewardValue` leaves such entries out.
   */
  isReward: boolean;
  /** Whether the player has found it. */
  show: boolean;
}

/** The handbook of world events. */
export class WJEventCollection {
  private entries: CollectEntry[] = [];

  setData(records: readonly CollectRecord[]): void {
    const rows = rowsOf(EXlsName.EVENT_COLLECT);
    // Copied so that the player's marks don't end up in the config rows.
    this.entries = rows.map((row) => ({ ...row, isReward: false, show: false }));
    this.notify(records);
  }

  notify(records: readonly CollectRecord[] = []): void {
    for (const { id, isReward = false } of records) {
      const entry = this.entries.find((each) => each.id === Number(id));
      // Any record marks its entry as found. One without `isReward` sets the entry back to
      // unclaimed.
      if (entry) assign(entry, { isReward, show: true });
    }
    redPointMgr.refresh('lyTJMain');
  }

  getData(): CollectEntry[] {
    return this.entries;
  }

  /** The sum of the rewards that can be claimed. */
  get rewardValue(): number {
    const due = this.entries.filter(({ show, isReward }) => show && !isReward);
    // Only the first reward of an entry counts: [[5, 20]] and [[5, 30]] add up to 50, and an empty
    // list adds 0.
    return due.reduce((sum, { reward }) => sum + (reward[0]?.[1] ?? 0), 0);
  }

  clean(): void {
    this.entries = [];
  }
}

export const wjEventCollection = new WJEventCollection();

addRedPointRules({ lyTJMain: () => wjEventCollection.rewardValue > 0 });
