/*
 * Lays out the pass screen: a row of lanterns under a garland, and below it a panel with the tiers
 * of the pass. The screen's class fills in the pictures, the days and the tiers.
 */
import { Backdrop, Enter, full, ink, Layout, Motes, Panel, size, Sprite, Text, TITLE_BAR, TitleBar } from '@/ui/kit';
import { DayPass } from '../../kit/dayPass';
import { LyFestivalActivityBattlePass } from './lyFestivalActivityBattlePass';
import { Sway } from '../sway';

/**
 * The pattern for one day, repeated by showRows. The picture hangs from its top edge, and at 136
 * it is wider than its cell of 98.
 */
const Lantern = () => (
  <node name="lantern" width={98} height={170}>
    <node name="picture" top={0} anchorY={1} width={136} height={170}>
      <Sway reach={3} />
      <Sprite />
    </node>
    <Text
      name="day"
      y={-8}
      size={size.large}
      bold
      color={ink.text}
      outline={3}
      outlineColor={ink.rim}
      width={60}
      height={40}
    />
  </node>
);

export default (
  <node name="lyFestivalActivityBattlePass" {...full}>
    <LyFestivalActivityBattlePass />
    <Backdrop scene="festival" />
    <Motes color="#ffcf8a" reach={340} />
    <node name="garland" top={TITLE_BAR - 10} width={720} height={120} safe>
      <Sprite frame="sprite/festival/garland" />
    </node>
    <node name="days" top={TITLE_BAR + 36} width={720} height={170} safe>
      <Layout align="center" resize={false} />
      <Lantern />
    </node>
    <Panel top={TITLE_BAR + 226} bottom={20} width={688} safe>
      <Enter />
      <DayPass top={12} bottom={12} />
    </Panel>
    <TitleBar />
  </node>
);
