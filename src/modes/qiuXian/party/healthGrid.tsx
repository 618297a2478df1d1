/*
 * Provides the card grid that the party and revival dialogs share, and the function that fills it.
 * showHealth hands the run's entries to the grid, which has drawCard paint each cell. The order of
 * the cards is the one getCardItems returns; nothing is sorted here.
 */
import { gutil_char } from '@/game';
import { type ETileListView, fill, type TileNode } from '@/ui';
import { Grid, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { setInfoLittleCard } from '@/cards/cells';
import { EFormationAssistType } from '@/cards/cardTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { RunCard } from '../../dyzs/team/runCards';
import { qiuXianMgr, type RunCard as Entry } from '../qiuXianMgr';

/** All cards of the run with their hit points, the most hurt first. `showHealth` fills it. */
export const HealthGrid = (place: Place) => (
  <Grid gap={6} layout={{ column: 5, padding_begin: 8, gap_y: 34, padding_end: 30 }} {...place}>
    <RunCard>
      <node name="hired" x={-24} y={44} width={72} height={26} active={false}>
        <Sprite frame="ui:shop-tag" color="#3f7f66" />
        <Text
          text={gutil_char('QX_HIRED')}
          tid="QX_HIRED"
          size={size.note}
          bold
          color={ink.onJade}
          width={66}
          height={24}
        />
      </node>
    </RunCard>
  </Grid>
);

/**
 * Pass keepPos when refreshing an open dialog: it asks the grid to keep its position and turns the
 * effect off.
 */
export function showHealth(grid: ETileListView<Entry>, keepPos = false): void {
  grid.setRows(qiuXianMgr.getCardItems(), drawCard, { keepPos, effect: !keepPos });
}

function drawCard(cell: TileNode, { uid, progress }: Entry): void {
  const card = cardStorage.getCardByUidAllType(uid);
  // An entry whose card can't be found leaves its cell as it was.
  if (!card) return;
  setInfoLittleCard(cell, card);
  // Zero or missing progress marks the card as fallen.
  fill(cell, {
    zW: !progress,
    mask: !progress,
    chooseMask: false,
    tick: false,
    iconSelect: false,
    pgBar: { progress },
    hired: card.source === EFormationAssistType.ROBOT,
  });
}
