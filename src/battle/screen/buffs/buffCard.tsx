import { EXlsName, gxls } from '@/game';
import { copyNode, fill, type Node } from '@/ui';
import { Glow, Panel, type PrefabChildren, Rich, size, Sprite, Title } from '@/ui/kit';
import { Atlas } from '@/core/constants/assetNames';
import type { SkillTextRow } from '../../sim/rows/skillRows';

const PITCH = 208;

export type BuffText = Partial<SkillTextRow> & { /** The camp that the buff is for. */ camp?: number };

/** A mode's buff as an upright card. It is a hidden template, which `dealBuffCards` copies. */
export const BuffCard = ({ children }: { children?: PrefabChildren }) => (
  <Panel name="itemP" width={200} height={440} active={false}>
    <Glow y={140} width={220} />
    <node name="icon" y={140} width={104} height={104}>
      <Sprite />
    </node>
    <Title name="name" y={44} width={176} height={68} size={size.large} />
    <Rich name="desc" y={-102} width={168} height={200} size={size.small} verticalAlign="top" />
    {children}
  </Panel>
);

/** The text of a mode's extra effect. */
export function buffTextOf(id: number): BuffText {
  const { getter } = gxls;
  const skill = getter.getByIdAndName(EXlsName.TRICKS_SKILLS, id) ?? getter.parseSkillBase(id);
  return getter.getByIdAndName(EXlsName.TXT_SKILL, Number(skill?.txtSkill)) ?? {};
}

/** Lays a card for each buff side by side, beside the template. More than three are made smaller to fit. */
export function dealBuffCards(template: Node, buffs: readonly BuffText[]): Node[] {
  const box = template.parent!;
  box.scale = Math.min(1, 3 / buffs.length);
  return buffs.map(({ icon, name = '', _desc = '' }, index) => {
    const card = copyNode(template);
    box.addChild(card);
    card.name = 'buff';
    card.x = (index - (buffs.length - 1) / 2) * PITCH;
    fill(card, { '.': true, icon: { frame: icon ? `${Atlas.SKILL}:${icon}` : null }, name, desc: _desc });
    return card;
  });
}
