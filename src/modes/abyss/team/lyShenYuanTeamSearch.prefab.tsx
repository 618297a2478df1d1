import { EditBox, EmptyNote, Field, IconButton, ink, Panel, ref, size, Text, TextButton, Title } from '@/ui/kit';
import { LyShenYuanTeamSearch } from './lyShenYuanTeamSearch';

const Line = ({ tid, name, y }: { tid: string; name: string; y: number }) => (
  <node name="line" y={y} width={500} height={40}>
    <Text
      name="caption"
      tid={tid}
      left={0}
      align="left"
      size={size.small}
      color={ink.darkFaint}
      width={150}
      height={34}
    />
    <Text name={name} left={160} align="left" color={ink.dark} width={320} height={34} />
  </node>
);

export default (
  <node name="lyShenYuanTeamSearch">
    <LyShenYuanTeamSearch content={ref('content')} input={ref('input', EditBox)} />
    <node name="content" width={600} height={520}>
      <Field name="input" top={8} left={16} width={410} />
      <TextButton name="btnSearch" tid="LYSHENYUANMAIN8" small top={16} right={16} width={140} />
      <Panel ground="rowPaper" name="result" top={104} width={568} height={300}>
        <Title
          name="name"
          x={-36}
          y={104}
          color={ink.darkTitle}
          size={size.large}

          width={420}
          height={44}
        />
        <IconButton name="btnInfo" icon="ui:icon-three-friends" x={226} y={94} scale={0.86} />
        <Line name="teamId" tid="ABYSS_TEAM_ID" y={28} />
        <Line name="ce" tid="ABYSS_TEAM_POWER" y={-26} />
        <Line name="count" tid="ABYSS_TEAM_MEMBERS" y={-80} />
      </Panel>
      <EmptyNote name="nothing" tid="ABYSS_FIND_HINT" y={-40} />
      <TextButton name="btnApply" other="plain" bottom={16} width={240} />
    </node>
  </node>
);
