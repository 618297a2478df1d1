import { Glow, type Place, Spin, Sprite } from '@/ui/kit';

const Whirl = ({ width, speed, color }: { width: number; speed: number; color: string }) => (
  <node width={width} height={width}>
    <Sprite frame="cultivation:whirl" color={color} />
    <Spin speed={speed} />
  </node>
);

/** Thunderclouds that turn around a lit eye. `speed` is in degrees a second. */
export const StormSky = ({ speed, ...place }: Place & { speed: number }) => (
  <node name="storm" scaleY={0.36} {...place}>
    <Whirl width={1500} speed={speed * 0.5} color="#0d0a1c" />
    <Glow width={900} color="#9f8cff" />
    <Whirl width={1100} speed={speed} color="#1c1638" />
    <Whirl width={760} speed={speed * 1.8} color="#b9a8ff" />
    <Glow width={360} color="#ffffff" />
  </node>
);
