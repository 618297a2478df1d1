/*
 * Lays out the dialog for missed cultivation: two rows of the same build, the summed cost and the
 * button. The layer finds its parts by the names given here, and fills `free`, `pay` and `xiuWei`
 * inside each row by name too, so a renamed node must be renamed in the class as well. Both rows
 * can use the same inner names because each is filled from its own row node.
 */
import {
  CloseButton,
  Divider,
  ink,
  Note,
  Panel,
  ref,
  Rich,
  RichText,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyResourceRecovery } from './lyResourceRecovery';

/** One source of cultivation: how often it was missed, and what it would have brought. */
const Row = ({ name, icon, title, top }: { name: string; icon: string; title: string; top: number }) => (
  <Panel ground="row" name={name} top={top} left={32} right={32} height={150}>
    <node left={20} width={92} height={92}>
      <Sprite frame="ui:round" />
      <node width={62} height={62}>
        <Sprite frame={icon} color={ink.gold} />
      </node>
    </node>
    <Text tid={title} x={-146} y={40} align="left" size={size.large} bold />
    <Note tid="LYRESOURCERECOVERY_4" x={-146} y={-2} align="left" />
    <Text name="free" x={-12} y={-2} align="left" color={ink.good} />
    <Note tid="LYRESOURCERECOVERY_5" x={-146} y={-40} align="left" />
    <Text name="pay" x={-12} y={-40} align="left" color={ink.gold} />
    <Note tid="LYRESOURCERECOVERY_6" x={180} y={26} />
    <Text name="xiuWei" x={180} y={-16} size={size.heading} bold color={ink.gold} />
  </Panel>
);

/**
 * The tops are reckoned by hand from the row height of 150: the first row spans 152 to 302, the
 * second 314 to 464, and the divider follows at 476, which leaves 12 between neighbours. A taller
 * or an added row means moving everything below it.
 */
export default (
  <node name="lyResourceRecovery">
    <LyResourceRecovery
      content={ref('content')}
      itemShenYou={ref('itemShenYou')}
      itemLianDan={ref('itemLianDan')}
      btnGo={ref('btnGo')}
      cost={ref('cost', RichText)}
    />
    <Panel ground="dialog" name="content" width={640} height={720}>
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      <Title tid="LYRESOURCERECOVERY_0" top={26} size={size.title} />
      <Note tid="LYRESOURCERECOVERY_7" top={104} width={540} />
      <Row name="itemShenYou" icon="ui:icon-meditation" title="LYRESOURCERECOVERY_2" top={152} />
      <Row name="itemLianDan" icon="ui:icon-medicine-pills" title="LYRESOURCERECOVERY_3" top={314} />
      <Divider top={476} />
      <Rich name="cost" imageAtlas="items" bottom={130} size={size.large} />
      <TextButton name="btnGo" tid="LYRESOURCERECOVERY_8" bottom={34} width={260} />
    </Panel>
  </node>
);
