import { full, ink, LittleCard, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';

const Shade = () => (
  <node name="mask" {...full} active={false}>
    <Sprite frame="littleCards:bg_1" color="#000000" alpha={130} />
  </node>
);

/** A little card that can be picked: show "mask" and "iconSelect" while it is. */
export const PickCell = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <LittleCard name="pfItem" {...place}>
    <Shade />
    <node name="iconSelect" width={52} height={52} active={false}>
      <Sprite frame="ui:mark-picked" />
    </node>
    {children}
  </LittleCard>
);

/** A card's name below a little card, on paper. */
export const CellName = () => (
  <Text
    name="tName"
    y={-84}
    width={116}
    height={48}
    size={size.note}
    lineHeight={22}
    color={ink.dark}
    verticalAlign="top"
  />
);

/** One spend of a star-up or composition; `zsdCardSpendUpdate` fills it. */
export const SpendSlot = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <LittleCard name="spend" {...place}>
    <node name="sAnyType" width={64} height={64} y={4} active={false}>
      <Sprite frame="ui:icon-uncertainty" />
    </node>
    <Shade />
    {children}
  </LittleCard>
);
