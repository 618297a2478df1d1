import { Heading, TextButton } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { OfferSheet } from '../../kit/offerSheet';
import { LyCeremonyBattlePass } from './lyCeremonyBattlePass';

export default (
  <node name="lyCeremonyBattlePass">
    <LyCeremonyBattlePass />
    <OfferSheet art="flLantern">
      <Heading tid="LYCEREMONYBATTLEPASS_0" top={48} />
      <GoodsRow top={160} width={620} cell={112} gap={24} align="center" />
      <TextButton name="btnOK" tid="OK" bottom={48} width={320} />
    </OfferSheet>
  </node>
);
