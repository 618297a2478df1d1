import { ETileListView, ink, List, Note, Panel, ref, Rich, IconButton, size, Text, TextButton, Title } from '@/ui/kit';
import { LyXLJiaCheng } from './lyXLJiaCheng';

const Sum = ({ name, tid, x }: { name: string; tid: string; x: number }) => [
  <Note tid={tid} x={x} y={26} color={ink.darkFaint} />,
  <Text name={name} x={x} y={-16} size={size.heading} bold color={ink.darkTitle} width={250} height={44} />,
];

export default (
  <node name="lyXLJiaCheng">
    <LyXLJiaCheng content={ref('content')} tabSV={ref('list', ETileListView)} tips={ref('tips')} />
    <node name="content" width={600} height={716}>
      <Panel ground="inset" name="xlNode" top={0} width={580} height={116}>
        {Sum({ name: 'xlSpeed', tid: 'LYXLJIACHENG_6', x: -140 })}
        {Sum({ name: 'xljc', tid: 'LYXLJIACHENG_7', x: 116 })}
        <IconButton name="btnFormula" icon="ui:sign-help" right={0} scale={0.7} />
      </Panel>
      <List top={132} bottom={0} left={10} right={10} gap={10}>
        <Panel ground="rowPaper" name="pfItem" width={580} height={106}>
          <Title
            name="title"
            left={22}
            top={12}
            align="left"
            size={size.large}
            color={ink.darkTitle}
            shadow=""
            width={190}
            height={40}
          />
          <Text
            name="jiacheng"
            left={220}
            top={16}
            align="left"
            size={size.small}
            color={ink.darkGood}
            width={210}
            height={32}
          />
          <Note name="desc" left={22} bottom={14} align="left" color={ink.darkFaint} width={410} height={32} />
          <TextButton name="btnType" tid="LYXLJIACHENG_8" metal="jade" small right={18} width={112} />
        </Panel>
      </List>
      <Panel ground="dialog" name="tips" top={116} width={560} height={180} active={false}>
        <Text name="txt1" tid="LYXLJIACHENG_1" y={44} size={size.small} width={500} height={32} />
        <Note name="txt2" tid="LYXLJIACHENG_2" width={500} height={32} />
        <Rich name="base" y={-44} size={size.small} />
      </Panel>
    </node>
  </node>
);
