import { Component } from '@/engine/component';
import { Mask } from '@/engine/draw/mask';
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { ScrollView } from '@/engine/widgets/scrollView';
import { ETapButtonGroup } from '@/ui/controls/buttons/eTapButtonGroup';
import type { Place } from '../place';
import { Tab } from './tab';

interface TabRowProps extends Place {
  tabWidth?: number;
  /** A template named "tab", in place of the standard one. */
  children?: PrefabElement;
}

/** Scrolls a row that is too long until its selected tab is in the middle, so that the tabs beside it show too. */
class FollowSelection extends Component {
  private _index = -1;

  override update(): void {
    const tabs = this.getComponent(ETapButtonGroup)!;
    if (tabs.selectIdx === this._index) return;
    const isFirst = this._index < 0;
    this._index = tabs.selectIdx;
    const scroll = this.getComponent(ScrollView)!;
    const tab = tabs.content.children[this._index];
    tabs.content.getComponent(Layout)!.apply();
    if (tab && scroll.maxOffset.x) scroll.scrollTo({ x: tab.x - this.node.width / 2 }, isFirst ? 0 : 0.25);
  }
}

/**
 * A row of tabs that scrolls when it is too long. By default it stands on the top edge of the panel that holds it. The
 * screen takes it as `ref(name, ETapButtonGroup)` and calls `setTabs`.
 */
export const TabRow = ({ tabWidth, children, ...place }: TabRowProps) => (
  <node name="tabs" top={'y' in place || 'bottom' in place ? undefined : -59} left={0} right={0} height={60} {...place}>
    <Mask />
    <ScrollView horizontal vertical={false} content={ref('./row')} />
    <ScrollFade />
    <ETapButtonGroup btnParent={ref('./row')} btnPre={ref('./row/tab')} />
    <FollowSelection />
    <node name="row" left={0} anchorX={0} height={place.height ?? 60}>
      <Layout spacingX={4} />
      {children ?? <Tab width={tabWidth} />}
    </node>
  </node>
);
