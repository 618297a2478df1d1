/** State shared by all actors of a battle, apart from the random source and reports. */
export class GlobalManager {
  selfTotalHarm = 0;
  targetTotalHarm = 0;
  /** The current nesting depth of reactions. */
  reactionDepth = 0;
  /** Set once a chain of reactions has been cut: nothing reacts until the action that began it is over. */
  isChainCut = false;
  private _counter = 1;

  constructor(public isPvp: boolean) {}

  getEffectId(): number {
    return ++this._counter;
  }

  addTotalHarm(value: number, isSelf: boolean): void {
    if (isSelf) this.selfTotalHarm += value;
    else this.targetTotalHarm += value;
  }
}
