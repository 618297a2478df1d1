/*
 * Lays out the full-screen view of the spells: a head with the total power and two side buttons,
 * and a grid of spell cards below. LyXianShuMain gets the grid by reference and fills the rest by
 * node name.
 */
import {
  Backdrop,
  Emblem,
  Enter,
  ETileListView,
  full,
  Glow,
  Grid,
  IconButton,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyXianShuMain } from './lyXianShuMain';

/**
 * The head takes 470 below the title bar and the panel starts at TITLE_BAR + 470, so both numbers
 * must change together.
 */
export default (
  <node name="lyXianShuMain" {...full}>
    <LyXianShuMain grid={ref('grid', ETileListView)} />
    <Backdrop scene="spells" />
    <node top={TITLE_BAR} height={470} left={0} right={0} safe>
      <Emblem art="spells" color="#aab6ff" y={30} width={330} />
      <node y={-190} width={480} height={60}>
        <Sprite frame="ui:title-plate" />
        <Title name="power" />
      </node>
      <IconButton name="btnOverview" icon="ui:icon-open-book" tid="LYXSMAIN_0" left={40} top={32} />
      <IconButton name="btnShenTong" icon="ui:icon-third-eye" tid="LYXSMAIN_1" right={40} top={32} />
    </node>
    <Panel top={TITLE_BAR + 470} bottom={24} left={24} right={24} safe>
      <Enter />
      <Grid top={18} bottom={18} left={12} right={12}>
        <Panel name="spell" ground="row" width={312} height={212}>
          <Glow x={-86} width={200} />
          <node name="icon" x={-86} width={124} height={124}>
            <Sprite />
          </node>
          <Title name="name" x={62} y={24} size={size.large} width={164} height={80} />
          <Text name="state" x={62} y={-42} size={size.small} width={172} height={32} />
        </Panel>
      </Grid>
    </Panel>
    <TitleBar />
  </node>
);
