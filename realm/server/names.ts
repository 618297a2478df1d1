import { hasForbiddenWord } from '@/config/lookups/sensitiveWords';
import { EStatusCode } from '@/core/constants/statusCode';
import { isStandInName } from './standInNames';

const VISIBLE = /[\p{L}\p{N}\p{P}\p{S}]/u;
/** Characters that are invisible or blank, and line breaks. Emoji need variation selectors. */
const HIDDEN =
  /[\p{Cc}\p{Cf}\p{Co}\p{Cs}\p{Zl}\p{Zp}\u2800]|(?!\p{Variation_Selector})\p{Default_Ignorable_Code_Point}/u;

/** Two names that look the same have the same key, however their characters are encoded. */
const lookOf = (name: string): string =>
  name
    .normalize('NFKC')
    .replace(/\p{Variation_Selector}/gu, '')
    .replace(/\s+/g, ' ');

interface NameRules {
  /** In characters. */
  longest: number;
  /** The names in use. */
  others: readonly string[];
  /** The refusal of a name that is in use. */
  taken: EStatusCode;
}

/** Returns the reason why a player or a group can't take the name, which is trimmed, if there is one. */
export function flawOfName(name: string, { longest, others, taken }: NameRules): EStatusCode | undefined {
  if (!VISIBLE.test(name) || HIDDEN.test(name) || [...name].length > longest || hasForbiddenWord(name))
    return EStatusCode.NAME_NOT_ALLOWED;
  const look = lookOf(name);
  return isStandInName(look) || others.some((other) => lookOf(other) === look) ? taken : undefined;
}
