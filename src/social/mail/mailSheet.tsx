import { GoodsRow } from '@/items/kit';
import {
  Divider,
  ink,
  Mask,
  Panel,
  type PrefabChildren,
  ref,
  Rich,
  ScrollFade,
  ScrollView,
  size,
  Stamp,
  Text,
  TextButton,
} from '@/ui/kit';

const WIDTH = 580;

/** The content of both detail dialogs. Children stand in a band of the given height above the title. */
export const MailSheet = ({ band = 0, children }: { band?: number; children?: PrefabChildren }) => (
  <node name="content" width={600} height={680 + band}>
    <node top={0} width={WIDTH} height={band}>
      {children}
    </node>
    <Text name="subject" bold size={size.heading} color={ink.darkTitle} top={band + 4} width={WIDTH} height={52} />
    <Divider top={band + 62} />
    <node name="page" top={band + 88} width={WIDTH - 40} height={270}>
      <ScrollView content={ref('./body')} />
      <ScrollFade />
      <Mask />
      <Rich name="body" align="left" anchorY={1} top={0} left={0} lineHeight={40} width={WIDTH - 40} />
    </node>
    <Text
      name="expiry"
      align="left"
      size={size.note}
      color={ink.darkBad}
      left={30}
      bottom={276}
      width={250}
      height={30}
    />
    <Text
      name="sender"
      align="right"
      size={size.small}
      color={ink.dark}
      right={30}
      bottom={276}
      width={270}
      height={30}
    />
    <Panel name="attachments" ground="inset" bottom={112} width={WIDTH - 16} height={144}>
      <GoodsRow width={532} cell={104} gap={18} align="center" />
    </Panel>
    <TextButton name="btnAction" bottom={20} />
    <Stamp name="claimed" tid="sameless_1" bottom={28} />
  </node>
);
