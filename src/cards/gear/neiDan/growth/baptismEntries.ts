import { colorStr, gutil_char } from '@/game';
import { ink } from '@/ui';
import type { NeiDanEntry } from '../../gearTypes';
import { attrEntry, type EntryLook, UNKNOWN_ENTRY } from '../../kit';
import { getNeiDanRandomStrenghtValue, hasPendingRoll } from '../neiDanRules';
import { extraText, peerlessEntry } from '../pillTexts';

/** A pill's random attributes, and its peerless skill as the last entry; with `isPending`, those of its unsaved roll. */
export function pillEntries(pill: NeiDanEntry, isPending = false): EntryLook[] {
  const attrs = ((isPending ? pill.tempAttrs : pill.attrs) ?? []).map(({ id, num }, index) => {
    const entry = attrEntry(id, num);
    return { ...entry, text: entry.text + extraText(id, getNeiDanRandomStrenghtValue(index, pill, isPending)) };
  });
  return [...attrs, peerlessEntry(isPending ? pill.tempSkill : pill.skill)];
}

/** Returns each entry as it looks after a baptism: locked, newly rolled, or still unknown. */
export function outcomeEntries(pill: NeiDanEntry, locks: readonly number[]): EntryLook[] {
  const rolled = hasPendingRoll(pill) ? pillEntries(pill, true) : [];
  return pillEntries(pill).map((entry, index) => {
    if (locks.includes(index)) return { ...entry, text: colorStr(gutil_char('LYNEIDAN_31'), ink.bad) };
    return rolled[index] ?? { ...UNKNOWN_ENTRY, text: gutil_char('LYNEIDAN_30') };
  });
}
