import { EditMaxLen } from '@/core/constants/texts';
import { EditBox, Field, ink, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyShenYuanTeamSetting } from './lyShenYuanTeamSetting';

const Line = ({ tid, name, y }: { tid: string; name: string; y: number }) => (
  <node name="line" y={y} width={540} height={60}>
    <Sprite frame="ui:paper-inset" />
    <Text
      name="caption"
      tid={tid}
      left={20}
      align="left"
      size={size.small}
      color={ink.darkFaint}
      width={150}
      height={34}
    />
    <Text name={name} left={176} align="left" bold color={ink.dark} width={250} height={38} />
  </node>
);

/** The frame around the founding of a team, and around its settings. */
export default (
  <node name="lyShenYuanTeamSetting">
    <LyShenYuanTeamSetting content={ref('content')} editName={ref('editName', EditBox)} />
    <node name="content" width={600} height={372}>
      <node name="create" y={64}>
        <Field name="editName" y={50} width={500} align="center" maxLength={EditMaxLen.TEAM_NAME} />
        <Rich name="cost" y={-40} size={size.small} color={ink.dark} width={540} />
      </node>
      <node name="settings" y={64}>
        <Line name="teamName" tid="ABYSS_TEAM_NAME" y={72} />
        <Line name="server" tid="ABYSS_TEAM_SERVER" y={4} />
        <Line name="teamId" tid="ABYSS_TEAM_ID" y={-64} />
        <TextButton name="btnCopy" tid="ABYSS_COPY" small metal="jade" x={204} y={-64} width={104} />
      </node>
      <TextButton name="btnCancel" metal="jade" x={-140} bottom={16} width={240} />
      <TextButton name="btnOk" x={140} bottom={16} width={240} />
    </node>
  </node>
);
