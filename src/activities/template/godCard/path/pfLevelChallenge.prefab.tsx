import { RoundChest } from '@/ui/controls/chests/chests';
import {
  Enter,
  Float,
  full,
  Glow,
  Heading,
  IconButton,
  ink,
  Mask,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { ChapterItem } from './chapterItem';
import { PfLevelChallenge } from './pfLevelChallenge';

const SHEET = 268;
/** The dragon's picture. His bends lie at the heights of the five lamps, on alternate sides. */
const [WIDTH, HEIGHT] = [640, 800];
const FOOT = -59;
const CLIMB = 672;

const Dragon = ({ frame }: { frame: string }) => (
  <node anchorY={0} width={WIDTH} height={HEIGHT}>
    <Sprite frame={`godCard:${frame}`} />
  </node>
);

export default (
  <node name="pfLevelChallenge" {...full}>
    <PfLevelChallenge
      stage={ref('stage')}
      lit={ref('lit')}
      chapters={ref('chapters')}
      boxes={ref('boxes')}
      boxBar={ref('boxBar')}
      levels={ref('levels')}
    />
    <node name="path" top={0} bottom={SHEET + 8} left={0} right={0}>
      <Enter from="pop" />
      <node name="stage" width={720} height={HEIGHT}>
        <node x={-34} y={-HEIGHT / 2}>
          <Dragon frame="dragon" />
          <node name="lit" anchorY={0} width={WIDTH} height={0}>
            <Mask />
            <Dragon frame="dragon-lit" />
          </node>
          <node name="eye" x={-92} y={738} active={false}>
            <Glow color="#fff2c0" width={150} />
            <Float reach={3} seconds={2} />
          </node>
          <node name="chapters" y={FOOT} height={CLIMB}>
            <ChapterItem />
          </node>
          <node name="tips" width={40} height={40}>
            <Sprite frame="ui:sign-right" />
            <Float reach={4} seconds={1.4} />
          </node>
        </node>
        <node x={240} y={FOOT - HEIGHT / 2}>
          <node anchorY={0} y={80} width={8} height={CLIMB - 80}>
            <Sprite frame="ui:white" color="#0b1016" alpha={170} />
          </node>
          <node name="boxBar" anchorY={0} y={80} width={8} height={0}>
            <Sprite frame="ui:white" color="#ffc45a" />
          </node>
          <node name="boxes" height={CLIMB}>
            <RoundChest />
          </node>
        </node>
      </node>
      <IconButton
        name="btnRecord"
        icon="ui:icon-scroll-unfurled"
        tid="PFLEVELCHALLENGE_RECORDS"
        left={24}
        bottom={52}
      />
    </node>
    <Panel name="panel" bottom={10} width={696} height={SHEET - 10}>
      <Enter delay={0.1} />
      <Heading name="chapterTitle" text="" top={10} left={24} width={300} />
      <node name="levels" x={-190} y={-38}>
        <node name="levelItem" width={96} height={130}>
          <node name="bg" y={12} width={84} height={92}>
            <Sprite />
          </node>
          <Text name="level" y={-50} size={size.small} bold outline={3} outlineColor={ink.rim} width={70} height={32} />
          <node name="finish" x={24} y={-14} width={34} height={34}>
            <Sprite frame="ui:mark-done" />
          </node>
        </node>
      </node>
      <node name="law" x={160} y={34} width={330} height={140}>
        <node name="lawIcon" x={-138} y={44} width={44} height={44}>
          <Sprite />
        </node>
        <Text
          name="lawName"
          x={-106}
          y={44}
          align="left"
          size={size.body}
          bold
          color={ink.gold}
          width={270}
          height={40}
        />
        <Rich name="lawText" x={0} y={-20} size={size.small} width={324} height={86} />
      </node>
      <TextButton name="btnFight" tid="sameless_20" x={160} y={-80} width={280} />
      <Text name="done" x={160} y={0} size={size.body} color={ink.gold} width={320} height={120} />
    </Panel>
  </node>
);
