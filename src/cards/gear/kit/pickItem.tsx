import { full, ItemCell, type PrefabChildren, Sprite } from '@/ui/kit';

/** An item cell in a list of materials. Show its "mask" while it is picked. */
export const PickItem = ({ children }: { children?: PrefabChildren }) => (
  <ItemCell>
    <node name="mask" {...full}>
      <Sprite frame="items:q_1" color="#000000" alpha={150} />
      <node width={52} height={52}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
    {children}
  </ItemCell>
);
