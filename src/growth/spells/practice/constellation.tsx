import { gutil_char, sprintf_g } from '@/game';
import { Component, fill, type Node, part, Skeleton } from '@/ui';
import { Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { numToChn } from '@/core/text/chineseNumber';
import { direction, distance } from '@/engine/math';

/** Where the nine levels stand, from the first upwards. Odd stars mirror it. */
const PLACES = [[-150, -270], [30, -236], [196, -150], [70, -66], [-130, -60], [-226, 92], [-70, 136], [140, 150], [0, 300]] as const; // prettier-ignore
const LIT = '#f3d451';

interface Sky {
  star: number;
  /** How many levels the star has, and how many of them are passed. */
  levels: number;
  passed: number;
  viewed: number;
  /** Stands above the viewed level. */
  tip: string;
  onTap(lv: number): void;
}

/** The levels of one star of a spell, as points that are joined by lines. */
export class ConstellationView extends Component {
  show({ star, levels, passed, viewed, tip, onTap }: Sky): void {
    const places = PLACES.map(([x, y]) => ({ x: star % 2 ? -x : x, y }));
    places.forEach((place, index) => {
      const lv = index + 1;
      const isLit = lv <= passed;
      const point = this.pointOf(lv);
      point.position = place;
      fill(point, {
        '.': { show: lv <= levels, click: () => onTap(lv) },
        glow: isLit,
        orb: { frame: isLit ? 'ui:star-1' : 'ui:star-0' },
        ring: lv === viewed,
        label: { text: labelOf(lv), color: isLit ? LIT : '#ffffff' },
      });
      const from = places[index - 1];
      if (!from) return;
      const line = part(this, `line${lv}`);
      line.position = from;
      line.width = distance(from, place);
      line.angle = direction(from, place);
      fill(line, { '.': { show: lv <= levels, color: isLit ? LIT : '#6f78b8' } });
    });
    const { x, y } = places[viewed - 1]!;
    fill(this, { tip: { show: !!tip, text: tip } });
    part(this, 'tip').setPosition(x, y + 60);
  }

  /** Plays a burst of light on a level that has just been passed. */
  light(lv: number): void {
    const burst = part(this, 'burst', Skeleton);
    burst.node.position = this.pointOf(lv).position;
    burst.node.active = true;
    burst.play('born_end', false);
  }

  private pointOf(lv: number): Node {
    return part(this, `point${lv}`);
  }
}

const labelOf = (lv: number) =>
  lv === PLACES.length ? gutil_char('LYXSXIULIAN_9') : sprintf_g('LYXSXIULIAN_1', numToChn(lv));

export const Constellation = (place: Place) => (
  <node name="box" {...place}>
    <ConstellationView />
    {PLACES.slice(1).map((_, index) => (
      <node name={`line${index + 2}`} anchorX={0} height={3} opacity={200}>
        <Sprite frame="ui:white" />
      </node>
    ))}
    {PLACES.map((_, index) => (
      <node name={`point${index + 1}`} width={88} height={88}>
        <Glow width={190} />
        <node width={58} height={58}>
          <Sprite frame="ui:round" />
        </node>
        <node name="orb" width={42} height={42}>
          <Sprite />
        </node>
        <node name="ring" width={80} height={80}>
          <Sprite frame="ui:ring-gold" />
        </node>
        <node y={-56} width={100} height={30}>
          <Sprite frame="ui:money" />
          <Text name="label" y={1} size={size.note} width={88} height={28} />
        </node>
      </node>
    ))}
    <node name="tip" width={220} height={34}>
      <Sprite frame="ui:money" />
      <Text name="txt" size={size.note} color={ink.good} width={204} height={30} />
    </node>
    <node name="burst" active={false}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);
