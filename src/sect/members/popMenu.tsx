import { Component, fill, Layout, part, setNodeRedPoint, showRows } from '@/ui';
import { BlockInput, full, ink, Panel, type Place, ref, Sprite, TextButton } from '@/ui/kit';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';

export interface MenuEntry {
  text: string;
  dot?: boolean;
  /** Marks the present choice. */
  isPicked?: boolean;
  run(): void;
}

/** A column of buttons that opens beside whatever was tapped. A tap beside it closes it. */
export class PopMenuView extends Component {
  menu!: Node;

  private _closed?: () => void;

  override onLoad(): void {
    fill(this, { backdrop: () => this.close() });
  }

  /**
   * `at` is the upper edge's middle in world coordinates; the menu doesn't reach below the height `bottom`. `closed` runs
   * whether or not something was chosen.
   */
  show(entries: readonly MenuEntry[], at: { x: number; y: number }, bottom = 0, closed?: () => void): void {
    const { menu } = this;
    this._closed = closed;
    input.cover();
    this.node.active = true;
    showRows(menu, entries, (button, { text, dot, isPicked, run }) => {
      fill(button, {
        '.': { text, click: () => this.choose(run) },
        txt: { color: isPicked ? ink.gold : ink.onJade },
        mark: !!isPicked,
      });
      setNodeRedPoint(button, !!dot);
    });
    part(this, 'menu', Layout).apply();
    const { x, y } = this.node.toLocal(at);
    const lowest = this.node.toLocal({ x: 0, y: bottom }).y;
    menu.setPosition(x, Math.max(y, lowest + menu.height));
  }

  private choose(run: () => void): void {
    this.close();
    run();
  }

  private close(): void {
    // A double click must not press what lay below.
    input.cover();
    this.node.active = false;
    this._closed?.();
  }
}

export const PopMenu = ({ width = 216, ...place }: Place) => (
  <node name="popMenu" active={false} {...full} {...place}>
    <PopMenuView menu={ref('./menu')} />
    {/* Also covers the title bar and the tabs. */}
    <node name="backdrop" top={-300} bottom={-300} left={0} right={0}>
      <BlockInput />
    </node>
    <Panel ground="dialog" name="menu" width={width} anchorY={1}>
      <Layout type="column" spacingY={8} paddingTop={14} paddingBottom={14} />
      <TextButton name="btn" metal="jade" small width={width - 36}>
        <node name="mark" left={8} width={24} height={24}>
          <Sprite frame="ui:mark-picked" />
        </node>
      </TextButton>
    </Panel>
  </node>
);
