import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Bar,
  Enter,
  full,
  Glow,
  Heading,
  IconButton,
  ink,
  Layout,
  LittleCard,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';
import { LyFMTMain } from './lyFMTMain';
import { RunPicker } from './runPicker';
import { RunStep } from './runStep';

const Slot = ({ place }: { place: number }) => (
  <node name="slot" x={200 * ((place % 3) - 1)} y={place < 3 ? 82 : -62} width={112} height={112}>
    <Sprite frame="littleCards:bg_1" />
    <LittleCard name="card" />
    <Bar y={-68} width={112} />
  </node>
);

export default (
  <node name="lyFMTMain" {...full}>
    <LyFMTMain picker={ref('picker', RunPicker)} step={ref('step', RunStep)} />
    <Backdrop scene="demonSeal" />
    <Glow color="#ff7a4a" y={290} width={620} />
    <Figure name="prisoner" y={126} scale={0.5} />
    <node y={270} width={660} height={420}>
      <Sprite frame="sprite/world/chains" />
    </node>
    <node y={84} width={460} height={72}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="lbRule" width={380} height={56} />
    </node>

    <node name="picker">
      <RunPicker screen={ref('', LyFMTMain)} />
      <node name="touch" y={280} width={520} height={420} />
      <SignButton name="btnLeft" sign="left" x={-296} y={300} />
      <SignButton name="btnRight" sign="right" x={296} y={300} />
      <Panel y={-290} width={672} height={620}>
        <Enter />
        <Title name="lbName" top={28} width={600} height={56} />
        <Text name="lbDesc" top={92} width={590} height={84} color={ink.faint} />
        <Heading tid="FMT_REWARDS" top={196} />
        <GoodsRow top={268} width={600} cell={104} align="center" />
        <Note name="lbFree" x={-140} bottom={150} />
        <Note name="lbBuy" x={140} bottom={150} />
        <TextButton name="btnKS" tid="FMT_START" bottom={44} width={300} height={80} />
        <Text name="locked" tid="FMT_LOCKED" bottom={66} color={ink.bad} />
      </Panel>
    </node>

    <node name="step">
      <RunStep />
      <IconButton name="btnFormation" icon="ui:icon-rally-the-troops" tid="FMT_TEAM" x={290} y={120} />
      <Panel y={-125} width={672} height={310}>
        <Text name="lbStep" top={22} size={size.small} color={ink.gold} />
        <Text name="lbStory" top={62} width={600} height={124} />
        <node name="answers" bottom={28} height={68}>
          <Layout type="row" spacingX={24} />
          <TextButton name="btnAnswer" width={284} />
          <TextButton name="btnAnswer" metal="jade" width={284} />
        </node>
      </Panel>
      <Panel name="team" ground="soft" y={-458} width={672} height={324}>
        {[0, 1, 2, 3, 4, 5].map((place) => (
          <Slot place={place} />
        ))}
      </Panel>
    </node>
    <TitleBar back="btnBack" />
  </node>
);
