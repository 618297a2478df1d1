import { type PrefabChildren, size, Title } from '@/ui/kit';

/** The title line ("title/txt") of a section of the item details. */
export const SectionTitle = ({ tid, children }: { tid?: string; children?: PrefabChildren }) => (
  <node name="title" width={560} height={40}>
    <Title name="txt" tid={tid} x={-268} align="left" width={280} height={40} size={size.large} />
    {children}
  </node>
);
