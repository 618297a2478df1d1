import { Packs, PacksView } from '@/activities/kit/packs';
import { ref } from '@/ui/kit';
import { MATPage } from './matPages';
import { PfMATShop } from './pfMATShop';

export default (
  <MATPage name="pfMATShop" who="ui:icon-fox-head.ember" says="MAT_SHOP_SAYS">
    <PfMATShop packs={ref('packs', PacksView)} />
    <Packs top={206} bottom={12} width={680} />
  </MATPage>
);
