import type { ReportRecord } from '@/battle/sim/terms/reportTerms';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

/** Indices of a round and of the next record in it. */
export interface WalkPosition {
  round: number;
  subRound: number;
}

/** Records that only scripts contain: a step of the guide, and a card that enters the board. */
export type ScriptRecord =
  | { type: 'guide'; id: number }
  | { type: 'new-card'; id: number; isSelf: boolean; selfId: number };

export type PlayedRecord = ReportRecord | ScriptRecord;
export type PlayedReports = readonly (readonly PlayedRecord[])[];

const MOST_FOLLOWERS = 100;

/** Buffs, and skills without a performance of their own, are shown together with their neighbours. */
function isHiddenEffect(record: PlayedRecord | undefined): record is ReportRecord {
  if (!record || record.type === 'guide' || record.type === 'new-card') return false;
  const skill = gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, record.id);
  if (skill) return !!skill.hide || !skill.performs?.length;
  return !!gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, record.id);
}

/**
 * Takes the next record with the hidden records that are merged into it, and advances `at`. Returns undefined at the
 * end. The playback and the background walk share it, so a position means the same to both.
 */
export function takeReport(
  reports: PlayedReports,
  at: WalkPosition,
): { record: PlayedRecord; followers: ReportRecord[] } | undefined {
  while (at.round + 1 < reports.length && at.subRound >= reports[at.round]!.length) {
    at.round += 1;
    at.subRound = 0;
  }
  const round = reports[at.round] ?? [];
  const record = round[at.subRound];
  if (!record) return undefined;
  at.subRound += 1;

  const followers: ReportRecord[] = [];
  if (isHiddenEffect(record)) {
    for (let next = round[at.subRound]; followers.length < MOST_FOLLOWERS && isHiddenEffect(next);) {
      followers.push(next);
      next = round[++at.subRound];
    }
  }
  return { record, followers };
}
