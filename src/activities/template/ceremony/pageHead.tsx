import { Countdown, Enter, type Place, type PrefabChildren, Text, ink, Panel, size } from '@/ui/kit';

/** The height above the list of a page, where somebody stands. */
export const PAGE_HEAD = 260;

interface PageHeadProps extends Place {
  /** The text key of what the figure says. */
  speech?: string;
  children?: PrefabChildren;
}

/** The upper part of a page: the time that is left, somebody on the terrace, and what they say. */
export const PageHead = ({ speech, children, ...place }: PageHeadProps) => (
  <node name="head" top={0} left={0} right={0} height={PAGE_HEAD} {...place}>
    {children}
    {speech && (
      <Panel ground="rowPaper" name="speech" x={120} top={92} width={400} height={112}>
        <Enter delay={0.2} />
        <Text tid={speech} size={size.small} color={ink.dark} width={364} height={96} />
      </Panel>
    )}
    <Countdown name="timeL" right={24} top={16} />
  </node>
);
