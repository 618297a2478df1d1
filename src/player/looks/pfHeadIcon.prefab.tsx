import { HeadIconSheet } from './headIconSheet';
import { PfSettingHeadIcon } from './pfSettingHeadIcon';

export default <HeadIconSheet name="pfHeadIcon" page={PfSettingHeadIcon} />;
