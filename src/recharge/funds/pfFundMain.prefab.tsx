/*
 * Places the pages' area above a row of tabs and hands the view class both nodes and the page
 * prefabs. The keys of `pages` must equal the `layerName` values in `fundTabs`, by which the view
 * looks them up.
 */
import { ETapButtonGroup, full, ref, TabRow } from '@/ui/kit';
import pfActivityBattlePass from '../passes/pfActivityBattlePass.prefab';
import pfActivityTHAndLuxury from './pfActivityTHAndLuxury.prefab';
import { PfFundMain } from './pfFundMain';

export default (
  <node name="pfFundMain" {...full}>
    <PfFundMain
      tabs={ref('fundTabs', ETapButtonGroup)}
      content={ref('pages')}
      pages={{ pfActivityTHAndLuxury, pfActivityBattlePass }}
    />
    <node name="pages" top={0} bottom={68} left={0} right={0} />
    <TabRow name="fundTabs" bottom={8} left={24} right={24} tabWidth={220} />
  </node>
);
