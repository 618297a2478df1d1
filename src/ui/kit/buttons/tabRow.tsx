import { Mask } from '@/engine/draw/mask';
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { ScrollView } from '@/engine/widgets/scrollView';
import { ETapButtonGroup } from '@/ui/controls/buttons/eTapButtonGroup';
import type { Place } from '../place';
import { Tab } from './tab';

interface TabRowProps extends Place {
  tabWidth?: number;
  /** A template named "tab", in place of the standard one. */
  children?: PrefabElement;
}

/**
 * A row of tabs that scrolls when it is too long. By default it stands on the top edge of the panel that holds it. The
 * screen takes it as `ref(name, ETapButtonGroup)` and calls `setTabs`.
 */
export const TabRow = ({ tabWidth, children, ...place }: TabRowProps) => (
  <node name="tabs" top={'y' in place || 'bottom' in place ? undefined : -59} left={0} right={0} height={60} {...place}>
    <Mask />
    <ScrollView horizontal vertical={false} content={ref('./row')} />
    <ETapButtonGroup btnParent={ref('./row')} btnPre={ref('./row/tab')} />
    <node name="row" left={0} anchorX={0} height={place.height ?? 60}>
      <Layout spacingX={4} />
      {children ?? <Tab width={tabWidth} />}
    </node>
  </node>
);
