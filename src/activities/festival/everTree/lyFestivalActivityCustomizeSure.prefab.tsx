/*
 * Lays out the last question before a jade is composed: the item it costs, the chosen attributes
 * and skills, and the buttons to go back or to go on. The texts that depend on the choice have
 * names but no `tid`, while the fixed ones carry their key here.
 */
import {
  AttrList,
  AttrListView,
  Heading,
  ink,
  ItemCell,
  Layout,
  Note,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyFestivalActivityCustomizeSure } from './lyFestivalActivityCustomizeSure';

/**
 * The panel takes 674 of the 800 in height, and the 126 below it hold the note, which reaches from
 * 84 to 116 above the lower edge, and the buttons. The skill box has a fixed height of 236, as its
 * layout doesn't resize: two rows of 112 with 8 between them need 232, so a third wouldn't fit.
 * The buttons are 250 wide and stand 150 to either side of the middle, which leaves a gap of 50.
 */
export default (
  <node name="lyFestivalActivityCustomizeSure">
    <LyFestivalActivityCustomizeSure content={ref('content')} attrs={ref('attrs', AttrListView)} />
    <node name="content" width={620} height={800}>
      <Panel ground="dialog" top={0} width={620} height={674}>
        <node name="cost" left={22} top={20} width={112} height={112}>
          <ItemCell />
        </node>
        <Title name="name" align="left" left={152} top={18} size={size.heading} width={340} height={40} />
        <Note name="type" align="left" left={152} top={58} width={340} height={28} />
        <Text name="desc" align="left" verticalAlign="top" left={152} top={88} size={size.note} lineHeight={25} color={ink.faint} width={440} height={80} />
        <SignButton name="btnSource" sign="plus" right={20} top={18} />
        <Heading tid="LYFESTIVALACTIVITY_27" top={178} />
        <AttrList top={242} width={560} />
        <Heading tid="LYFESTIVALACTIVITY_29" top={352} />
        <SignButton name="btnSkills" sign="help" right={24} top={346} />
        <node name="skills" top={414} width={560} height={236}>
          <Layout type="column" spacingY={8} resize={false} />
          <Panel ground="row" name="skill" width={560} height={112}>
            <node name="icon" left={16} width={80} height={80}>
              <Sprite />
            </node>
            <Title name="skillName" align="left" left={114} top={12} size={size.body} width={420} height={36} />
            <Rich name="skillDesc" align="left" left={114} bottom={14} size={size.small} width={430} height={40} />
          </Panel>
        </node>
      </Panel>
      <Text tid="EVER_FINAL" bottom={84} size={size.small} color={ink.dark} width={580} height={32} />
      <TextButton name="btnBack" tid="CANCLE" metal="jade" bottom={4} x={-150} width={250} />
      <TextButton name="btnSure" tid="EVER_COMPOSE" bottom={4} x={150} width={250} />
    </node>
  </node>
); // prettier-ignore
