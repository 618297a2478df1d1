import { Sprite } from '@/engine/draw/sprite';
import type { PrefabChildren } from '@/engine/prefab/element';
import { ink, size } from './ink';
import type { Place } from './place';
import { Text } from './text';

/** The two looks of a tab. A tab button's own fields take them as they are: `<ETapButton isIcon isName {...tabLooks} />`. */
export const tabLooks = { icons: ['ui:tab-on', 'ui:tab'], selectColor: ink.onGold, unselectColor: ink.faint };

/** One tab, the template of a row: it stands on the upper edge of a panel. Its text is the child "txt". */
export const Tab = ({ tid, text, on = false, width = 120, children, ...place }: Place & { tid?: string; text?: string; on?: boolean; children?: PrefabChildren }) => (
  <node name="tab" height={60} {...place} width={width}>
    <Sprite frame={tabLooks.icons[on ? 0 : 1]} />
    <Text name="txt" tid={tid} text={text} bold size={size.body} y={-1} width={width - 16} height={44} color={on ? tabLooks.selectColor : tabLooks.unselectColor} />
    {children}
  </node>
);
