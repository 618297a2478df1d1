import { Enter, Panel, type PrefabChildren } from '@/ui/kit';

/** The height that pages take at the bottom of the card details; the card's figure stands above it. */
export const PAGE_HEIGHT = 500;

/** The panel of a page, 688 units wide. The page's root is `<node {...full}>`, so it may also put slots around the figure. */
export const PagePanel = ({ children }: { children?: PrefabChildren }) => (
  <Panel bottom={12} width={688} height={PAGE_HEIGHT - 12}>
    <Enter />
    {children}
  </Panel>
);
