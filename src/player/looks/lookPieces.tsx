import {
  ETileListView,
  full,
  Glow,
  Grid,
  ink,
  Note,
  Panel,
  type Place,
  type PrefabChildren,
  type PrefabElement,
  ref,
  size,
  Sprite,
  Stamp,
  TextButton,
  Title,
} from '@/ui/kit';
import type { LookPage } from './lookPage';

/** The size of every page of the dialog. */
export const PAGE = { width: 600, height: 850 } as const;

/** A cell of a page's grid; the look itself goes inside. */
export const LookCell = ({ children, ...place }: Place & { children: PrefabChildren }) => (
  <Panel ground="rowPaper" name="cell" width={134} height={134} {...place}>
    <node name="picture">{children}</node>
    <node name="lock" right={4} bottom={4} width={32} height={32}>
      <Sprite frame="ui:sign-lock" color={ink.darkTitle} />
    </node>
    <node name="use" left={4} top={4} width={34} height={34}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <node name="select" {...full}>
      <Sprite frame="ui:select-frame" color="#3f8a6c" />
    </node>
  </Panel>
);

interface LookSheetProps {
  name: string;
  page: new () => LookPage;
  /** The look in the preview. */
  picture: PrefabElement;
  cell: PrefabElement;
}

/** The prefab of a `LookPage`: a preview over a grid and the buttons. */
export const LookSheet = ({ name, page: Page, picture, cell }: LookSheetProps) => (
  <node name={name} {...PAGE}>
    <Page grid={ref('grid', ETileListView)} headNode={ref('headNode')} />
    <Panel ground="dialog" name="headNode" top={4} width={584} height={190}>
      <Glow x={-180} width={230} />
      <node name="picture" x={-180}>
        {picture}
      </node>
      <Title name="name" x={-70} y={44} align="left" size={size.heading} width={336} height={48} />
      <Note name="desc" x={-70} y={-26} align="left" width={336} height={84} />
    </Panel>
    <Grid top={208} bottom={100} left={4} right={4}>
      {cell}
    </Grid>
    <node name="buttons" bottom={14} width={220} height={68}>
      <TextButton name="btnOK" tid="LYSETTINGHEADMSG_WEAR" width={220} />
      <TextButton name="btnGo" tid="LYSETTINGHEADMSG_GET" metal="jade" width={220} />
      <Stamp name="inUse" tid="LYSETTINGHEADMSG_WORN" />
    </node>
  </node>
);
