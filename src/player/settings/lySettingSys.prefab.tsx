import { Divider, ink, Layout, Panel, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { LySettingSys } from './lySettingSys';
import { VolumeRow } from './volumeRow';

const operations = [
  ['bindAccount', 'LYSETTINGSYS_10', 'jade'],
  ['upAccount', 'LYSETTINGSYS_12', 'jade'],
  ['escape', 'LYSETTINGSYS_8', 'plain'],
  ['official', 'LYOFFICIAL_TITLE', 'jade'],
  ['exit', 'LYSETTINGSYS_6', 'jade'],
  ['deleteAccount', 'LYSETTINGSYS_11', 'warning'],
] as const;

export default (
  <node name="lySettingSys">
    <LySettingSys content={ref('content')} />
    <node name="content" width={600}>
      <Layout type="column" spacingY={18} paddingTop={8} paddingBottom={16} />
      <VolumeRow volume="musicVolume" tid="LYSETTINGSYS_1" icon="ui:icon-musical-notes" />
      <VolumeRow volume="effectVolume" tid="LYSETTINGSYS_2" icon="ui:icon-ringing-bell" />
      <Panel ground="inset" name="liveActivity" width={560} height={80}>
        <Text name="title" tid="LYSETTINGSYS_9" left={24} align="left" bold color={ink.darkTitle} />
        <node name="tapBtn" right={24} width={88} height={44}>
          <Sprite />
        </node>
      </Panel>
      <Divider />
      <node name="panel_operate" width={560}>
        <Layout type="grid" columns={2} spacingX={20} spacingY={16} />
        {operations.map(([name, tid, metal]) => (
          <TextButton name={name} tid={tid} metal={metal} width={270} />
        ))}
      </node>
    </node>
  </node>
);
