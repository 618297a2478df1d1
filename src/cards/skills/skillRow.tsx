/*
 * Draws skill icons and binds them to a card. `SkillRow` builds four cells and a `SkillRowView`,
 * whose `show` passes each cell with its index to `setCardSkill`. That index selects the icon, the
 * number and the key in `SKILL_KEYS` alike, so these lists must keep the same order.
 */
import { gui } from '@/game';
import { Component, fill, type Node } from '@/ui';
import { full, Layout, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';
import { cardRowOf } from '../cardValues';
import { type CardGrade, skillNumbers } from './cardSkills';
import { ESkillDetailType, ESMSkillType, SKILL_KEYS } from './skillTypes';

/** A skill icon ("icon") with a number ("txt2") on a badge ("bg2"). */
export const SkillCell = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <node name="pfSMSkillItem" width={96} height={96} {...place}>
    <node name="icon" {...full}>
      <Sprite />
    </node>
    <node name="tag" x={-34} y={34} width={30} height={30} active={false}>
      <Sprite frame="ui:star-3" />
    </node>
    <node name="bg2" x={34} y={-32} width={38} height={38}>
      <Sprite frame="ui:round" />
      <Text name="txt2" size={size.small} bold y={1} />
    </node>
    {children}
  </node>
);

/** Fills a `SkillCell` with one of a card's four skills. A tap explains the skill. */
export function setCardSkill(cell: Node, card: CardGrade, index: number, type = ESkillDetailType.CARD): void {
  // A card without a row, or without an icon at this index, hides the whole cell.
  const icon = cardRowOf(card.id)?.skillsIcon[index];
  // The id stays 0 because `typeStr` and the card in `opation` are enough to find the skill when
  // the pop-up builds its text.
  const click = () =>
    gui.openLayer('lySkillDetail', { id: 0, type, ext: { typeStr: SKILL_KEYS[index], opation: card } });
  fill(cell, {
    '.': { show: !!icon, click },
    icon: { frame: icon ? `skill:${icon}` : null },
    tag: index === ESMSkillType.STAR,
    txt2: skillNumbers(card)[index],
  });
}

/**
 * Cells are taken by position among the node's children, so the four cells must stay in front of
 * anything else placed in the row. Calling `show` again refills the same cells for another card.
 */
export class SkillRowView extends Component {
  show(card: CardGrade, type?: ESkillDetailType): void {
    SKILL_KEYS.forEach((_key, index) => setCardSkill(this.node.children[index], card, index, type));
  }
}

/** A card's four skills side by side; children follow them. */
export const SkillRow = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <node name="skillParent" height={96} {...place}>
    <SkillRowView />
    <Layout spacingX={32} />
    {SKILL_KEYS.map(() => (
      <SkillCell />
    ))}
    {children}
  </node>
);
