import { DrawPanel, DrawPanelView } from '@/items/kit';
import {
  Badge,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  MilestoneBar,
  MilestoneBarView,
  Motes,
  Panel,
  type Place,
  ref,
  Rich,
  size,
  Skeleton,
  Spin,
  Sprite,
  Text,
} from '@/ui/kit';
import { FloatingPrize } from '../../kit/floatingPrize';
import { TURN_STRIP } from '../turnFrame';
import { PfYunShiLottery } from './pfYunShiLottery';

/** Eight common prizes on the wheel, around the two rare ones. */
const RING = Array.from({ length: 8 }, (_, index) => {
  const angle = (2 * Math.PI * (index + 0.5)) / 8;
  return { x: 292 * Math.sin(angle), y: 212 * Math.cos(angle) };
});

const Slot = ({ index, ...place }: Place & { index: number }) => (
  <FloatingPrize reach={6} seconds={3 + 0.2 * (index % 4)} {...place} />
);

const Effect = ({ name, path }: { name: string; path: string }) => (
  <node name={name} active={false}>
    <Skeleton path={path} />
  </node>
);

const StarBox = () => (
  <node name="boxItem" width={96} height={104}>
    <Glow name="flame" width={170} />
    <node name="icon" y={10} width={78} height={78}>
      <Sprite />
    </node>
    <node name="checkbg" y={10} width={44} height={44}>
      <Sprite frame="ui:mark-done" />
    </node>
    <Text name="lbValue" y={-44} size={size.note} bold outline={3} outlineColor={ink.rim} width={80} height={28} />
    <Badge name="dot" x={32} y={38} />
  </node>
);

export default (
  <node name="pfYunShiLottery" {...full}>
    <PfYunShiLottery
      panel={ref('draw', DrawPanelView)}
      stages={ref('milestones', MilestoneBarView)}
      itemPanel={ref('itemPanel')}
      zhutianqiyunSpine={ref('heaven', Skeleton)}
    />
    <node top={TURN_STRIP + 4} left={16} right={16} height={116}>
      <Enter from="above" />
      <Panel ground="soft" {...full} />
      <Text tid="FORTUNE_TOTAL" size={size.small} color={ink.faint} left={10} top={20} width={96} height={32} />
      <Text name="lbHuoYue" size={size.heading} bold color={ink.gold} left={10} top={54} width={96} height={44} />
      <MilestoneBar width={510} right={56} y={-4}>
        <StarBox />
      </MilestoneBar>
    </node>
    <node name="wheel" top={TURN_STRIP + 124} bottom={286} left={0} right={0}>
      <Enter from="pop" />
      <Motes reach={330} />
      <node width={860} height={760} opacity={190}>
        <Sprite frame="ui:shadow" />
      </node>
      <node width={590} height={590} opacity={200}>
        <Sprite frame="sprite/draws/wheel" />
        <Spin speed={2} />
      </node>
      <node name="heaven">
        <Skeleton path="spine/yunShi/heaven" />
      </node>
      <Glow name="zhutianqiyun_faguang" width={520} />
      <node name="itemPanel">
        <Slot index={0} x={-84} y={18} width={132} />
        <Slot index={1} x={84} y={18} width={132} />
        {RING.map((place, index) => (
          <Slot index={index} {...place} />
        ))}
      </node>
      {[-84, 84].map((x, index) => (
        <node x={x} y={-70} width={150} height={34}>
          <Sprite frame="ui:row" />
          <Rich name={`limitNum${index + 1}`} size={size.note} width={140} height={30} />
        </node>
      ))}
      <Effect name="zhutianqiyun_choujiang1" path="spine/yunShi/one" />
      <Effect name="zhutianqiyun_choujiang2" path="spine/yunShi/ten" />
      <IconButton name="btnPreview" icon="ui:icon-magnifying-glass" tid="FORTUNE_ODDS" right={14} bottom={26} />
    </node>
    <node bottom={14} width={672} height={260}>
      <Enter delay={0.15} />
      <DrawPanel oneTid="FORTUNE_ONE" tenTid="FORTUNE_TEN" skipKey="pfYunShiLottery" />
      <node name="kuang" y={94} width={620} height={40}>
        <Rich name="restNum" color={ink.gold} width={600} height={36} />
      </node>
    </node>
  </node>
);
