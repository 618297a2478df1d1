import {
  type Metal,
  Layout,
  type Place,
  type PrefabChildren,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { ink } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';

/** The head of a result panel: the battle's name ("desc2") over a line ("imgbar") and a remark ("desc1"). */
export const ResultHead = ({ tid, ...place }: Place & { tid: string }) => (
  <node name="head" {...place}>
    <node name="imgbar" width={620} height={12}>
      <Sprite frame="ui:divider" />
    </node>
    <node name="desc2" y={38}>
      <Title name="txt" width={620} height={56} />
    </node>
    <node name="desc1" y={-32}>
      <Text name="txt" tid={tid} size={size.small} color={ink.faint} width={640} height={36} />
    </node>
  </node>
);

/** The buttons of a result panel. A second one is hidden until the panel shows it; the row stays centred. */
export const ResultButtons = ({ other, ...place }: Place & { other?: { name: string; tid: string } }) => {
  const closeLook: Metal = other ? 'jade' : 'gold';
  return (
    <node name="btns" height={76} {...place}>
      <Layout spacingX={48} />
      <TextButton name="btnClose" tid="LYFIGHTSUCCESS_CLOSE" metal={closeLook} width={240} height={76} />
      {other && <TextButton {...other} width={240} height={76} active={false} />}
    </node>
  );
};

/** A line of rich text for `ResultSheet`. */
export const ResultLine = (place: Place) => <Rich width={640} size={size.body} {...place} />;

interface ResultSheetProps {
  /** The key of the remark under the battle's name. */
  tid?: string;
  other?: { name: string; tid: string };
  /** The mode's lines. They stand in a column with the reward strip "panelReward", between the head and the buttons. */
  children?: PrefabChildren;
}

/** The body of a victory panel, for the parts that `ResultPanel` fills. */
export const ResultSheet = ({ tid = 'LYFIGHTSUCCESS_REWARDS', other, children }: ResultSheetProps) => (
  <node name="sheet">
    <ResultHead tid={tid} y={190} />
    <node name="lines" y={10} width={660}>
      <Layout type="column" spacingY={14} />
      {children}
      <GoodsRow name="panelReward" width={640} cell={100} gap={16} align="center" />
    </node>
    <ResultButtons other={other} y={-170} />
  </node>
);
