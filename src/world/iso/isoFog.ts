/** The fog of one column: its index in the low six bits, and above them one bit for each row that is open. */
export type FogValue = number | string | bigint;

/** The bit of each row. They reach 2^42, which is beyond the 32-bit operators of `number`. */
export const IsoMaskTag: readonly bigint[] = Array.from({ length: 37 }, (_, row) => 1n << BigInt(6 + row));

/** Which tiles are under fog. A column without a value has none, and neither have rows without a bit. */
export class IsoFog {
  private readonly columns = new Map<number, bigint>();

  static columnOf(value: FogValue): number {
    return Number(BigInt(value) & 63n);
  }

  set(value: FogValue): void {
    this.columns.set(IsoFog.columnOf(value), BigInt(value));
  }

  clear(): void {
    this.columns.clear();
  }

  covers(col: number, row: number): boolean {
    const value = this.columns.get(col);
    const bit = IsoMaskTag[row];
    return value !== undefined && bit !== undefined && !(value & bit);
  }

  open(col: number, row: number): void {
    if (this.covers(col, row)) this.set(this.columns.get(col)! | IsoMaskTag[row]!);
  }

  /** The tiles under fog that a new value of their column opens. */
  openedBy(value: FogValue): [col: number, row: number][] {
    const [bits, col] = [BigInt(value), IsoFog.columnOf(value)];
    return IsoMaskTag.flatMap((bit, row) => (bits & bit && this.covers(col, row) ? [[col, row]] : []));
  }

  /** Whether the first `rows` rows of every column are open. */
  isEmpty(rows: number): boolean {
    const all = IsoMaskTag.slice(0, rows).reduce((bits, bit) => bits | bit, 0n);
    return [...this.columns.values()].every((value) => (value & all) === all);
  }
}
