import { Sprite } from '@/engine/draw/sprite';
import { Layout } from '@/engine/widgets/layout';
import { PfEmpty } from '../frames/pfEmpty';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Note, Text } from '../text/text';

/** The red dot at a node's upper right corner, or with a number on it. */
export const Badge = ({ num, ...place }: Place & { num?: number }) =>
  num === undefined ? (
    <node name="pfRedPoint" width={24} height={24} {...place}>
      <Sprite frame="ui:badge" />
    </node>
  ) : (
    <node name="pfNumRedPoint" width={36} height={30} {...place}>
      <Sprite frame="ui:badge-number" />
      <Text name="num" text={String(num)} size={size.note} bold color="#ffffff" y={1} />
    </node>
  );

/** A square to tick. `mark` names the tick inside it, which the screen or a `Toggle` shows while the choice is on. */
export const CheckBox = ({
  mark = 'mark',
  on = true,
  width = 40,
  ...place
}: Place & { mark?: string; on?: boolean }) => (
  <node name="box" width={width} height={width} {...place}>
    <Sprite frame="ui:check" />
    <node name={mark} width={width} height={width} active={on}>
      <Sprite frame="ui:check-on" />
    </node>
  </node>
);

const TIERS = [1, 2, 3, 5];

/** Up to five stars; every five start over in the next colour. With `count` 0 one hidden star remains as a template. */
export function Stars({
  count = 0,
  star = 28,
  gap = -6,
  ...place
}: Place & { count?: number; star?: number; gap?: number }) {
  const tier = TIERS[Math.min(3, Math.floor((count - 1) / 5))] ?? 1;
  return (
    <node name="stars" height={star} {...place}>
      <Layout spacingX={gap} />
      {Array.from({ length: count ? ((count - 1) % 5) + 1 : 1 }, () => (
        <node name="star" width={star} height={star} active={count > 0}>
          <Sprite frame={`ui:star-${tier}`} />
        </node>
      ))}
    </node>
  );
}

/** The message of an empty list, below a faint icon. */
export const EmptyNote = ({
  tid,
  text,
  icon = 'ui:icon-lotus',
  ...place
}: Place & { tid?: string; text?: string; icon?: string }) => (
  <node name="empty" width={420} height={240} {...place}>
    <PfEmpty />
    <node name="icon" width={130} height={130} y={44} opacity={90}>
      <Sprite frame={icon} color={ink.faint} />
    </node>
    <Note name="lb_tip" tid={tid} text={text} size={size.body} y={-44} anchorY={1} width={420} />
  </node>
);
