import { AttrList, Enter, full, Panel, type PrefabChildren, Rich, size, Skeleton } from '@/ui/kit';
import { Showcase } from '../../treasures/showcase';

/** The layout of both upgrade pages. The children are the costs and the button, placed from the panel's bottom. */
export const UpgradeSheet = ({
  height,
  figure,
  children,
}: {
  height: number;
  /** The width of the treasure's emblem. */
  figure: number;
  children?: PrefabChildren;
}) => (
  <node name="sheet" {...full}>
    <node top={0} bottom={height + 24} left={0} right={0}>
      <node name="burst" y={58} active={false}>
        <Skeleton path="spine/fx/burst.gold" />
      </node>
      <Showcase y={58} width={figure} />
    </node>
    <Panel bottom={24} width={672} height={height}>
      <Enter />
      <AttrList top={20} width={624} />
      <Rich name="skill" top={174} width={620} height={104} size={size.small} lineHeight={32} />
      {children}
    </Panel>
  </node>
);
