/*
 * Builds the demo tab for layout: pictures fitted into a frame in four ways, and title bars that
 * make room for a notch or a menu button. The devices are imitated by changing the shared env for
 * a moment. They start inactive and are switched on one at a time, each under its own values,
 * after which env gets its former values back.
 */
import { assign } from '@/core/data/objects';
import { byLanguage } from '@/core/text/byLanguage';
import { env } from '@/core/start/env';
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import type { PrefabChildren } from '@/engine/prefab/element';
import { ETopFixedState } from '@/ui/controls/layout/eTopFixedState';
import { EWXFixedState } from '@/ui/controls/layout/eWXFixedState';
import { FillMode, FillType } from '@/ui/controls/layout/fillMode';
import { ink, size } from '@/ui/kit/ink';
import { full } from '@/ui/kit/place';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

/**
 * Serves both as the size of the frame node and as the size to fill; if the two differed, the
 * picture would be fitted to another box than the one drawn.
 */
const FRAME = { width: 140, height: 180 };
const ways = [FillType.MIN, FillType.MAX, FillType.WIDTH, FillType.HEIGHT];

/**
 * Each of these two heights goes into env and also into the cover that is drawn, so the picture
 * agrees with what the layout component is told. The cover begins at 4 and is 6 shorter: a notch
 * of 36 is drawn 30 high and ends at 34.
 */
const NOTCH = 36;
const MENU = 66;

/** Nodes look for what covers the screen when they are first shown, so each device is there only while they do. */
function showDevices(node: Node): void {
  // A copy, not a second name for env, which is about to be overwritten.
  const before = { ...env };
  const show = (name: string, device: Partial<typeof env>) => {
    // The former values go in before the device's own, so nothing is left from the device shown
    // just before. The notch thus has the real MENU_BUTTON and not the false set for "plain".
    Object.assign(env, before, device);
    // Must follow the change of env, as becoming active is what makes the layout component look at
    // it.
    node.childByName(name)!.active = true;
  };
  show('plain', { FIX_TOP_BANNER_DEBUG_VALUE: 0.1, MENU_BUTTON: false });
  show('notch', { FIX_TOP_BANNER_DEBUG_VALUE: NOTCH });
  show('menu', { FIX_TOP_BANNER_DEBUG_VALUE: 0.1, MENU_BUTTON: true, MENU_BUTTON_OFFSET: MENU });
  // Without this the rest of the program would go on as if it ran on the last device, with a menu
  // button.
  assign(env, before);
}

/** A small screen with a title bar, and what lies over its top. */
const Device = ({
  name,
  x,
  cover,
  children,
}: {
  /**
   * Also the key by which showDevices finds the node, the caption in the bar, and the choice of
   * the cover's width: 90 for "notch", otherwise 150.
   */
  name: string;
  x: number;
  /**
   * At 0 no cover is drawn.
   */
  cover: number;
  /**
   * Goes inside the title bar, because the layout component acts from the node it sits on.
   */
  children?: PrefabChildren;
}) => (
  <node name={name} x={x} y={-24} width={170} height={250} active={false}>
    <Sprite frame="ui:panel-line" />
    <node top={10} left={10} right={10} height={44}>
      <Sprite frame="ui:title-plate" />
      {children}
      <Text text={name} size={size.small} color={ink.gold} />
    </node>
    {cover > 0 && (
      <node top={4} width={name === 'notch' ? 90 : 150} height={cover - 6}>
        <Sprite frame="ui:button-off" />
      </node>
    )}
  </node>
);

/**
 * The four frames stand at x -237, -79, 79 and 237, even about the middle. Their captions come
 * from looking up the enum by value, which works only while FillType is a numeric enum.
 */
export default {
  name: byLanguage('布局', 'Layout'),
  icon: 'ui:icon-expand',
  page: (
    <Column>
      <Sample title="FillMode" note={byLanguage('把图铺满框', 'a picture fills its frame')} height={300}>
        {ways.map((fillType, at) => (
          <node x={at * 158 - 237} y={-4} {...FRAME}>
            <node {...full}>
              <Mask />
              <node width={120} height={120}>
                <Sprite frame="ui:icon-mountains" />
                <FillMode fillSize={FRAME} fillType={fillType} />
              </node>
            </node>
            <node {...full}>
              <Sprite frame="ui:panel-line" />
            </node>
            <Text text={FillType[fillType]} size={size.small} y={-112} />
          </node>
        ))}
      </Sample>
      <Sample
        title="ETopFixedState"
        note={byLanguage('避开刘海；EWXFixedState 避开菜单', 'below a notch; EWXFixedState: below a menu')}
        height={340}
        run={showDevices}
      >
        <Device name="plain" x={-210} cover={0}>
          <ETopFixedState />
        </Device>
        <Device name="notch" x={0} cover={NOTCH}>
          <ETopFixedState alignOffset={4} />
        </Device>
        <Device name="menu" x={210} cover={MENU}>
          <EWXFixedState alignOffset={4} />
        </Device>
      </Sample>
    </Column>
  ),
} satisfies Samples;
