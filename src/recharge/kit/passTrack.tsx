/*
 * Draws a pass as a list of tiers, each with a free and a paid column of rewards. `PassTrack` lays
 * out the nodes, and `PassTrackView.show` fills them from the tiers, the purchase and two
 * callbacks that the caller hands over. Which locks, marks and buttons a tier shows follows from
 * its state and the purchase alone. The view stores none of this itself, so the owner has to call
 * `show` again with new data after a claim or a purchase.
 */
import type { Goods } from '@/game';
import { Component, fill, part, type TileNode } from '@/ui';
import {
  Badge,
  ETileListView,
  Glow,
  ink,
  List,
  Note,
  type Place,
  ref,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { EPassTierState, isClaimable } from '../passes/passRules';

/** A goal of a pass with its two rewards. */
export interface PassTier {
  /** The tier's goal as text. `progress` shows how far the player is until it is reached. */
  goal: string;
  progress: string;
  state: EPassTierState;
  free: readonly Goods[];
  paid: readonly Goods[];
}

interface Track {
  tiers: readonly PassTier[];
  /** Whether the paid track is bought. */
  isBought: boolean;
  /** Claims the tapped tier, or all that are due. */
  onClaim: (index: number) => void;
  /**
   * Called from a reached tier that has nothing more to claim until the paid track is bought.
   */
  onBuy: () => void;
}

const { UNFINISHED, PAY, RECEIVED } = EPassTierState;

export class PassTrackView extends Component {
  list!: ETileListView<PassTier>;

  /** Draws the tiers and scrolls to the first one that is due or still ahead. */
  show(track: Track): void {
    const { tiers, isBought } = track;
    // A tier that merely waits for the purchase matches neither test and is passed over. When no
    // tier matches, the result is -1, which is raised to 0 below so that the list starts at the
    // top.
    const focus = tiers.findIndex(({ state }) => state === UNFINISHED || isClaimable(state, isBought));
    fill(this, { 'captions/lock': !isBought });
    this.list.setRows(tiers, (cell, tier, index) => drawTier(cell, tier, track, index), {
      keepPos: Math.max(focus, 0),
    });
  }
}

function drawTier(
  cell: TileNode,
  { goal, progress, state, free, paid }: PassTier,
  { isBought, onClaim, onBuy }: Track,
  index: number,
): void {
  const isDue = isClaimable(state, isBought);
  // What is left once the other cases are ruled out: reached, not fully received, and nothing to
  // claim now. The buy button therefore never shows together with the progress, the claim button
  // or the stamp, which share its corner.
  const needsPurchase = state !== UNFINISHED && state !== RECEIVED && !isDue;
  // In the state PAY the free goods are already taken and the paid ones are not, so the left
  // column is marked and the right one is not. RECEIVED marks both.
  part(cell, 'free', GoodsRowView).show(free, { received: state === PAY || state === RECEIVED });
  part(cell, 'paid', GoodsRowView).show(paid, { received: state === RECEIVED });
  // An unfinished tier locks both columns; a reached one keeps the paid lock until the purchase.
  // Each flag is written on every draw, also when it is false, so a cell drawn again for another
  // state keeps no old mark.
  fill(cell, {
    '.': { frame: isDue ? 'ui:plate-lit' : 'ui:plate' },
    goal,
    freeLock: state === UNFINISHED,
    paidLock: state === UNFINISHED || !isBought,
    progress: { show: state === UNFINISHED, text: progress },
    btnClaim: { show: isDue, click: () => onClaim(index) },
    btnMore: { show: needsPurchase, click: onBuy },
    done: state === RECEIVED,
  });
}

/**
 * The caller passes the node's name along with the place, because `fill` shows and hides each lock
 * by that name.
 */
const Lock = (place: Place) => (
  <node width={36} height={36} {...place}>
    <Sprite frame="ui:sign-lock" />
  </node>
);

/** The tiers of a pass, with a free and a paid column of rewards. `PassTrackView.show` fills it. */
export const PassTrack = (place: Place) => (
  <node name="track" width={656} {...place}>
    <PassTrackView list={ref('./list', ETileListView)} />
    <node name="captions" top={0} width={656} height={44}>
      <Title tid="LYBATTLEPASS_0" size={size.body} color={ink.faint} x={-258} width={120} height={40} />
      <Title tid="LYBATTLEPASS_1" size={size.body} x={-60} width={150} height={40} />
      <Lock name="lock" x={36} />
    </node>
    <List top={48} bottom={0} left={0} right={0} gap={8} empty="LYBATTLEPASS_EMPTY">
      <node name="tier" width={656} height={168}>
        <Sprite frame="ui:plate" />
        <Text name="goal" align="left" left={24} top={6} width={600} height={48} />
        <GoodsRow name="free" left={26} bottom={10} width={92} />
        <Lock name="freeLock" left={12} bottom={76} />
        <Glow x={-60} y={-26} width={300} height={120} opacity={120} />
        <GoodsRow name="paid" left={174} bottom={10} width={290} />
        <Lock name="paidLock" left={160} bottom={76} />
        <Note name="progress" right={20} bottom={34} width={160} height={44} />
        <TextButton small name="btnClaim" tid="sameless_2" right={24} bottom={30} width={150}>
          <Badge right={-2} top={-6} />
        </TextButton>
        <TextButton small name="btnMore" tid="LYBATTLEPASS_5" metal="jade" right={24} bottom={30} width={150} />
        <Stamp name="done" tid="sameless_1" right={32} bottom={30} />
      </node>
    </List>
  </node>
);
