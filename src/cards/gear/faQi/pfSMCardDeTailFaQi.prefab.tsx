/*
 * Lays out the tools page: a heading, a row of slots and a hint below. The row holds one sample
 * slot, "place", which the page class repeats for each slot of the card.
 */
import { full, Glow, Heading, Layout, Note, Panel, Rich, size, Sprite } from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { GearSlot } from '../kit';
import { PfSMCardDeTailFaQi } from './pfSMCardDeTailFaQi';

/**
 * The width of 158 suits four slots; the class sets the widths of the slot, bed and description
 * again for the actual number.
 */
export default (
  <node name="pfSMCardDeTailFaQi" {...full}>
    <PfSMCardDeTailFaQi />
    <PagePanel>
      <Heading tid="GEAR_TOOLS" top={24} />
      <node name="slots" y={70} height={112}>
        <Layout spacingX={6} />
        <node name="place" width={158} height={112}>
          <Panel name="bed" ground="row" y={-68} width={158} height={296} />
          <Glow width={240} color="#8fd0ff" />
          <GearSlot hint="ui:icon-ringing-bell" />
          <Rich name="desc" y={-156} width={144} height={104} size={size.note} lineHeight={24} verticalAlign="top" />
          <node name="nWarn" x={-50} y={50} width={44} height={44}>
            <Sprite frame="ui:icon-hazard-sign.ember" />
          </node>
        </node>
      </node>
      <Note tid="GEAR_TOOLS_HINT" y={-190} width={620} />
    </PagePanel>
  </node>
);
