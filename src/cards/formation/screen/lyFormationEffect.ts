/*
 * Fills the dialog with one section for each group of camp effect rows, one line for each row. The
 * ids passed to `init` decide what is lit: a section when one of its rows matches, a line only
 * when its own row does. Without ids everything stays grey.
 */
import { EXlsName, getTxt, gxls } from '@/game';
import { copyNode, createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import type { CampEffectRow } from '@/config/rows/cards';
import { campTag } from '../campTag';

/**
 * Picked by the first row's `icon`, which counts from 1: icon 2 takes '#bf3625'.
 */
const titleColorStrs = ['#ce9345', '#bf3625', '#4d8be8', '#00d7d1', '#cc61f9', '#ff7a3f'];

const textOf = ({ skillBuff }: CampEffectRow, column: string): string =>
  getTxt(EXlsName.TXT_SKILL, gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, skillBuff)?.txtSkill, column);

/** Lists every camp effect with its steps, and lights those that a team has reached. */
export class LyFormationEffect extends UIBase {
  content!: Node;
  /** The template of a section. */
  item!: Node;

  override init(matched: Layers['lyFormationEffect']): void {
    createDialog({ content: this.content, host: this, tid: 'FORMATION_EFFECTS' });
    for (const rows of Object.values(gxls.getter.getTempConfigByName(EXlsName.TEMP_CARD_ARRAY) ?? {})) {
      const section = copyNode(this.item);
      // The template is inactive, so its copy has to be switched on.
      section.active = true;
      this.item.parent!.addChild(section);
      drawSection(section, rows, matched || []);
    }
  }
}

function drawSection(section: Node, rows: readonly CampEffectRow[], matched: readonly number[]): void {
  const [first] = rows;
  const isActive = rows.some(({ id }) => matched.includes(id));
  fill(section, {
    name: { text: textOf(first, 'name'), color: isActive ? titleColorStrs[first.icon - 1] : '#aeaeae' },
    icon: { frame: campTag([first.id]), grey: !isActive },
  });
  const template = part(section, 'desc0');
  rows.forEach((row, index) => {
    // The first row uses the template line itself, the others use copies named `desc1`, `desc2`
    // and so on.
    const line = index ? copyNode(template) : template;
    line.name = `desc${index}`;
    if (index) section.addChild(line);
    const text = textOf(row, '_desc');
    // Texts carry their colour inside; swapping the grey code for green lights the line and leaves
    // other colours alone.
    fill(line, { '.': matched.includes(row.id) ? text.replaceAll('aeaeae', '65c363') : text });
  });
}
