import { EReceiveStatus } from '../constants/gameCodes';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const order = { [FINISHED]: 0, [UNFINISHED]: 1, [RECEIVED]: 2 };

/** The status of a reward. A claimed one stays claimed, whatever its progress. */
export function receiveStatus(progress: number, target: number, isClaimed: boolean): EReceiveStatus {
  if (isClaimed) return RECEIVED;
  return progress >= target ? FINISHED : UNFINISHED;
}

/** A sorted copy: claimable, then unfinished, then claimed. Within a status rows go by id, or keep their order without one. */
export const sortByStatus = <Row extends { status: EReceiveStatus; id?: number }>(rows: readonly Row[]): Row[] =>
  [...rows].sort((a, b) => order[a.status] - order[b.status] || (a.id ?? 0) - (b.id ?? 0));
