import type { PrefabElement } from '@/engine/prefab/element';
import { ref } from '@/engine/prefab/element';
import { ScrollView } from '@/engine/widgets/scrollView';
import { ETileListView } from '@/ui/controls/list/eTileListView';
import type { ListGeometry } from '@/ui/controls/list/listOptions';
import { EmptyNote } from '../marks/marks';
import type { Place } from '../place';

interface ListProps extends Place {
  /** The cell template. It is a prefab of its own, so a `ref` inside it looks within the cell. */
  children?: PrefabElement;
  /** The path of a shared cell prefab, in place of an inline template. */
  cell?: string;
  gap?: number;
  /** Scrolls sideways. */
  horizontal?: boolean;
  /**
   * The text key of the note that an empty list shows; `true` if the screen passes the text to `setRows`. A screen's own
   * note is a node named "empty".
   */
  empty?: string | true | PrefabElement;
  /** Further layout options, such as `column` or `padding_begin`. */
  layout?: ListGeometry;
}

/** A scrolling list of equal cells. The screen takes it as `ref(name, ETileListView)` and calls `setRows`. */
export const List = ({ children, cell, gap = 12, horizontal = false, empty, layout, ...place }: ListProps) => (
  <node name="list" {...place}>
    {horizontal && <ScrollView horizontal vertical={false} />}
    <ETileListView
      item_pref_tpl={children ?? cell}
      itemSettingInfo={{ gap_x: gap, gap_y: gap, ...layout }}
      emptyNote={empty ? ref('./empty') : null}
    />
    {typeof empty === 'object' ? empty : empty && <EmptyNote tid={empty === true ? undefined : empty} active={false} />}
  </node>
);

/** A list with as many cells side by side as fit. */
export const Grid = ({ layout, ...props }: ListProps) => (
  <List name="grid" {...props} layout={{ auto_arrange: true, padding_begin: 4, padding_end: 4, ...layout }} />
);
