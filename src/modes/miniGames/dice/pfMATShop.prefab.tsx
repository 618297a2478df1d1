/*
 * Builds the shop page around a list of packs, and wires the host figure and the list into its
 * class.
 */
import { Packs, PacksView } from '@/activities/kit/packs';
import { FigureView } from '@/cards/kit';
import { ref } from '@/ui/kit';
import { MATPage, ON_SLAB } from './matPages';
import { PfMATShop } from './pfMATShop';

export default (
  <MATPage name="pfMATShop" says="MAT_SHOP_SAYS" list={<Packs {...ON_SLAB} />}>
    <PfMATShop host={ref('host', FigureView)} packs={ref('packs', PacksView)} />
  </MATPage>
);
