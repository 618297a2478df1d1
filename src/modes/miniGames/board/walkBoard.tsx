import { assign } from '@/core/data/objects';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { convertNum } from '@/core/text/shortNumber';
import type { Point } from '@/engine/math';
import { viewsize } from '@/core/start/view';
import { copyNode, fill, type Node, part, stopTweens, tween } from '@/ui';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { Float, ink, Mask, type Place, ref, ScrollView, size, Sprite, Text } from '@/ui/kit';
import { PfPlayerModel, PlayerModel } from '@/player/head';
import type { FigureLook } from '@/player/head/roleFigure';
import { type BoardRow, EMiniGameType, STEP_SLOTS } from './boardRows';
import { pointAfter, STONE_COUNT, stoneAt } from './boardPath';

const HEIGHT = 2980;
const DESIGN_HEIGHT = 1440;
const SECONDS_A_STONE = 1;
/** What can lie on a stone, and how high. */
const CONTENTS = ['goods', 'cards'] as const;
const CONTENT_Y = 32;
/** How many lamps mark the way from one stone to the next. */
const LAMPS = 3;

const place = (node: Node, { x, y }: Point) => node.setPosition(x, y);

/** The stones, the way between them and the figure that walks it. */
export class WalkBoardView extends UIComponentBase {
  scroll!: ScrollView;
  stones!: Node;
  way!: Node;
  aims!: Node;
  figure!: PfPlayerModel;

  /** On a tall screen the outermost stones give way to the buttons. */
  isNarrowed = false;
  /** Whether the last stone is followed by the first. */
  isRing = false;

  private rows: readonly (BoardRow | undefined)[] = [];
  private isTaken: (index: number) => boolean = () => false;
  private cur = 0;
  /** The next stone to draw. They appear one a frame, from the top down. */
  private next = -1;

  /** False until the last stone lies there. */
  get isComplete(): boolean {
    return this.next < 0;
  }

  /** Draws all stones anew. */
  show(rows: readonly BoardRow[], isTaken: (index: number) => boolean): void {
    this.rows = rows;
    this.isTaken = isTaken;
    this.next = STONE_COUNT - 1;
  }

  dress(look: FigureLook): void {
    this.figure.init(look);
  }

  /** Puts the figure on a stone and brings it into view. */
  stand(index: number, seconds = 0): void {
    stopTweens(this.figure.node);
    place(this.figure.node, stoneAt(index, this.tallness));
    this.follow(seconds);
    this.light(index);
  }

  /** Walks from stone to stone, and calls back on the last one. */
  walk(from: number, to: number, onEnd: () => void): void {
    this.stand(from);
    const walker = tween(this.figure.node);
    for (let index = from; index < to; index++) {
      const move = (_node: Node, ratio: number) => this.move(pointAfter(index, ratio, this.tallness));
      walker.to(SECONDS_A_STONE, {}, { easing: 'smooth', onUpdate: move }).call(() => this.light(index + 1));
    }
    walker.call(onEnd).start();
  }

  stop(): void {
    stopTweens(this.figure.node);
  }

  /** The goods of a stone rise and fade. */
  take(index: number): void {
    const stone = this.stones.children[index];
    if (!stone || !this.rows[index]) return;
    fill(stone, { score: '' });
    for (const name of CONTENTS)
      tween(part(stone, name))
        .to(1, { y: CONTENT_Y + 150, opacity: 0 }, { easing: 'backOut' })
        .start();
  }

  /** Marks the stones to which the given steps lead. */
  aim(steps: readonly number[]): void {
    this.aims.children.forEach((mark, slot) => {
      const step = steps[slot] ?? 0;
      const target = this.isRing ? (this.cur + step) % STONE_COUNT : this.cur + step;
      fill(mark, { '.': step > 0 && target < STONE_COUNT, txt: step });
      if (mark.active) place(mark, stoneAt(target, this.tallness));
    });
  }

  override update(): void {
    if (this.isComplete) return;
    const index = this.next--;
    while (this.stones.children.length < STONE_COUNT) this.stones.addChild(copyNode(this.stones.children[0]!));
    this.draw(this.stones.children[index]!, index);
  }

  private get tallness(): number {
    return this.isNarrowed ? viewsize().height / DESIGN_HEIGHT : 1;
  }

  private draw(stone: Node, index: number): void {
    place(stone, stoneAt(index, this.tallness));
    const row = this.rows[index];
    const isTaken = this.isTaken(index);
    const isFlip = row?.event === EMiniGameType.FAN_PAI;
    const [id, num] = row?.reward?.[0] ?? [];
    const hasGoods = !!id && !isTaken && !isFlip;
    for (const name of CONTENTS) {
      stopTweens(part(stone, name));
      assign(part(stone, name), { y: CONTENT_Y, opacity: 255 });
    }
    fill(stone, {
      '.': { show: !!row, click: () => hasGoods && showItemDetail(id) },
      goods: hasGoods,
      icon: { frame: hasGoods ? getItemSpriteFrameById(id) : null },
      num: hasGoods ? convertNum(num ?? 0) : '',
      cards: isFlip && !isTaken,
      score: row?.score && !isTaken ? `+${row.score}` : '',
    });
    if (!index) return;
    while (this.way.children.length < (STONE_COUNT - 1) * LAMPS) this.way.addChild(copyNode(this.way.children[0]!));
    for (let lamp = 0; lamp < LAMPS; lamp++)
      place(
        this.way.children[(index - 1) * LAMPS + lamp]!,
        pointAfter(index - 1, (lamp + 1) / (LAMPS + 1), this.tallness),
      );
  }

  private move(to: Point): void {
    const { node } = this.figure;
    if (Math.abs(to.x - node.x) > 0.1) this.figure.setValue({ dirX: to.x < node.x ? -1 : 1 });
    place(node, to);
    this.follow();
  }

  private follow(seconds = 0): void {
    const { scroll, figure } = this;
    // The stones ahead matter more than those behind.
    scroll.scrollTo({ y: HEIGHT / 2 - figure.node.y - 0.7 * scroll.view.height }, seconds);
  }

  /** The way behind the figure is lit. */
  private light(cur: number): void {
    this.cur = cur;
    this.way.children.forEach((lamp, at) => (lamp.opacity = at < cur * LAMPS ? 255 : 70));
  }
}

const Stone = () => (
  <node name="stone" width={124} height={84}>
    <node y={-18} width={124} height={84}>
      <Sprite frame="sprite/board/stone" />
    </node>
    <node name="cards" y={CONTENT_Y} width={76} height={76} active={false}>
      <Sprite frame="ui:icon-card-random" />
    </node>
    <node name="goods" y={CONTENT_Y} active={false}>
      <node name="icon" width={72} height={72}>
        <Sprite />
      </node>
      <Text name="num" x={6} y={-30} size={size.note} bold outline={2} outlineColor={ink.rim} />
    </node>
    <Text name="score" y={-36} size={size.small} bold color={ink.gold} outline={2} outlineColor={ink.rim} />
  </node>
);

/** A board of forty stones that the player's figure walks. */
export const WalkBoard = (place: Place) => (
  <node name="board" width={720} {...place}>
    <WalkBoardView
      scroll={ref('board', ScrollView)}
      stones={ref('./content/stones')}
      way={ref('./content/way')}
      aims={ref('./content/aims')}
      figure={ref('./content/pfPlayerModel', PfPlayerModel)}
    />
    <ScrollView content={ref('./content')} />
    <Mask />
    <node name="content" width={720} height={HEIGHT}>
      {Array.from({ length: 9 }, (_, index) => (
        <node x={(index % 2 ? 1 : -1) * (190 + 30 * (index % 3))} y={320 * index - 1330} width={420} height={170}>
          <Sprite frame="sprite/board/cloud" />
          <Float reach={7} seconds={5 + (index % 4)} />
        </node>
      ))}
      <node name="way">
        <node width={26} height={26}>
          <Sprite frame="ui:glow-gold" />
        </node>
      </node>
      <node name="stones">
        <Stone />
      </node>
      <node name="aims">
        {Array.from({ length: STEP_SLOTS }, () => (
          <node>
            <node x={-46} y={50} width={44} height={44}>
              <Sprite frame="ui:round-on" />
              <Text name="txt" size={size.small} bold color={ink.dark} />
            </node>
          </node>
        ))}
      </node>
      <PlayerModel isShowName={false} isShowTitle={false} figureScale={0.5} />
    </node>
  </node>
);
