import { CheckButton, ink, Layout, Text, TextButton } from '@/ui/kit';
import { CHATSETTINGCHECKS } from '../chatTypes';
import { LyChatSetting } from './lyChatSetting';

export default (
  <node name="lyChatSetting">
    <LyChatSetting />
    <node name="content" width={560} height={400}>
      <Text tid="LYCHATSETTING_1" color={ink.darkFaint} top={8} width={520} height={44} />
      <node name="tabs" anchorY={1} y={130} width={470}>
        <Layout type="grid" spacingX={20} spacingY={12} />
        {/* Without a place of its own, each would be as wide as its caption, and the grid would have no columns. */}
        {CHATSETTINGCHECKS.map((_check, index) => (
          <CheckButton name={`btn${index}`} onPaper x={0} />
        ))}
      </node>
      <TextButton name="btnSave" tid="LYCHATSETTING_2" bottom={12} />
    </node>
  </node>
);
