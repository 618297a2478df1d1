import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { TextButton } from '@/ui/kit/button';
import { ItemCell } from '@/ui/kit/itemCell';
import { Panel } from '@/ui/kit/panel';
import { Note, Title } from '@/ui/kit/text';
import { LyCommonRewardPreview } from './lyCommonRewardPreview';

export default (
  <node name="lyCommonRewardPreview">
    <LyCommonRewardPreview item={ref('pfItem')} lbTip={ref('lbTip', Label)} btnOK={ref('btnOK')} />
    <Panel ground="dialog" width={660} height={400}>
      <Title tid="LYCOMMONREWARDPREVIEW_0" top={28} />
      <Note name="lbTip" top={92} width={580} />
      <node name="cells" y={-4} height={112}>
        <Layout spacingX={35} />
        <ItemCell width={100} height={100} />
      </node>
      <TextButton name="btnOK" tid="OK" bottom={36} />
    </Panel>
  </node>
);
