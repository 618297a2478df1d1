import { hasForbiddenWord } from '@/config/lookups/sensitiveWords';
import { EStatusCode } from '@/core/constants/statusCode';
import { isStandInName } from './standInNames';

const VISIBLE = /[\p{L}\p{N}\p{P}\p{S}]/u;
/** These change how other characters look, and are invisible themselves. Emoji and Persian names need them. */
const JOINERS = /[\p{Variation_Selector}\p{Join_Control}]/gu;
/** Other characters that are invisible or blank, and line breaks. */
const HIDDEN = /[\p{Cc}\p{Cf}\p{Co}\p{Cs}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2800]/u;

/** Two names that look the same have the same key, however their characters are encoded. */
const lookOf = (name: string): string => name.normalize('NFKC').replace(JOINERS, '').replace(/\s+/g, ' ');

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
  const look = lookOf(name);
  const isVisible = VISIBLE.test(name) && !HIDDEN.test(name.replace(JOINERS, ''));
  if (!isVisible || [...name].length > longest || hasForbiddenWord(look)) return EStatusCode.NAME_NOT_ALLOWED;
  return isStandInName(look) || others.some((other) => lookOf(other) === look) ? taken : undefined;
}
