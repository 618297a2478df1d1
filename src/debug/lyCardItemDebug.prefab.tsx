/*
 * Places a card's figure by typed numbers, to try out its position and scale. The fields come from
 * `boxes`, and a tap on the button reads them and passes the values to the figure's component.
 */
import { createDialog, EditBox, fill, type Node, part, UIBase } from '@/ui';
import { Field, Panel, ref, TextButton } from '@/ui/kit';
import { PfCardItemSpine } from '@/cards/art/pfCardItemSpine';
import cardItemSpine from '@/cards/art/pfCardItemSpine.prefab';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCardItemDebug: void;
  }
}

/**
 * The order matters: `showCard` takes the values by position, and the fields are stacked in the
 * same order.
 */
const boxes = { editCardID: 'id', editX: 'x', editY: 'y', editScaleX: 'scale x', editScaleY: 'scale y' };

/** Shows a card's figure in its cell at a typed position. */
class LyCardItemDebug extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'DEBUG_CARD' });
    fill(this, { btnSure: () => this.showCard() });
  }

  private showCard(): void {
    // Blank text and text that isn't a number count as 0, for the scales too: "1.5" gives 1.5,
    // "abc" gives 0.
    const [id = 0, x, y, scaleX, scaleY] = Object.keys(boxes).map(
      (name) => Number(part(this, name, EditBox).text) || 0,
    );
    part(this, 'pfCardItemSpine', PfCardItemSpine).setValue({ id, pos: { x, y }, scale: { x: scaleX, y: scaleY } });
  }
}

export default (
  <node name="lyCardItemDebug">
    <LyCardItemDebug content={ref('content')} />
    <node name="content" width={600} height={520}>
      <Panel ground="dialog" top={8} left={16} width={320} height={388}>
        {cardItemSpine}
      </Panel>
      {Object.entries(boxes).map(([name, placeholder], index) => (
        <Field name={name} placeholder={placeholder} top={8 + 80 * index} right={16} width={228} />
      ))}
      <TextButton name="btnSure" tid="OK" bottom={20} width={240} />
    </node>
  </node>
);
