/*
 * Lays out the attribute chooser: a list made from one row pattern, and the button below it. The
 * class fills `icon`, `line` and `mark/on` in each row by these names, and sets the button's text
 * itself.
 */
import { ETileListView, full, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyFestivalActivityAttrCustomize } from './lyFestivalActivityAttrCustomize';

/**
 * The list gets 560 of the 660 in height. Rows of 80 with gaps of 12 fit six at once, at 540; more
 * have to be scrolled.
 */
export default (
  <node name="lyFestivalActivityAttrCustomize">
    <LyFestivalActivityAttrCustomize content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={660}>
      <List top={8} bottom={92} left={0} right={0} gap={12}>
        <Panel ground="rowPaper" width={580} height={80}>
          <node name="icon" left={22} width={42} height={42}>
            <Sprite color={ink.darkTitle} />
          </node>
          <Text name="line" align="left" left={84} size={size.body} color={ink.dark} width={400} height={44} />
          <node name="mark" right={22} width={40} height={40}>
            <Sprite frame="ui:radio" />
            <node name="on" {...full}>
              <Sprite frame="ui:radio-on" />
            </node>
          </node>
        </Panel>
      </List>
      <TextButton name="btnChoose" bottom={6} width={280} />
    </node>
  </node>
);
