/*
 * Builds the fund screen as a scrolling tab layer over `fundTabs`.
 */
import { TapScreen } from '@/ui/kit';
import { fundTabs } from './fundTabs';
import { LyActivityFundMain } from './lyActivityFundMain';

export default <TapScreen name="lyActivityFundMain" layer={LyActivityFundMain} scroll pages={fundTabs} />;
