import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { Label } from '@/engine/text/label';

/** Shows a text by its key: "LYBAG_0". With a place in a list, and with arguments: "LYBAG_5,1" or "LYBAG_7,0,12". */
export class TidLabel extends Label {
  static override executionOrder = 110;

  private _tid = '';

  /** Code may still put another text in its place. */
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

/** What a key with its fields stands for; an entry without a key is the text itself. */
export function textOfTid(tid: string): string {
  const [key, ...fields] = tid.split(',');
  if (!key) return tid;
  const entry = gutil_char<string | string[]>(key);
  const text = typeof entry === 'string' ? entry : (entry[Number(fields.shift() ?? 0)] ?? '');
  return sprintf(text, ...fields);
}
