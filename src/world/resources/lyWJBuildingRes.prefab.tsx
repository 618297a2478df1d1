import { Bar, Glow, ink, ItemCell, Layout, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyWJBuildingRes } from './lyWJBuildingRes';

export default (
  <node name="lyWJBuildingRes">
    <LyWJBuildingRes content={ref('content')} panel_reward={ref('panel_reward')} itempre={ref('itempre')} />
    <node name="content" width={600} height={640}>
      <Glow y={200} width={380} />
      <node name="picture" y={210} scale={1.15}>
        <Sprite sizeMode="raw" />
      </node>
      <Text name="lbName" font="title" size={size.heading} color={ink.darkTitle} y={76} width={560} height={48} />
      <Text name="lbdesc" size={size.small} color={ink.darkFaint} y={20} width={540} height={60} />
      <node name="panel_reward" y={-84} height={120}>
        <Layout type="row" spacingX={12} />
      </node>
      <Panel name="itempre" ground="inset" width={284} height={120} active={false}>
        <ItemCell name="item" x={-88} scale={0.75} />
        <Text name="caption" align="left" x={-34} y={22} size={size.small} color={ink.darkFaint} />
        <Rich name="txt" align="left" x={-34} y={-16} size={size.small} color={ink.dark} />
      </Panel>
      <node name="panel_lock" y={-186}>
        <Text name="lbpoint" y={14} size={size.small} color={ink.dark} />
        <Bar name="loading1" y={-16} width={360} />
      </node>
      <node bottom={20} height={68}>
        <Layout type="row" spacingX={24} />
        <TextButton name="btnStore" tid="WJ_STORE" metal="jade" width={240} />
        <TextButton name="btn" width={240} />
      </node>
    </node>
  </node>
);
