import type { PlayedReports } from '../flow/reportWalk';
import type { ReportRecord } from '../sim/terms/reportTerms';

/**
 * A sub-record is played with its parent, which may be before records that happened earlier: a revival comes before the
 * follow-up blow on the fallen card. This returns a copy of the report in which such an overtaken record leaves its
 * targets with their newer hit points.
 */
export function inPlayOrder(reports: PlayedReports): PlayedReports {
  const newest = new Map<string, { order: number; hp: number }>();

  function mend(record: ReportRecord): ReportRecord {
    const { order = Infinity } = record;
    const targets = record.targets.map((target) => {
      const key = `${target.isSelf} ${target.id}`;
      const known = newest.get(key);
      if (known && known.order > order) return { ...target, finalValue: known.hp };
      if (target.finalValue !== undefined) newest.set(key, { order, hp: target.finalValue });
      return target;
    });
    return { ...record, targets, subDetails: record.subDetails.map(mend) };
  }

  return reports.map((round) => round.map((record) => ('targets' in record ? mend(record) : record)));
}
