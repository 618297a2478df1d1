import { Component, fill, showRows } from '@/ui';
import { attrLook, full, ink, Layout, Panel, type Place, Rich, size, Sprite, Text } from '@/ui/kit';
import { input } from '@/engine/input/input';

/** A rolled entry of a piece, as it is shown. */
export interface EntryLook {
  /** Without one the row shows a question mark. */
  icon?: string;
  title: string;
  /** Rich text below the title; up to two lines. */
  text?: string;
  /** A tap on the icon. */
  onTap?(): void;
}

/** An entry that the next roll will decide. */
export const UNKNOWN_ENTRY: EntryLook = { title: '? ? ?' };

export function attrEntry(attr: number, value: number): EntryLook {
  const { name, icon, format } = attrLook(attr);
  return { icon, title: name, text: `+${format(value)}` };
}

export interface EntryLocks {
  locked: readonly number[];
  onToggle(position: number): void;
}

export class EntryListView extends Component {
  /** With `locks` every row has a padlock that the player can tap. */
  show(entries: readonly EntryLook[], locks?: EntryLocks): void {
    showRows(this.node, entries, (row, entry, position) => {
      const isLocked = !!locks?.locked.includes(position);
      fill(row, {
        icon: { frame: entry.icon ?? 'items:q_1', click: () => entry.onTap?.() },
        unknown: !entry.icon,
        lit: isLocked,
        title: entry.title,
        text: entry.text ?? '',
        btnLock: {
          show: !!locks,
          click: () => {
            input.cover();
            locks?.onToggle(position);
          },
        },
        locked: isLocked,
        open: !isLocked,
      });
    });
  }
}

export const ENTRY_HEIGHT = 94;

/**
 * A column of entries that grows downwards, on a dark ground. Two of them side by side compare a piece with its roll.
 * A `roomy` list is wide enough for larger text in one line.
 */
export function EntryList({ width = 320, roomy = false, ...place }: Place & { roomy?: boolean }) {
  const left = (roomy ? 92 : 76) - width / 2;
  return (
    <node name="entries" width={width} anchorY={1} {...place}>
      <EntryListView />
      <Layout type="column" spacingY={4} />
      <Panel name="entry" ground="row" width={width} height={ENTRY_HEIGHT - 4} active={false}>
        <Panel name="lit" ground="rowOn" {...full} />
        <node name="icon" x={(left - width / 2) / 2} width={56} height={56}>
          <Sprite />
          <node name="unknown" width={34} height={34} opacity={150}>
            <Sprite frame="ui:sign-help" />
          </node>
        </node>
        <Text
          name="title"
          x={left}
          y={roomy ? 19 : 25}
          align="left"
          width={width - 130}
          height={30}
          size={24}
          color={ink.gold}
        />
        <Rich
          name="text"
          x={left}
          y={-16}
          align="left"
          width={width / 2 - left - 8}
          height={48}
          size={roomy ? 24 : size.note}
          lineHeight={23}
        />
        <node name="btnLock" x={width / 2 - 26} y={26} width={64} height={56}>
          <node name="locked" width={28} height={28}>
            <Sprite frame="ui:icon-padlock.ember" />
          </node>
          <node name="open" width={28} height={28} opacity={210}>
            <Sprite frame="ui:icon-padlock-open" />
          </node>
        </node>
      </Panel>
    </node>
  );
}
