/*
 * Lays out the debug entries as a grid of buttons. On opening, the list takes its rows from
 * `boardEntries`, and `drawEntry` gives each tile its caption and its click.
 */
import { gui, PRIORITY } from '@/game';
import { fill, type TileNode, UIBase } from '@/ui';
import { ETileListView, Grid, Panel, ref, TextButton } from '@/ui/kit';
import { type BoardEntry, boardEntries } from './boardEntries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDebugBoardMain: void;
  }
}

/** The developers' menu. Every entry closes it. */
class LyDebugBoardMain extends UIBase {
  override priority = PRIORITY.SHOP;
  list!: ETileListView<BoardEntry>;

  override init(): void {
    this.list.setRows(boardEntries(), this.drawEntry, { effect: false });
  }

  private drawEntry(cell: TileNode, { tid, cb }: BoardEntry): void {
    // Closing comes after the callback, so an entry that throws leaves the board open. The key '.'
    // below means the tile's own node.
    const click = () => {
      cb();
      gui.closeLayer(this);
    };
    fill(cell, { '.': { tid, click } });
  }
}

export default (
  <node name="lyDebugBoardMain">
    <LyDebugBoardMain list={ref('grid', ETileListView)} />
    <Panel ground="dialog" width={672} height={610}>
      <Grid top={26} bottom={20} left={20} right={20}>
        <TextButton metal="jade" small width={300} height={68} />
      </Grid>
    </Panel>
  </node>
);
