/*
 * Draws one opponent's stand and fills it with that player's data. The screen that owns the stands
 * calls `show` for each new list and `drop` for the entrance, and supplies the callbacks, so
 * nothing here opens a layer. The texts and the button are found by the names given in
 * `RivalStand`.
 */
import { convertNum, sprintf_g } from '@/game';
import { Component, fill, type Node, part, tween } from '@/ui';
import { ink, type Place, size, Sprite, Text, TextButton } from '@/ui/kit';
import { PfPlayerModelBig, PlayerFigure } from '@/player/head';
import type { XldcRival } from '../xldcProto';

const FIGURE = 0.25;
/** Seconds between two swings of the challenge button. */
const REMINDER = 5;

export class RivalStandView extends Component {
  override start(): void {
    this.schedule(() => swing(part(this, 'btnChallenge')), REMINDER);
  }

  show({ ce = 0, rank = 0, score = 0, userInfo }: XldcRival, onLook: () => void, onChallenge: () => void): void {
    fill(this, {
      '.': onLook,
      userName: userInfo?.name ?? '',
      rank: rank > 0 ? sprintf_g('LYXLDC_22', rank) : { tid: 'LYXLDC_32' },
      score: sprintf_g('LYXLDC_23', score),
      power: convertNum(ce),
      pfPlayerModelBig: !!userInfo,
      btnChallenge: onChallenge,
    });
    // Without player data the figure stays hidden by the `fill` above, and there are no clothes to
    // draw. Rank, score and power are shown all the same.
    if (!userInfo) return;
    const { clothes, gender } = userInfo;
    const figure = part(this, 'pfPlayerModelBig', PfPlayerModelBig);
    figure.init({ clothes, gender });
    figure.fadeIn();
  }

  /** The opponent drops onto the ledge. */
  drop(delay: number): void {
    const { node } = this;
    // The resting height is read before the node is raised: from y 64 it jumps to 224 and falls
    // back to 64. Calling this again during a fall would take the height of that moment as the
    // resting place.
    const { y } = node;
    // Keeps the stand invisible during its delay too.
    node.opacity = 0;
    node.y += 160;
    tween(node).delay(delay).to(0.4, { y, opacity: 255 }, { easing: 'cubicOut' }).start();
  }
}

function swing(button: Node): void {
  // Ends at scale 1 after 0.32 seconds, well before the next swing.
  tween(button).to(0.12, { scale: 1.08 }, { easing: 'sineOut' }).to(0.2, { scale: 1 }, { easing: 'sineIn' }).start();
}

/** An opponent on a ledge across the gorge, with the feet at the node's position. */
export const RivalStand = (place: Place) => (
  <node name="rival" width={214} height={360} {...place}>
    <RivalStandView />
    <PlayerFigure y={-16} scale={FIGURE} />
    <node y={-94} width={214} height={168}>
      <Sprite frame="ladder:ledge" />
    </node>
    <Text name="userName" y={-32} size={size.small} bold width={190} height={30} wrap={false} />
    <Text name="rank" x={-50} y={-62} size={size.note} color={ink.gold} width={92} height={28} wrap={false} />
    <Text name="score" x={48} y={-62} size={size.note} width={104} height={28} wrap={false} />
    <node x={-48} y={-91} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="power" x={12} y={-91} size={size.small} bold width={100} height={30} wrap={false} />
    <TextButton small name="btnChallenge" tid="LYXLDC_CHALLENGE" y={-136} width={164} />
  </node>
);
