import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  EditBox,
  Enter,
  Field,
  full,
  Glow,
  ink,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyFestivalActivityBlessing } from './lyFestivalActivityBlessing';
import strip from './pfBarrage.prefab';
import { Sway } from '../sway';

/** Where wishes hang from the garland; the one in the middle is the player's. */
const PAPERS = [-300, -226, -150, -76, 0, 76, 150, 226, 300];
const OWN = PAPERS.indexOf(0);

/** High enough for the lowest strips to pass above the panel on a short screen. */
const SKY = 120;

const Paper = ({ x, index }: { x: number; index: number }) => (
  <node
    name={index === OWN ? 'ownPaper' : 'paper'}
    x={x}
    y={55 + 40 * (x / 300) ** 2}
    anchorY={1}
    width={34}
    height={110}
  >
    <Sway reach={5} seconds={4} phase={index / 5} />
    {index === OWN && <Glow color="#ffd070" width={220} />}
    <node {...full}>
      <Sprite frame={`festival:paper-${index === OWN ? 'own' : index % 2}`} />
    </node>
  </node>
);

export default (
  <node name="lyFestivalActivityBlessing" {...full}>
    <LyFestivalActivityBlessing input={ref('input', EditBox)} sky={ref('sky')} strip={strip} />
    <Backdrop scene="festival" />
    <Motes color="#ffcf8a" reach={340} />
    <node name="garland" top={TITLE_BAR - 10} width={720} height={120} safe>
      <Sprite frame="sprite/festival/garland" />
    </node>
    <node name="papers" top={TITLE_BAR + 50} width={720} height={110} safe>
      {PAPERS.map((x, index) => (
        <Paper x={x} index={index} />
      ))}
    </node>
    <node name="sky" y={SKY} />
    <Panel bottom={20} width={688} height={316} safe>
      <Enter />
      <Text
        tid="FESTIVAL_FOR_BLESSING"
        align="left"
        left={28}
        top={16}
        size={size.body}
        color={ink.gold}
        width={240}
        height={84}
      />
      <GoodsRow top={14} left={270} width={390} cell={88} />
      <Field name="input" onPaper={false} multiline top={114} width={640} height={94} />
      <TextButton name="btnSend" tid="FESTIVAL_HANG" bottom={16} width={320} />
      <Text name="sent" tid="FESTIVAL_HUNG" bottom={30} color={ink.gold} width={600} height={40} />
    </Panel>
    <TitleBar />
  </node>
);
