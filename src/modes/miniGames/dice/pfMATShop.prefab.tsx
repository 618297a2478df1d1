import { Packs, PacksView } from '@/activities/kit/packs';
import { FigureView } from '@/cards/kit';
import { ref } from '@/ui/kit';
import { MATPage } from './matPages';
import { PfMATShop } from './pfMATShop';

export default (
  <MATPage name="pfMATShop" says="MAT_SHOP_SAYS">
    <PfMATShop host={ref('host', FigureView)} packs={ref('packs', PacksView)} />
    <Packs top={206} bottom={12} width={680} />
  </MATPage>
);
