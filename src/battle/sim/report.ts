import type { Target } from './actors/attributes';
import type { BaseEffect } from './effects/effect';
import type { EFightDetailType, ReportRecord, ReportTarget } from './terms/reportTerms';

/** Collects a battle's report, with one list of records per round. */
export class ReportManager {
  private readonly _reports: ReportRecord[][] = [];
  /** Follow-ups of this round whose parent has not been written yet, by the parent's unique id. */
  private readonly _tempSub = new Map<number, ReportRecord[]>();
  private _count = 0;

  initRoundReport(): void {
    this._reports.push([]);
    this._tempSub.clear();
  }

  getReports(): ReportRecord[][] {
    return this._reports;
  }

  get curIdx(): number {
    return this._reports.length - 1;
  }

  getCurReport(): ReportRecord[] | undefined {
    return this._reports[this.curIdx];
  }

  /**
   * Writes a record; with a parent it goes under the latest record of that effect in this round, or waits for one.
   * What happens during set-up, before the first round, is not reported.
   */
  addReport(
    actor: Target,
    type: EFightDetailType,
    targets: ReportTarget[] = [],
    effect?: BaseEffect,
    parent?: number,
  ): void {
    const round = this.getCurReport();
    if (!round) return;
    const record: ReportRecord = {
      id: effect?.id || -1,
      uniqueId: effect?.uniqueId ?? -1,
      selfId: actor.id,
      isSelf: actor.isSelf,
      type,
      targets,
      subDetails: [],
      order: this._count++,
    };
    if (parent !== undefined) return this._attach(round, parent, record);
    round.push(record);
    const waiting = this._tempSub.get(record.uniqueId);
    if (!waiting) return;
    record.subDetails.push(...waiting);
    this._tempSub.delete(record.uniqueId);
  }

  private _attach(round: ReportRecord[], parent: number, record: ReportRecord): void {
    for (let i = round.length - 1; i >= 0; i--) {
      if (round[i]!.uniqueId === parent) {
        round[i]!.subDetails.push(record);
        return;
      }
    }
    const waiting = this._tempSub.get(parent);
    if (waiting) waiting.push(record);
    else this._tempSub.set(parent, [record]);
  }
}
