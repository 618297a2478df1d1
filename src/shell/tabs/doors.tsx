import { Layout, Note, type Place, size, Sprite, Title } from '@/ui/kit';
import { PfDoors } from './pfDoors';

const WIDTH = 324;
const HEIGHT = 116;

/** The layers to list, each with its icon. */
export type DoorList = readonly [layer: string, icon: string][];

const Door = ({ name, icon }: { name: string; icon: string }) => (
  <node name={name} width={WIDTH} height={HEIGHT}>
    <Sprite frame="ui:panel-soft" />
    <node name="ring" left={14} width={80} height={80}>
      <Sprite frame="ui:round" />
      <node width={54} height={54}>
        <Sprite frame={icon} />
      </node>
    </node>
    <Title name="txt" x={-52} y={24} size={size.large} align="left" width={202} height={38} />
    <Note name="note" x={-52} y={-20} size={size.note} align="left" width={202} height={50} />
    <node name="lock" left={68} bottom={14} width={34} height={34} active={false}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

/** Two columns of plates that lead to other screens. */
export const Doors = ({ list, dotRoot, ...place }: Place & { list: DoorList; dotRoot: string }) => (
  <node name="doors" width={2 * WIDTH + 24} {...place}>
    <Layout type="grid" columns={2} spacingX={24} spacingY={14} resize />
    <PfDoors dotRoot={dotRoot} />
    {list.map(([layer, icon]) => (
      <Door name={layer} icon={icon} />
    ))}
  </node>
);
