import { fill, UIBase } from '@/ui';

/** Shows which battle of a match is being fought. */
export class PfFightTitleXLDC extends UIBase {
  /** One frame for each battle. */
  spfsFightIdx: string[] = [];
  private _fightIdx = -1;

  override init(): void {
    this.reset();
  }

  /** The battle screen calls this for each further battle. */
  override reset(): void {
    this._fightIdx++;
    fill(this, { spFightIdx: { frame: this.spfsFightIdx[this._fightIdx % this.spfsFightIdx.length] } });
  }
}
