import { fill, type Node, part } from '@/ui';
import { getFormationExt, getFormationType, formationCards } from '@/battle/flow/ownSide';
import type { FightType } from '@/battle/flow/flowTypes';
import { CardUtil } from '@/cards/cardUtil';
import { setInfoLittleCard } from '@/cards/cells';
import type { SMCard } from '@/cards/store/smCard';
import { clamp } from '@/engine/math';
import { Bar, full, Layout, LittleCard, type Place, Sprite } from '@/ui/kit';
import type { RunCard } from './buildingTypes';

export interface TeamMember {
  card: SMCard;
  position: number;
  /** The share of hit points left, from 0 for a fallen card to 1. */
  health: number;
}

/** The cards of a building's formation with the health that the run has left them. */
export function runTeamOf(type: FightType): TeamMember[] {
  const { hmp = {} } = getFormationExt(type);
  return formationCards(getFormationType(type)).map(({ card, entry: { uniqueId, position } }) => {
    const { curHp, maxHp }: Partial<RunCard> = hmp[uniqueId] ?? {};
    const fullHp = () => Math.max(1, maxHp ?? CardUtil.getCard(card.cardItem).baseAttr.hp ?? 0);
    return { card, position, health: curHp === undefined ? 1 : clamp(curHp / fullHp(), 0, 1) };
  });
}

/** Fills a `RunTeam`. `more` can add to each slot. */
export function drawTeam(
  slots: Node,
  team: readonly TeamMember[],
  more?: (slot: Node, member: TeamMember | undefined) => void,
): void {
  slots.children.forEach((slot, index) => {
    const member = team.find(({ position }) => position === index + 1);
    fill(slot, { card: !!member, bar: { show: !!member, progress: member?.health }, dead: member?.health === 0 });
    if (member) setInfoLittleCard(part(slot, 'card'), member.card);
    more?.(slot, member);
  });
}

/** The six positions of a formation with health bars, in two rows or in one. */
export const RunTeam = ({ inLine = false, ...place }: Place & { inLine?: boolean }) => (
  <node name="team" width={inLine ? 732 : 432} height={inLine ? 112 : 256} {...place}>
    <Layout type="grid" columns={inLine ? 6 : 3} spacingX={inLine ? 12 : 48} spacingY={32} />
    {Array.from({ length: 6 }, () => (
      <node name="slot" width={112} height={112}>
        <Sprite frame="littleCards:bg_1" />
        <LittleCard name="card" />
        <node name="dead" {...full}>
          <Sprite frame="ui:cell-shade" />
          <node width={60} height={60}>
            <Sprite frame="ui:icon-tombstone" />
          </node>
        </node>
        <node name="selected" width={128} height={128} active={false}>
          <Sprite frame="ui:select-frame" />
          <node x={48} y={48} width={44} height={44}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </node>
        <Bar y={-68} width={112} />
      </node>
    ))}
  </node>
);
