import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { Label } from '@/engine/text/label';

/** Shows a text by its key: "LYBAG_0". A list index and arguments may follow: "LYBAG_5,1" or "LYBAG_7,0,12". */
export class TidLabel extends Label {
  static override executionOrder = 110;

  private _tid = '';

  /** Setting `text` later overrides it. */
  get tid(): string {
    return this._tid;
  }
  set tid(value: string | number) {
    const tid = String(value);
    if (tid === this._tid) return;
    this._tid = tid;
    this.text = textOfTid(tid);
  }
}

/** Resolves a key with its index and arguments. A value without a key is returned as it is. */
export function textOfTid(tid: string): string {
  const [key, ...fields] = tid.split(',');
  if (!key) return tid;
  const entry = gutil_char<string | string[]>(key);
  const text = typeof entry === 'string' ? entry : (entry[Number(fields.shift() ?? 0)] ?? '');
  return sprintf(text, ...fields);
}
