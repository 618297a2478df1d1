import { Component, fill, type Node, part } from '@/ui';
import { full, ink, LittleCard, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import { setInfoLittleCard } from '@/cards/cells';
import { convertIntNum } from '@/core/text/shortNumber';
import type { ReadyTeam } from './sides';

/** The places of a team, which are its open slots in order. */
const PLACES = [[-50, 26], [50, 26], [-50, -62], [50, -62]] as const; // prettier-ignore
const CARD = 0.7;
const PANEL = { width: 228, height: 232 };

/** One team on the screen before a match. */
export class TeamPanelView extends Component {
  /** A hidden team shows which places are taken, but not by whom. */
  show({ cards, ce }: ReadyTeam, index: number, isHidden = false): void {
    fill(this, { badge: index + 1, power: isHidden ? '????' : convertIntNum(ce), mist: isHidden });
    PLACES.forEach((_, place) => {
      const card = cards[place];
      fill(this.placeAt(place), { pfLittleCard: !!card && !isHidden, unknown: !!card && isHidden });
      if (card && !isHidden) setInfoLittleCard(this.cardAt(place), card);
    });
  }

  placeAt(place: number): Node {
    return part(this, `place${place}`);
  }

  cardAt(place: number): Node {
    return part(this.placeAt(place), 'pfLittleCard');
  }
}

export const TeamPanel = ({ look, ...place }: Place & { look: 'own' | 'enemy' }) => (
  <node name="team" {...PANEL} {...place}>
    <TeamPanelView />
    <node {...full}>
      <Sprite frame={`ladder:${look}`} />
    </node>
    {PLACES.map(([x, y], index) => (
      <node name={`place${index}`} x={x} y={y} width={84} height={84}>
        <node {...full} opacity={90}>
          <Sprite frame={`ladder:${look}`} />
        </node>
        <LittleCard scale={CARD} active={false} />
        <Title name="unknown" text="?" size={size.title} color={ink.faint} active={false} />
      </node>
    ))}
    <node x={-84} y={90} width={44} height={44}>
      <Sprite frame="ui:round" />
      <Title name="badge" size={size.body} color={ink.gold} />
    </node>
    <node x={-44} y={90} width={26} height={26}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="power" x={-26} y={90} align="left" size={size.small} bold width={132} height={34} wrap={false} />
    <node name="mist" width={232} height={250} active={false}>
      <Sprite frame="ladder:mist" />
    </node>
  </node>
);
