import { EXlsName } from '../xlsName';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gutil_char } from '@/core/text/gutil';
import { rowsOf } from './tableRows';

declare module '../tables' {
  interface Tables {
    sensitivewords: { id: number; words: string };
  }
}

/** Whether a player's text is free of forbidden words; tells the player when it isn't. */
export function sensitiveWordsCheck(text: string): boolean {
  const rows = rowsOf(EXlsName.SENSITIVEWORDS);
  // An empty word would match every text.
  if (!rows.some(({ words }) => words && text.includes(words))) return true;
  eventDispatcher.dispatchEvent(UIEvent.FLOAT_TIPS, [gutil_char('SENSITIVE_WORDS')]);
  return false;
}
