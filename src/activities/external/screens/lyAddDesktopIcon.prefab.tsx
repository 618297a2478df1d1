import { ETilePanel, Label, ref } from '@/ui/kit';
import { LyAddDesktopIcon } from './lyAddDesktopIcon';
import { RewardSheet } from './rewardSheet';

export default (
  <node name="lyAddDesktopIcon">
    <LyAddDesktopIcon
      btn={ref('btn')}
      btnTxt={ref('content/btn/txt', Label)}
      pfItem={ref('pfItem')}
      layoutRewards={ref('layoutRewards', ETilePanel)}
    />
    <RewardSheet title="LYADDDESKTOPICON_2" tip="LYADDDESKTOPICON_3" icon="ui:icon-smartphone" />
  </node>
);
