import { CostLine, GoodsRow } from '@/items/kit';
import { Float, Glow, Mask, outlined, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyShenYuanBox } from './lyShenYuanBox';

const [WIDTH, HEIGHT] = [604, 372];

interface SlotProps {
  index: number;
  art: string;
  tid: string;
  color: string;
  /** The floor that shows behind the chest. */
  floor: number;
}

/** A chest where it was found, its contents, and what opens it. */
const Slot = ({ index, art, tid, color, floor }: SlotProps) => (
  <Panel name={`slot${index}`} ground="inset" top={index * (HEIGHT + 12)} width={WIDTH} height={HEIGHT}>
    <node name="place" top={6} width={592} height={212}>
      <Mask />
      <node y={-130} width={720} height={1440}>
        <Sprite frame={`sprite/landscape/abyssFloor${floor}`} />
      </node>
      <Glow color={color} width={330} x={-172} />
      <node width={176} height={176} x={-172}>
        <Sprite frame={`sprite/emblem/${art}`} />
        <Float reach={4} />
      </node>
      <Title tid={tid} x={-46} y={46} align="left" size={size.heading} width={320} height={48} {...outlined} />
      <Text name="count" x={-46} y={-10} align="left" size={size.heading} bold width={200} height={44} {...outlined} />
    </node>
    <GoodsRow name="goods" x={-96} bottom={26} width={390} cell={84} gap={10} />
    <node x={204} bottom={16} width={180} height={130}>
      <CostLine name="cost" onPaper y={44} />
      <TextButton name="btnOpen" tid="ABYSS_OPEN" y={-28} width={176} />
    </node>
  </Panel>
);

export default (
  <node name="lyShenYuanBox">
    <LyShenYuanBox content={ref('content')} />
    <node name="content" width={620} height={2 * HEIGHT + 12}>
      <Slot index={0} art="abyssSilver" tid="ABYSS_SILVER_CHEST" color="#cfe4ee" floor={3} />
      <Slot index={1} art="abyssGold" tid="ABYSS_GOLD_CHEST" color="#ffd98a" floor={4} />
    </node>
  </node>
);
