import { sprintf_g } from '@/game';
import { AttrListView, Component, ETileListView, fill, part } from '@/ui';
import { EDarkColor } from '@/core/constants/quality';
import type { Worn } from '../../equipment/slotRules';
import { attrText, linesOfCell } from '../../kit';
import { talentAt, weaponLevels } from '../hunQiRules';
import { levelLabel, talentDesc, weaponAttrs } from '../weaponLooks';

interface TalentLine {
  level: number;
  text: string;
  isReached: boolean;
}

function talentLines({ id, lv = 0, strongLv = 0 }: Worn): TalentLine[] {
  return weaponLevels().flatMap(({ id: level, talentUnlock, talentAttr }) => {
    const skill = talentAt(id, level);
    if (talentUnlock && !skill) return [];
    const lines: TalentLine[] = [];
    if (skill) lines.push({ level, text: talentDesc(skill), isReached: Math.max(lv, strongLv) >= level });
    if (talentAttr)
      lines.push({ level, text: talentAttr.map((pair) => attrText(...pair)).join(' · '), isReached: lv >= level });
    return lines;
  });
}

/** A weapon's attributes, and what each of its levels unlocks. */
export class PfSMSBDetail extends Component {
  show(weapon: Worn, keepPos = true): void {
    part(this, 'attrs', AttrListView).show(linesOfCell(weaponAttrs(weapon)).filter(({ value }) => value));
    part(this, 'list', ETileListView<TalentLine>).setRows(
      talentLines(weapon),
      (cell, { level, text, isReached }) => {
        const color = isReached ? EDarkColor.Green : EDarkColor.Grey2;
        fill(cell, {
          skill1: { text: sprintf_g('LYSMSBDETAIL_4', levelLabel(level)), color },
          skill2: { text, color },
        });
      },
      { keepPos },
    );
  }
}
