import { Sprite } from '@/engine/draw/sprite';
import type { PrefabChildren } from '@/engine/prefab/element';
import type { Place } from '../place';

/** A player's round head and, around it, the frame that they wear. 100 units across without the frame's ornaments. */
export const Head = ({
  icon,
  frame = 1001,
  children,
  ...place
}: Place & { icon?: string; frame?: number; children?: PrefabChildren }) => (
  <node name="pfHeadInfo" width={100} height={100} {...place}>
    <node name="noHead" width={100} height={100} active={!icon}>
      <Sprite frame="userIcon:wanderer" />
    </node>
    <node name="headIcon" width={100} height={100}>
      <Sprite frame={icon ? `userIcon:${icon}` : null} />
    </node>
    <node name="headIconFrame" width={136} height={136}>
      <Sprite frame={`headIconFrames:${frame}`} />
    </node>
    {children}
  </node>
);
