import { Float, Glow, Motes, type Place, type PrefabChildren, Sprite } from '@/ui/kit';

/** A strip of night sky at the top of a dialog, with an emblem on its left. The children are its texts. */
export const SkyBanner = ({ art, children, ...place }: Place & { art: string; children?: PrefabChildren }) => (
  <node name="banner" top={4} width={592} height={200} {...place}>
    <Sprite frame="sprite/godTravel/banner" />
    <Glow x={-186} width={250} height={200} />
    <node x={-186} width={168} height={168}>
      <Sprite frame={`sprite/emblem/${art}`} />
      <Float reach={5} />
    </node>
    <Motes x={-186} y={-20} reach={60} />
    {children}
  </node>
);
