/*
 * Sums up the pills that it is given and writes the result into the dialog once, when it opens.
 * Attributes and bonuses come from the whole list, while the skill block depends on a full suit
 * and on its lowest star.
 */
import { sprintf_g } from '@/game';
import { AttrListView, fill, ink, type Layers, part, showRows, UIBase } from '@/ui';
import { extSkillText } from '../../../cardValues';
import type { NeiDanEntry } from '../../gearTypes';
import { linesOfCell } from '../../kit';
import { skillDesc, starName, suitName, suitSkillAt } from '../pillTexts';
import { activeBonuses, fullSuitOf, mainAttrs } from '../setBonuses';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanAttrDetail: { nds: readonly NeiDanEntry[] };
  }
}

/** Shows the combined attributes and set bonuses of one card's pills. */
export class LyNeiDanAttrDetail extends UIBase {
  override init({ nds }: Layers['lyNeiDanAttrDetail']): void {
    const [bonuses, suit] = [activeBonuses(nds), fullSuitOf(nds)];
    part(this, 'attrs', AttrListView).show(linesOfCell(mainAttrs(nds)));
    fill(this, {
      noPills: !nds.length,
      suits: bonuses.join('\n'),
      suitLock: !bonuses.length,
      skillLock: !suit,
      suitSkill: !!suit,
    });
    // Without a full suit the skill block is hidden, so there is nothing below to fill.
    if (!suit) return;
    // The weakest pill decides the skill: with stars 5, 5 and 4, the skill of star 4 is named and
    // its tier highlighted.
    const lowest = Math.min(...nds.map(({ star }) => star));
    fill(this, {
      skillIcon: { frame: `skill:${suit.icon}` },
      skillName: extSkillText(suitSkillAt(suit, lowest))?.name ?? '',
      lbTips: sprintf_g('LYNEIDAN_41', suitName(suit)),
    });
    showRows(part(this, 'tiers'), suit.starSkill, (row, [star, skill]) =>
      fill(row, {
        '.': { frame: star === lowest ? 'ui:row-on' : 'ui:row' },
        star: starName(star),
        desc: { text: skillDesc(skill), color: star === lowest ? ink.good : ink.faint },
      }),
    );
  }
}
