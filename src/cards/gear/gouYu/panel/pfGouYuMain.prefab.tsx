/*
 * Lays out the magatama page from top to bottom: the card band and compendium button, the slot
 * carousel, a message panel, and a panel with the two positions, the totals and the level button.
 * The message panel holds both the pair's skill and `lockText`, of which the page fills one at a
 * time.
 */
import { Note, Sprite, Text, Enter, full, Heading, IconButton, Panel, ref, Rich, size } from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { GearSlot } from '../../kit';
import { PairSkill } from '../skills/pairSkill';
import { CardBand, CardBandView } from './cardBand';
import { PfGouYuMain, TOTALS } from './pfGouYuMain';
import { SlotCarousel, SlotCarouselView } from './slotCarousel';

/**
 * PfGouYuMain finds these nodes by name, so `position1`, `lines1`, `level` and the rest must stay
 * in step with it. The totals fill two columns: index 0 and 1 form the upper row, 2 and 3 the
 * lower.
 */
export default (
  <node name="pfGouYuMain" {...full}>
    <PfGouYuMain carousel={ref('carousel', SlotCarouselView)} band={ref('cardBand', CardBandView)} />
    <node top={100} bottom={656} width={720}>
      <SlotCarousel />
    </node>
    <CardBand top={12} left={16} />
    <IconButton name="btnTuJian" icon="ui:icon-open-book" tid="GEAR_COMPENDIUM" top={20} right={26} />
    <Panel name="message" ground="row" bottom={504} width={620} height={144}>
      <Enter from="above" />
      <PairSkill />
      <Rich name="lockText" width={560} height={100} />
    </Panel>
    <Panel bottom={12} width={688} height={480}>
      <Enter />
      {[1, 2].map((item) => (
        <node x={item === 1 ? -168 : 168} y={146}>
          <GearSlot name={`position${item}`} x={-92} hint="ui:icon-magatama" />
          <Rich name={`lines${item}`} x={-28} align="left" width={188} height={116} size={size.note} lineHeight={27} />
        </node>
      ))}
      <Heading name="level" y={28} />
      {TOTALS.map((key, index) => (
        <Panel name={key} ground="soft" width={316} height={46} x={index % 2 ? 162 : -162} y={index < 2 ? -30 : -80}>
          <node x={-130} width={30} height={30}>
            <Sprite frame={`ui:attr-${key}`} />
          </node>
          <Note name="title" x={-106} align="left" width={160} height={32} />
          <Text name="value" x={144} align="right" />
        </Panel>
      ))}
      <CostButton y={-166} />
    </Panel>
  </node>
);
