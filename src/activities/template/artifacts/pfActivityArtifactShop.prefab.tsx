/*
 * Lays the pack list out over the full page and hands its view to the page's controller.
 */
import { full, ref } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { PfActivityArtifactShop } from './pfActivityArtifactShop';

export default (
  <node name="pfActivityArtifactShop" {...full}>
    <PfActivityArtifactShop packs={ref('packs', PacksView)} />
    <Packs width={672} top={310} bottom={12} />
  </node>
);
