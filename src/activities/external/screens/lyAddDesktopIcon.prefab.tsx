import { GoodsRowView } from '@/items/kit';
import { Label, ref } from '@/ui/kit';
import { LyAddDesktopIcon } from './lyAddDesktopIcon';
import { RewardSheet } from './rewardSheet';

export default (
  <node name="lyAddDesktopIcon">
    <LyAddDesktopIcon
      btn={ref('btn')}
      btnTxt={ref('content/btn/txt', Label)}
      layoutRewards={ref('layoutRewards', GoodsRowView)}
    />
    <RewardSheet title="LYADDDESKTOPICON_2" tip="LYADDDESKTOPICON_3" icon="ui:icon-smartphone" />
  </node>
);
