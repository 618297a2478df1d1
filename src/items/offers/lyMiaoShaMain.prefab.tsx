import { ETileListView, IconButton, List, Note, ref, size, Sprite, TextButton, Title } from '@/ui/kit';
import { GoodsRow } from '../kit';
import { LyMiaoShaMain } from './lyMiaoShaMain';
import { OfferPanel } from './offerPanel';

export default (
  <node name="lyMiaoShaMain">
    <LyMiaoShaMain list={ref('list', ETileListView)} />
    <OfferPanel tid="LYMIAOSHAMAIN_0" art="flashSale" color="#ff9a6a" height={800}>
      <List top={80} width={624} height={544}>
        <node name="deal" width={624} height={172}>
          <Sprite frame="ui:plate-gift" />
          <Title name="title" align="left" size={size.large} left={24} top={8} width={360} height={44} />
          <GoodsRow left={22} width={400} bottom={12} />
          <Note name="before" x={212} y={6} size={size.note} width={170} height={28} />
          <TextButton name="btnBuy" small metal="jade" x={212} y={-42} width={164} />
        </node>
      </List>
      <IconButton name="btnFree" icon="ui:icon-present" tid="FREE" x={-240} y={-300} />
      <node name="bundle" x={60} y={-310}>
        <Note name="before" y={52} />
        <TextButton name="btnAll" width={380} y={-8} />
      </node>
    </OfferPanel>
  </node>
);
