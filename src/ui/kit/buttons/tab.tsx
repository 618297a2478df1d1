import { Sprite } from '@/engine/draw/sprite';
import { ref, type PrefabChildren } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Text } from '../text/text';

/** The selected and unselected styles, as fields of `ETapButton`. */
export const tabLooks = { icons: ['ui:tab-on', 'ui:tab'], selectColor: ink.onGold, unselectColor: ink.faint };

/** One tab, the template of a group's row. It stands on the upper edge of a panel; its text is the child "txt". */
export const Tab = ({
  tid,
  text,
  on = false,
  width = 120,
  children,
  ...place
}: Place & { tid?: string; text?: string; on?: boolean; children?: PrefabChildren }) => (
  <node name="tab" height={60} {...place} width={width}>
    <Sprite frame={tabLooks.icons[on ? 0 : 1]} />
    <ETapButton isIcon isName nameL={ref('./txt', Label)} {...tabLooks} />
    <Text
      name="txt"
      tid={tid}
      text={text}
      bold
      size={size.body}
      y={-1}
      width={width - 16}
      height={44}
      color={on ? tabLooks.selectColor : tabLooks.unselectColor}
    />
    {children}
  </node>
);
