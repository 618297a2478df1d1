/*
 * Shows the chosen realm group on a button and unrolls the list of groups beneath it by changing
 * the height of a mask. Taking a row stores its index, draws the name and rows again and rolls the
 * list up.
 */
import { gutil_char } from '@/game';
import { ETw, fill, type Node, showRows, UIBase } from '@/ui';
import { ink, Mask, Panel, type Place, ref, Sprite, Text } from '@/ui/kit';

const ROW = 56;
const SECONDS = 0.3;

/** A button with the chosen realm group, from which the list of groups unrolls. */
export class PfChooseGroup extends UIBase {
  mask!: Node;
  rows!: Node;

  private readonly groups = gutil_char<string[]>('LTDJ_GROUPS');
  private chosen = 0;
  private isOpen = false;

  /**
   * Draws itself on load, so a screen that places the chooser need not call `init`.
   */
  override onLoad(): void {
    fill(this, { btnSelecte: () => this.show() });
    this.init();
  }

  /** Unrolls the list, or rolls it up again. */
  show(): void {
    this.unroll(!this.isOpen);
  }

  close(): void {
    this.unroll(false);
  }

  private unroll(isOpen: boolean): void {
    this.isOpen = isOpen;
    // Three groups, for example, would open to 3 * 56 = 168. `isOpen` has changed already, so a
    // tap during the motion turns it round.
    ETw.sizeTo(this.mask, SECONDS, {}, { height: isOpen ? ROW * this.groups.length : 0 })?.start();
  }

  override init(): void {
    fill(this, { lb_name: this.groups[this.chosen]! });
    showRows(this.rows, this.groups, (row, group, index) => {
      // Rows hang down from the mask's top edge, which is its anchor: the first is centred at -28,
      // the second at -84.
      row.y = -ROW * (index + 0.5);
      const isChosen = index === this.chosen;
      const choose = () => {
        this.chosen = index;
        this.init();
        this.close();
      };
      fill(row, { bg: isChosen, lb: { text: group, color: isChosen ? ink.onGold : ink.text }, '.': choose });
    });
  }
}

export const ChooseGroup = (place: Place) => (
  <node name="pfChooseGroup" width={220} height={ROW} {...place}>
    <PfChooseGroup mask={ref('./mask')} rows={ref('./mask/rows')} />
    <Panel name="btnSelecte" ground="row" width={220} height={ROW}>
      <Text name="lb_name" bold width={190} height={40} />
    </Panel>
    <node name="mask" y={-ROW / 2 - 4} anchorY={1} width={220} height={0}>
      <Mask />
      <Sprite frame="ui:tip" />
      <node name="rows">
        <node name="row" width={220} height={ROW}>
          <node name="bg" width={212} height={ROW - 4}>
            <Sprite frame="ui:tab-on" />
          </node>
          <Text name="lb" width={190} height={40} />
        </node>
      </node>
    </node>
  </node>
);
