import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { stopTweens, tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';
import { full, type Place } from '../place';

/** How close to the end a list counts as read to the end, and how much must be hidden to be worth an arrow. */
const [NEAR_END, WORTH_IT] = [32, 60];
const [BEAT, WAY] = [0.45, 8];

/** Shows below a long list that it goes on, and at its end that there is more above. */
export class ScrollArrowsView extends Component {
  up!: Node;
  down!: Node;

  private _list: Node | null = null;
  private _isAtEnd = false;

  /** Call it whenever the list has been filled. */
  follow(list: Node): void {
    if (this._list !== list) list.on('scrolling', this.refresh, this);
    this._list = list;
    this.refresh();
  }

  private refresh(): void {
    const view = this._list?.getComponent(ScrollView);
    if (!view) return;
    const [at, most] = [view.offset.y, view.maxOffset.y];
    if (at > most - NEAR_END) this._isAtEnd = true;
    else if (at <= 0) this._isAtEnd = false;
    const isLong = most > WORTH_IT;
    this.point(this.up, isLong && this._isAtEnd, WAY);
    this.point(this.down, isLong && !this._isAtEnd, -WAY);
  }

  private point(arrow: Node, isShown: boolean, way: number): void {
    if (arrow.active === isShown) return;
    arrow.active = isShown;
    const [sign] = arrow.children;
    stopTweens(sign!);
    if (!isShown) return;
    sign!.y = 0;
    sign!.opacity = 255;
    tween(sign!)
      .to(BEAT, { y: way, opacity: 175 }, { easing: 'smooth' })
      .to(BEAT, { y: 0, opacity: 255 }, { easing: 'smooth' })
      .repeatForever()
      .start();
  }
}

/** They stand on the upper and lower edge of a list. Whoever fills the list passes it to `ScrollArrowsView.follow`. */
export const ScrollArrows = (place: Place) => (
  <node name="arrows" {...full} {...place}>
    <ScrollArrowsView up={ref('./up')} down={ref('./down')} />
    <Arrow name="up" sign="up" top={-26} />
    <Arrow name="down" sign="down" bottom={-26} />
  </node>
);

const Arrow = ({ sign, ...place }: Place & { sign: 'up' | 'down' }) => (
  <node width={48} height={48} active={false} {...place}>
    <node width={48} height={48}>
      <Sprite frame="ui:round" />
      <node width={30} height={30}>
        <Sprite frame={`ui:sign-${sign}`} />
      </node>
    </node>
  </node>
);
