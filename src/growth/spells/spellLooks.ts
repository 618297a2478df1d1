import { gxls, qualityColorHex } from '@/game';
import { specialStarsOf } from './spellRules';
import { getXianShuTalentTxt, talentLabel } from './talentTexts';
import { isLearned, type Spell } from './xianShuMgr';

export const spellIcon = ({ icon }: Spell): string => `xianShu:${icon}`;

/** The qualities of spells count from 1, and their colours begin with blue. */
export const spellColor = ({ quality }: Spell): string => qualityColorHex[quality + 2] ?? qualityColorHex[0];

/** One line for the talent that the spell comes with, and one for each of its special stars. */
export function talentRows(spell: Spell): { label: string; text: string; isUnlocked: boolean }[] {
  const unlocked = isLearned(spell) ? gxls.getter.getXianShuUnlockTalents(spell).length : 0;
  return specialStarsOf(spell.quality).map((star, position) => ({
    label: talentLabel(position, star),
    text: getXianShuTalentTxt(spell.talents[position]),
    isUnlocked: position < unlocked,
  }));
}
