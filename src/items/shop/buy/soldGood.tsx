import { ink, ItemCell, Panel, type PrefabChildren, size, Title } from '@/ui/kit';

/** The head of a dialog that sells one good: "showItem" and "showItemName", above the dialog's own lines. */
export const SoldGood = ({ children }: { children: PrefabChildren }) => (
  <Panel ground="inset" top={8} width={580} height={176}>
    <ItemCell name="showItem" x={-206} scale={1.15} />
    <Title
      name="showItemName"
      x={-120}
      y={48}
      align="left"
      size={size.heading}
      color={ink.darkTitle}
      shadow="#00000000"
      width={390}
      height={46}
    />
    {children}
  </Panel>
);
