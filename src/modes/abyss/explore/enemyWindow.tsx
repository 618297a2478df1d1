import { Mask, type Place, type PrefabChildren, Sprite } from '@/ui/kit';

/** A look into the dark. The pictures of what may stand there are its children. */
export const EnemyWindow = ({ width, height, children, ...place }: Place & { children?: PrefabChildren }) => (
  <node width={width} height={height} {...place}>
    <Mask />
    <node width={width} height={height}>
      <Sprite frame="ui:white" color="#1d2c34" />
    </node>
    {children}
  </node>
);
