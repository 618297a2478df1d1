import { EXlsName, gxls } from '@/game';
import { Component, part } from '@/ui';
import { type Place, Sprite } from '@/ui/kit';
import { Atlas } from '@/core/constants/assetNames';

/** The children of "center" with their anchors. The index is the part's number in the table and in the atlas. */
const PARTS = [['bg', 0, 1], ['lb', 0, 0], ['lt', 0, 1], ['rb', 1, 0], ['rt', 1, 1]] as const; // prettier-ignore
const LEAST_WIDTH = 60;
/** A mirrored bubble is this much wider. */
const MIRRORED_EXTRA = 16;

/** The bubble of system lines. */
export const PLAIN_BUBBLE = 101;
/** The bubble of a player who has chosen none. Players' bubbles count from here. */
export const DEFAULT_BUBBLE = 1001;

interface Bubble {
  /** The size of the text that the bubble wraps. */
  size: { width: number; height: number };
  /** -1 mirrors the bubble, so that it grows to the left. */
  face: 1 | -1;
  /** A BUBBLE_FRAME row. */
  bubbleId: number;
}

/** The speech bubble behind a text: a centre that stretches and four corner ornaments. */
export class PfChatBubbleBg extends Component implements Bubble {
  size = { width: 556, height: 60 };
  face: 1 | -1 = 1;
  bubbleId = PLAIN_BUBBLE;

  setValue({ size = this.size, face = this.face, bubbleId = this.bubbleId }: Partial<Bubble> = {}): void {
    this.size = { width: Math.max(LEAST_WIDTH, size.width), height: size.height };
    this.face = face;
    this.bubbleId = bubbleId;
    this.node.setSize(this.size.width, this.size.height);
    this.node.scaleX = face;

    const { padding, flip = [[]] } = gxls.getter.getByIdAndName(EXlsName.BUBBLE_FRAME, bubbleId) ?? {};
    const [left = 15, top = 16, right = 45, bottom = 7] = padding?.[0] ?? [];
    const flipped: number[] = face > 0 ? [] : typeof flip === 'number' ? [flip] : flip[0];
    const width = this.size.width + left + right + (face < 0 ? MIRRORED_EXTRA : 0);
    const height = this.size.height + top + bottom + 3;
    part(this, 'center').setPosition(-left, top);
    PARTS.forEach(([name, anchorX, anchorY], index) => {
      const node = part(this, name);
      const isFlipped = flipped.includes(index);
      part(node, '.', Sprite).frame = `${Atlas.BUBBLEFRAMES}:${bubbleId}${index ? `_${index}` : ''}`;
      if (!index) node.setSize(width, height);
      node.scaleX = isFlipped ? -1 : 1;
      node.setPosition(anchorX * width + (isFlipped ? (1 - 2 * anchorX) * node.width : 0), (anchorY - 1) * height);
    });
  }
}

/** Place it at the top left corner of the text, or with `face` -1 at the top right. It draws at `setValue`. */
export const ChatBubble = ({ face = 1, ...place }: Place & { face?: 1 | -1 }) => (
  <node name="desBg" anchorX={0} anchorY={1} {...place}>
    <PfChatBubbleBg face={face} />
    <node name="center">
      {PARTS.map(([name, anchorX, anchorY]) => (
        <node name={name} anchorX={anchorX} anchorY={anchorY} width={28} height={28}>
          <Sprite />
        </node>
      ))}
    </node>
  </node>
);
