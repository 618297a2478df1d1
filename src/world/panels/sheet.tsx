import { CloseButton, Divider, ink, Panel, type Place, type PrefabChildren, SignButton, Title } from '@/ui/kit';

interface SheetProps extends Place {
  height: number;
  /** The node name of its title. */
  title: string;
  children?: PrefabChildren;
}

/** The sheet of paper below a speaker. */
export const Sheet = ({ title, children, ...place }: SheetProps) => (
  <Panel name="sheet" ground="paper" width={672} {...place}>
    <Title name={title} top={40} width={380} height={56} color={ink.darkTitle} shadow="" />
    <Divider top={100} />
    <SignButton name="btnClose" sign="close" color={ink.darkTitle} top={24} right={24}>
      <CloseButton />
    </SignButton>
    {children}
  </Panel>
);
