import { ink, Panel, type Place, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyVoucher } from './lyVoucher';

const Held = (place: Place) => (
  <Panel ground="rowPaper" width={272} height={100} y={-6} {...place}>
    <node x={-88} width={72} height={72}>
      <Sprite frame="ui:round" />
      <node name="icon" width={52} height={52}>
        <Sprite />
      </node>
    </node>
    <Text name="name" x={-42} y={20} align="left" size={size.small} color={ink.darkFaint} width={168} height={30} />
    <Text name="num" x={-42} y={-16} align="left" size={size.large} bold color={ink.dark} />
  </Panel>
);

export default (
  <node name="lyVoucher">
    <LyVoucher content={ref('content')} />
    <node name="content" width={600} height={380}>
      <Text name="lblProduct" top={16} size={size.large} bold color={ink.darkTitle} width={540} height={44} />
      <Rich name="lblDescribe" y={92} color={ink.dark} imageAtlas="items" />
      <Held name="voucher" x={-142} />
      <Held name="voucher2" x={142} />
      <TextButton name="btnRecharge" tid="LTVOUCHER_0" metal="jade" x={-142} bottom={24} width={250} />
      <TextButton name="btnVoucher" tid="LTVOUCHER_1" x={142} bottom={24} width={250} />
    </node>
  </node>
);
