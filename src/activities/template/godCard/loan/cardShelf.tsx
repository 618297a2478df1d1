import { full, Grid, Panel, type Place, Sprite } from '@/ui/kit';
import { CampTabs, PickCell } from '@/cards/kit';

/** The camps whose gods the event knows, as indexes of the camp buttons: all, earth, water, fire and wind. */
export const CAMPS = [0, 1, 2, 3, 4];

/** Camp buttons over a grid of cards to choose from, on paper. */
export const CardShelf = (place: Place & { empty: string }) => {
  const { empty, ...rest } = place;
  return (
    <node {...rest}>
      <CampTabs top={0} gap={20} />
      <Panel ground="inset" top={72} bottom={0} left={0} right={0}>
        <Grid {...full} gap={10} empty={empty} layout={{ gap_y: 22, padding_begin: 14, padding_end: 14 }}>
          <PickCell>
            <node name="nLock" width={48} height={48} active={false}>
              <Sprite frame="ui:sign-lock" />
            </node>
          </PickCell>
        </Grid>
      </Panel>
    </node>
  );
};
