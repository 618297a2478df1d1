import { type Place, Skeleton, Sprite, TextButton } from '@/ui/kit';

/** A node that shows a skeleton. */
export const Effect = ({ path = '', animation = '', ...place }: Place & { path?: string; animation?: string }) => (
  <node name="effect" {...place}>
    <Skeleton path={path} animation={animation} />
  </node>
);

/** A node that shows a frame; square unless it has a height. */
export const Picture = ({ frame, color, ...place }: Place & { frame?: string; color?: string }) => (
  <node name="picture" height={place.width} {...place}>
    <Sprite frame={frame ?? null} color={color ?? '#ffffff'} />
  </node>
);

/** It stands at the bottom, because task notices cover the top of the screen after a draw. */
export const SkipButton = () => (
  <TextButton name="btnSkip" tid="RECRUIT_SKIP" metal="plain" small bottom={24} right={24} safe />
);
