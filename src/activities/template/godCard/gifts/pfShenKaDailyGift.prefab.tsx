import { Enter, full, Glow, Motes, Panel, ref, size, Text, TextButton, Title } from '@/ui/kit';
import { GiftItem } from './giftItem';
import { PfShenKaDailyGift } from './pfShenKaDailyGift';

export default (
  <node name="pfShenKaDailyGift" {...full}>
    <PfShenKaDailyGift gifts={ref('gifts')} />
    <Glow y={60} width={900} color="#ffb46a" />
    <Motes color="#ffb46a" reach={330} />
    <Title name="heading" tid="PFSHENKAGIFT_TITLE" top={72} size={size.name} width={600} height={60} />
    <node name="gifts" top={140} bottom={194} left={0} right={0}>
      <Enter from="pop" />
      <GiftItem />
    </node>
    <Panel ground="soft" bottom={12} width={688} height={150}>
      <Text name="tips" top={10} size={size.small} width={650} height={40} />
      <TextButton name="btnWish" text="" bottom={14} width={280} />
    </Panel>
  </node>
);
