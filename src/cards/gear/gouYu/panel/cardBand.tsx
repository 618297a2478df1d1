/*
 * Shows the cards to choose from as a row of heads on a band that folds and unfolds. The owner
 * calls `show` with the cards, the selected one and a callback; a tap on a head only calls back,
 * and the owner calls `show` again to move the ring. Folding is the view's own state, changed by
 * `toggle` alone and untouched by a selection.
 */
import { Component, fill, type Node, part, tween } from '@/ui';
import { ETileListView, List, Mask, Panel, type Place, ref, SignButton, Sprite } from '@/ui/kit';
import { input } from '@/engine/input/input';
import { cardRowOf } from '../../../cardValues';
import type { SMCard } from '../../../store/smCard';

/**
 * Widths of the band. The layout below starts with the folded one, in step with `_isUnfolded`
 * being false.
 */
const [FOLDED, UNFOLDED] = [112, 600];
const SECONDS = 0.3;

export interface BandCard {
  card: SMCard;
  /**
   * Puts the team mark on the head.
   */
  inWork: boolean;
}

export class CardBandView extends Component {
  heads!: ETileListView<BandCard>;
  band!: Node;

  private _isUnfolded = false;
  /**
   * True while the width is tweened; `toggle` then does nothing, so two tweens never compete for
   * the band.
   */
  private _isMoving = false;

  /** A folded band shows only the head of the selected card. */
  show(cards: readonly BandCard[], selected: SMCard, onSelect: (card: SMCard) => void): void {
    const headOf = ({ id }: SMCard) => ({ frame: `userIcon:${cardRowOf(id)?.cardHeadCircle}` });
    fill(this, { shown: headOf(selected), btnWind: () => this.toggle() });
    // `show` runs again after each selection, and `keepPos` is there so that the list does not
    // jump back to its start.
    this.heads.setRows(
      cards,
      (cell, { card, inWork }) =>
        fill(cell, { '.': () => onSelect(card), head: headOf(card), select: card === selected, inWork }),
      { keepPos: true },
    );
  }

  private toggle(): void {
    if (this._isMoving) return;
    // The cards come under the finger, and a double click must not select one.
    input.cover();
    // The state flips before the tween starts, so `unfolds` is the state that the band is moving
    // to.
    const unfolds = (this._isUnfolded = !this._isUnfolded);
    const width = unfolds ? UNFOLDED : FOLDED;
    this._isMoving = true;
    // The list is on during the movement in both directions, so that heads are seen while the band
    // narrows too. The button and the single head return only at the end.
    fill(this, { btnWind: false, shown: false, list: true });
    tween(this.band)
      .to(SECONDS, { width }, { easing: 'smooth' })
      .call(() => {
        this._isMoving = false;
        fill(this, { btnWind: true, shown: !unfolds, list: unfolds });
        // The button sits 30 beyond the band's edge: at 630 unfolded, and at 142 folded, as in the
        // layout.
        part(this, 'btnWind').x = width + 30;
        part(this, 'btnWind/icon').scaleX = unfolds ? -1 : 1;
      })
      .start();
  }
}

/** The heads of the cards that wear magatama, on a band that unfolds to the right. */
export const CardBand = (place: Place) => (
  <node name="cardBand" anchorX={0} width={680} height={100} {...place}>
    <CardBandView heads={ref('./band/list', ETileListView)} band={ref('./band')} />
    <node name="band" anchorX={0} width={FOLDED} height={100}>
      <Mask />
      <Panel ground="soft" top={0} bottom={0} left={0} right={0} />
      <node name="shown" x={FOLDED / 2} width={84} height={84}>
        <Sprite />
      </node>
      <List horizontal gap={4} x={UNFOLDED / 2} width={UNFOLDED - 16} height={96} active={false}>
        <node name="cell" width={92} height={92}>
          <node name="head" width={80} height={80}>
            <Sprite />
          </node>
          <node name="select" width={92} height={92}>
            <Sprite frame="ui:ring-gold" />
          </node>
          <node name="inWork" x={30} y={-28} width={32} height={32}>
            <Sprite frame="ui:mark-team" />
          </node>
        </node>
      </List>
    </node>
    <SignButton name="btnWind" sign="right" x={FOLDED + 30} />
  </node>
);
