import { fill, type Node, showRows } from '@/ui';
import { attrLook, Glow, Layout, type Place, size, Spin, Sprite, Text } from '@/ui/kit';

/** The star of one class inside a turning ring. "idx" is the star and "glow" its light. */
export const ClassStar = (place: Place) => (
  <node width={164} height={164} {...place}>
    <node width={250} height={250} opacity={120}>
      <Sprite frame="ui:glow" color="#6f7fe0" blend="add" />
    </node>
    <Glow width={260} />
    <node name="ring" width={164} height={164}>
      <Sprite frame="sprite/emblem/ring" />
      <Spin speed={3} />
    </node>
    <node name="idx" width={92} height={92}>
      <Sprite frame="ui:icon-round-star.gold" />
    </node>
  </node>
);

/** The attributes that a class adds. `AttrList` leaves too little room for their names at this width. */
export const ClassAttrs = ({ width = 262, ...place }: Place) => (
  <node name="attrs" {...place}>
    <Layout type="column" />
    <node width={width} height={36}>
      <node name="icon" left={0} width={28} height={28}>
        <Sprite />
      </node>
      <Text name="txt" left={36} align="left" width={width - 106} height={34} size={size.small} />
      <Text name="num" right={0} align="right" width={66} height={34} size={size.small} />
    </node>
  </node>
);

export function showClassAttrs(list: Node, attrs: readonly (readonly [number, number])[], isLit: boolean): void {
  const color = isLit ? '#63e172' : '#b4bed6';
  showRows(list, attrs, (row, [attr, value]) => {
    const { name, icon, format } = attrLook(attr);
    fill(row, { icon: { frame: icon, grey: !isLit }, txt: { text: name, color }, num: { text: format(value), color } });
  });
}

interface StarLinesProps {
  points: readonly (readonly [x: number, y: number])[];
  height?: number;
  color: string;
  alpha: number;
}

/** Joins the stars of the classes to a constellation. */
export const StarLines = ({ points, height = 2, color, alpha }: StarLinesProps) => (
  <>
    {points.slice(1).map(([x, y], index) => {
      const [fromX, fromY] = points[index]!;
      const [dx, dy] = [x - fromX, y - fromY];
      return (
        <node
          x={x - dx / 2}
          y={y - dy / 2}
          width={Math.hypot(dx, dy)}
          height={height}
          angle={(Math.atan2(dy, dx) * 180) / Math.PI}
        >
          <Sprite frame="ui:white" color={color} alpha={alpha} />
        </node>
      );
    })}
  </>
);
