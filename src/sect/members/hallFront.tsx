import { Component, fill } from '@/ui';
import { type Place, Sprite } from '@/ui/kit';

/** The windows of the hall's three floors, from the middle of the lowest one outwards and up. */
const WINDOWS = [
  { y: -84, count: 12 },
  { y: 4, count: 8 },
  { y: 74, count: 4 },
].flatMap(({ y, count }) =>
  Array.from({ length: count }, (_, index) => {
    const step = Math.ceil(index / 2) * (index % 2 ? 1 : -1);
    return { x: 44 * (step - 0.5), y };
  }),
);

/** A sect's hall. Each member has a window, which is lit while that member is online. */
export class HallFrontView extends Component {
  show(online: number, members: number): void {
    WINDOWS.forEach((_, index) =>
      fill(this, { [`window${index}`]: index < members, [`window${index}/light`]: index < online }),
    );
  }
}

export const HallFront = (place: Place) => (
  <node name="hallFront" width={680} height={260} {...place}>
    <Sprite frame="sprite/sect/hall" />
    <HallFrontView />
    {WINDOWS.map(({ x, y }, index) => (
      <node name={`window${index}`} x={x} y={y} width={20} height={26} active={false}>
        <Sprite frame="ui:white" color="#12100f" />
        <node name="light" width={20} height={26}>
          <Sprite frame="ui:white" color="#ffdc92" />
          <node width={90} height={90}>
            <Sprite frame="ui:glow" color="#ffb85c" blend="add" alpha={110} />
          </node>
        </node>
      </node>
    ))}
  </node>
);
