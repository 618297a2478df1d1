/*
 * Lays out a scroll that can carry a story in two ways: as narrow ruled columns or as one wide
 * paragraph in the same space. The component decides by the story's script which of them is seen.
 * Both share its COLUMN_LENGTH and CHARACTER_HEIGHT, so the height drawn here agrees with the
 * number of characters it puts in a column.
 */
import { CloseButton, Divider, Enter, ink, Layout, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { CHARACTER_HEIGHT, COLUMN_LENGTH, LySMCardZJ } from './lySMCardZJ';

/**
 * A column takes floor(667.8 / 47) = 14 characters, so eight hold 112. At 70 wide they fill 560 of
 * the panel's 640.
 */
const COLUMNS = 8;

export default (
  <node name="lySMCardZJ">
    <LySMCardZJ labelParentNode={ref('labelParentNode')} />
    <Panel ground="paper" width={640} height={960}>
      <Enter from="pop" />
      <Title name="tName" top={36} width={540} height={72} size={size.title} color={ink.darkTitle} shadow="" />
      <Divider top={120} />
      <node name="watermark" width={480} height={576} opacity={28}>
        <Sprite color={ink.darkTitle} />
      </node>
      <node name="labelParentNode" y={-4} height={COLUMN_LENGTH}>
        <Layout reverse />
        {Array.from({ length: COLUMNS }, () => (
          <node name="column" width={70} height={COLUMN_LENGTH}>
            <node x={-35} width={1.5} height={COLUMN_LENGTH}>
              <Sprite frame="ui:white" color={ink.darkBad} alpha={90} />
            </node>
            <Text
              name="pfDes"
              font="title"
              y={COLUMN_LENGTH / 2}
              anchorY={1}
              size={38}
              lineHeight={CHARACTER_HEIGHT}
              color={ink.dark}
            />
          </node>
        ))}
      </node>
      <Text
        name="paragraph"
        font="title"
        width={520}
        height={COLUMN_LENGTH}
        size={size.heading}
        lineHeight={56}
        color={ink.dark}
      />
      <TextButton name="btnBack" tid="BACK" metal="jade" bottom={36}>
        <CloseButton />
      </TextButton>
    </Panel>
  </node>
);
