/*
 * Turns a list of gains into moving lines, each a copy of the hidden `item`, and then destroys its
 * own node. An instance therefore serves a single `showAttrEffect` call.
 */
import { convertNum } from '@/game';
import { Component, copyNode, fill, type Node, tween } from '@/ui';
import { ink, type Place, ref, size, Text } from '@/ui/kit';

const SLIDE = 100;
const SHOWN_SECONDS = 1;

/** Attribute gains that slide in one below the other, and then leave together with their node. */
export class PfAttrEffect extends Component {
  item!: Node;

  showAttrEffect(gains: readonly { title: string; number: number }[]): void {
    gains.forEach(({ title, number }, index) => {
      const line = copyNode(this.item);
      const delay = 0.05 * index;
      this.node.addChild(line);
      fill(line, { '.': true, lb_title: title, lb_num: `+${convertNum(number)}` });
      // A line of height 34 takes 44, so index 2 starts at y -88.
      line.setPosition(-SLIDE, -index * (line.height + 10));
      line.opacity = 0;
      tween(line).delay(delay).to(0.15, { opacity: 255 }).start();
      // The second delay makes up for the first, so that the lines leave together: index 2 waits
      // 0.1, slides 0.2 and rests 0.7, which is 1 second. The fade-in above has ended by then, so
      // the two tweens do not fight over the opacity.
      tween(line)
        .delay(delay)
        .to(0.2, { x: 0 }, { easing: 'backOut' })
        .delay(SHOWN_SECONDS - 0.2 - delay)
        .to(0.2, { y: 0, opacity: 0 })
        .start();
    });
    // This matches the end of the last tween at 1.2 seconds, and also removes the node when there
    // are no gains.
    this.scheduleOnce(() => this.node.destroy(), SHOWN_SECONDS + 0.2);
  }
}

const look = { size: size.large, bold: true, outline: 3, outlineColor: ink.rim } as const;

/** A hidden template: show a copy of it. */
export const AttrEffect = (place: Place) => (
  <node name="pfAttrEffect" active={false} {...place}>
    <PfAttrEffect item={ref('./item')} />
    <node name="item" height={34} active={false}>
      <Text name="lb_title" x={-6} align="right" {...look} />
      <Text name="lb_num" x={6} align="left" color={ink.good} {...look} />
    </node>
  </node>
);
