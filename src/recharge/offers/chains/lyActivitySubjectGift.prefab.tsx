/*
 * Puts a row of tabs into the sheet of a `ChainOffer`, where the view class finds it as
 * `sheet/tabs`.
 */
import { ETapButtonGroup, ref, TabRow } from '@/ui/kit';
import { ChainOffer } from './chainOffer';
import { LyActivitySubjectGift } from './lyActivitySubjectGift';

export default (
  <node name="lyActivitySubjectGift">
    <LyActivitySubjectGift tabs={ref('sheet/tabs', ETapButtonGroup)} />
    <ChainOffer>
      <TabRow left={20} right={20} tabWidth={160} />
    </ChainOffer>
  </node>
);
