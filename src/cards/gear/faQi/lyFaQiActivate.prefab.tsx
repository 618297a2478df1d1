/*
 * Lays out the dialog that picks a tool for an empty slot: the selected tool on top, a grid of
 * candidates below it, then the price and the button. LyFaQiActivate finds the nodes by name when
 * it fills them, so a renamed node must be renamed there too.
 */
import { ETileListView, Grid, ink, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { CostLine } from '@/items/kit';
import { SkillCell } from '../kit';
import { LyFaQiActivate } from './lyFaQiActivate';

/**
 * The content and grid refs must match the fields of the class, which hands the one to
 * createDialog and sets its rows on the other.
 */
export default (
  <node name="lyFaQiActivate">
    <LyFaQiActivate content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={900}>
      <node name="topIcon" x={-240} y={386} width={108} height={108}>
        <Sprite />
      </node>
      <Text name="topName" x={-166} y={418} align="left" size={size.large} bold color={ink.darkTitle} />
      <Rich name="topDesc" x={-166} y={364} align="left" width={460} height={64} size={24} color={ink.dark} />
      <Panel ground="inset" y={10} width={612} height={612}>
        <Grid top={20} bottom={16} left={16} right={16}>
          <SkillCell onPaper>
            {/* A gold rim marks what the player can pay for. */}
            <node name="canActive" y={26} width={100} height={100}>
              <Sprite frame="ui:card-frame-5" />
            </node>
          </SkillCell>
        </Grid>
      </Panel>
      <CostLine onPaper y={-334} />
      <TextButton name="btnOk" tid="GEAR_ACTIVATE" y={-402} width={280} />
    </node>
  </node>
);
