import { CAMPTYPE } from '@/cards/cardTypes';
import {
  Backdrop,
  Divider,
  EditBox,
  ETileListView,
  Field,
  full,
  Grid,
  ink,
  Layout,
  Note,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { DuelCard } from './duelCard';
import { CAMPS, LyTDPBag } from './lyTDPBag';

const CELL = 0.34;
const SLOT = 0.28;

export default (
  <node name="lyTDPBag" {...full}>
    <LyTDPBag grid={ref('grid', ETileListView)} deck={ref('deck')} field={ref('field', EditBox)} />
    <Backdrop scene="duelRoom" />
    <node name="shelf" top={TITLE_BAR + 12} bottom={400} left={10} right={10} safe>
      <Sprite frame="duelTrays:tray" />
      <node name="camps" top={24} height={80}>
        <Layout spacingX={44} />
        {CAMPS.map((camp) => (
          <node name={CAMPTYPE[camp]} width={76} height={76}>
            <Sprite frame={`ui:camp-${CAMPTYPE[camp].toLowerCase()}`} />
            {camp === CAMPS[0] && (
              <node name="marker" width={100} height={100}>
                <Sprite frame="ui:ring-gold" color="#d9a441" />
              </node>
            )}
          </node>
        ))}
      </node>
      <Divider top={108} width={560} />
      <Grid gap={10} top={126} bottom={20} left={12} right={12} empty="TDP_NO_CARDS" layout={{ gap_y: 14 }}>
        <node width={160} height={248}>
          <DuelCard y={20} scale={CELL} />
          <node name="picked" y={20} width={176} height={222} active={false}>
            <Sprite frame="ui:select-frame" />
          </node>
          <node name="tick" x={52} y={96} width={48} height={48} active={false}>
            <Sprite frame="ui:mark-done" />
          </node>
          <Text name="num" y={-106} width={156} height={30} size={size.small} color={ink.text} />
        </node>
      </Grid>
    </node>
    <node name="hand" bottom={142} left={10} right={10} height={252} safe>
      <Sprite frame="duelTrays:tray" />
      <Text tid="TDP_DECK" top={20} size={size.body} color={ink.gold} />
      <node name="deck" y={-16}>
        {[-264, -132, 0, 132, 264].map((x) => (
          <node name="slot" x={x} width={130} height={170}>
            <Sprite frame="duelTrays:inlay" />
            <DuelCard scale={SLOT} active={false} />
          </node>
        ))}
      </node>
    </node>
    <Note name="hint" bottom={100} width={660} height={36} safe />
    <Note name="where" tid="TDP_WHERE" bottom={54} width={660} height={36} safe />
    <TextButton name="btnMain" bottom={22} width={300} height={76} safe />
    <Field name="field" bottom={22} left={14} width={190} active={false} />
    <TitleBar back="btnBack" />
  </node>
);
