import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { FloorRow } from '../trialRows';
import type { BuZhouShanRecord } from '../trialTypes';

/** Lookups in a table of floors that are grouped into rounds. */
export class RunFloors {
  constructor(private readonly _table: typeof EXlsName.XIN_MO | typeof EXlsName.BU_ZHOU_SHAN) {}

  get all(): FloorRow[] {
    return getConfigByFilter(this._table, () => true);
  }

  at(floor = 1): FloorRow | undefined {
    return gxls.getter.getByIdAndName(this._table, floor);
  }

  /** The row of a floor, or the last row for a player who has cleared them all. */
  nearest(floor = 1): FloorRow {
    return this.at(floor) ?? this.all.at(-1)!;
  }

  ofRound(round: number): FloorRow[] {
    return getConfigByFilter(this._table, (row) => row.round === round);
  }

  /** The first floor of the round that holds a floor. Beyond the last floor it is that floor itself. */
  roundStartOf(floor: number): number {
    return floor - (this.at(floor)?.bout ?? 1) + 1;
  }
}

export const xinMoFloors = new RunFloors(EXlsName.XIN_MO);
export const mountainFloors = new RunFloors(EXlsName.BU_ZHOU_SHAN);

/** From here on, Mount Buzhou is so much harder than in earlier versions that a player climbs it half as fast. */
const FIRST_RAISED = 145;

/**
 * The enemies on a floor of Mount Buzhou. Whoever had come far before the later ones became stronger has a lead: he goes on
 * among those of lower floors, since he would be held up for months otherwise.
 */
export const mountainTeamOf = ({ id }: FloorRow, lead = 0): number =>
  mountainFloors.nearest(Math.max(id - lead, Math.min(id, FIRST_RAISED - 1))).monsterTeam;

/** Whether the first reward of a floor of Mount Buzhou is waiting to be claimed. */
export const isClaimable = ({ id, firstReward }: FloorRow, run: Partial<BuZhouShanRecord> = {}): boolean =>
  !!firstReward && id < (run.maxFloor ?? 1) && !run.receivedIds?.includes(id);
