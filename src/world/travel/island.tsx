import { Float, Glow, Motes, type Place, type PrefabChildren, Sprite } from '@/ui/kit';

/**
 * A floating piece of a world, whose surface lies at y = 0. `land` is a frame of the atlas "worldIslands"; without it
 * the screen sets the frame of "island".
 */
export const Island = ({ land, children, ...place }: Place & { land?: string; children?: PrefabChildren }) => (
  <node name="model" {...place}>
    <Glow width={760} color="#fff1cf" />
    <node name="afloat">
      <Float reach={7} seconds={5} />
      <node name="island" y={-90} width={520} height={360}>
        {land ? <Sprite frame={`worldIslands:${land}`} /> : <Sprite />}
      </node>
      {children}
    </node>
    <Motes color="#fff1cf" reach={260} />
  </node>
);

/** A backdrop whose picture, the part "sky", the screen chooses. */
export const Sky = ({ name = 'sky' }: { name?: string }) => (
  <node name={name} width={900} height={1800}>
    <Sprite />
  </node>
);
