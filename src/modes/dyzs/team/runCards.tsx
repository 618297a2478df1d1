import { fill, part, type Node } from '@/ui';
import { Bar, Layout, type Place, type PrefabChildren, Sprite } from '@/ui/kit';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { setInfoLittleCard } from '@/cards/cells';
import { PickCell } from '@/cards/kit';
import { hpOf, hpRatioOf } from '../dyzsRules';
import { DYZS_CARDS } from '../dyzsTypes';

/** A little card with its hit points. */
export const RunCard = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <PickCell {...place}>
    <node name="zW" width={60} height={60} active={false}>
      <Sprite frame="ui:icon-tombstone.iron" />
    </node>
    <node name="chooseMask" width={132} height={132} active={false}>
      <Sprite frame="ui:select-frame" />
    </node>
    <node name="tick" x={36} y={-36} width={44} height={44} active={false}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <Bar name="pgBar" y={-70} width={108} />
    {children}
  </PickCell>
);

export const RunCards = (place: Place) => (
  <node name="cards" height={112} {...place}>
    <Layout spacingX={8} />
    {Array.from({ length: DYZS_CARDS }, () => (
      <RunCard />
    ))}
  </node>
);

function drawRunCard(cell: Node, card: CardRecord, isCurrent = false): void {
  const isDead = hpOf(card) <= 0;
  setInfoLittleCard(cell, { id: card.cardId, lv: card.lv, star: card.star });
  fill(cell, {
    zW: isDead,
    mask: isDead,
    chooseMask: isCurrent,
    tick: isCurrent,
    pgBar: { progress: hpRatioOf(card) },
  });
}

/** Fills the `RunCards` of a screen. */
export function drawRunCards(
  screen: Node,
  cards: readonly CardRecord[],
  current: CardRecord | undefined,
  onTap: (card: CardRecord, index: number) => void,
): void {
  part(screen, 'cards').children.forEach((cell, index) => {
    const card = cards[index];
    cell.active = !!card;
    if (!card) return;
    drawRunCard(cell, card, card.id === current?.id);
    fill(cell, { '.': () => onTap(card, index) });
  });
}
