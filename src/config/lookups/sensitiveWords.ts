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

/** Whether a player's text contains a forbidden word, in capital or small letters. The game server asks as well. */
export function hasForbiddenWord(text: string): boolean {
  const wanted = text.toLowerCase();
  // An empty word would match every text.
  return rowsOf(EXlsName.SENSITIVEWORDS).some(({ words }) => words && wanted.includes(words.toLowerCase()));
}

/** Whether a player's text is free of forbidden words; tells the player when it isn't. */
export function sensitiveWordsCheck(text: string): boolean {
  if (!hasForbiddenWord(text)) return true;
  eventDispatcher.dispatchEvent(UIEvent.FLOAT_TIPS, [gutil_char('SENSITIVE_WORDS')]);
  return false;
}
