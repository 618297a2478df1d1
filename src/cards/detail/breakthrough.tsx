import { gutil_char } from '@/game';
import { Component, fill, part, stopTweens, tween } from '@/ui';
import { ref, ResultRibbon, Skeleton } from '@/ui/kit';
import { cardRowOf } from '../cardValues';
import { CAMPTYPE } from '../cardTypes';
import { EUpGradeType } from '../results/upGradeType';
import { improvedSkill } from '../skills/cardSkills';
import { setCardSkill, SkillCell } from '../skills/skillRow';
import type { SMCard } from '../store/smCard';

const SHOWN = 1.6;
const FADE = 0.3;

const BURSTS: { [camp: number]: string } = {
  [CAMPTYPE.YIN]: 'violet',
  [CAMPTYPE.FENG]: 'jade',
  [CAMPTYPE.HUO]: 'ember',
  [CAMPTYPE.SHUI]: 'azure',
  [CAMPTYPE.SHENG]: 'cinnabar',
};

export class BreakthroughView extends Component {
  burst!: Skeleton;

  /** Celebrates the level that the card has just reached, and disappears by itself. */
  show(card: SMCard): void {
    const { node, burst } = this;
    const { id, star, lv } = card;
    const skill = improvedSkill({ id, star, lv: lv - 1 }, card);
    fill(node, { title: gutil_char<string[]>('CARD_RESULT_TITLES')[EUpGradeType.SMLV], pfSMSkillItem: !!skill });
    if (skill) setCardSkill(part(node, 'pfSMSkillItem'), card, skill.index);
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    burst.path = `spine/fx/burst.${BURSTS[cardRowOf(id)?.cardCamp ?? 0] ?? 'gold'}`;
    burst.play('animation');
    tween(node)
      .delay(SHOWN)
      .to(FADE, { opacity: 0 })
      .call(() => (node.active = false))
      .start();
  }
}

/** A burst in the colour of the card's camp, a ribbon, and the talent that has improved. */
export const Breakthrough = ({ name }: { name: string }) => (
  <node name={name} active={false}>
    <BreakthroughView burst={ref('./burst', Skeleton)} />
    <node name="burst" scale={3}>
      <Skeleton />
    </node>
    <ResultRibbon y={150} width={420} />
    <SkillCell y={44} />
  </node>
);
