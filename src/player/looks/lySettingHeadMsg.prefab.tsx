import { ref } from '@/ui/kit';
import { PAGE } from './lookPieces';
import { LySettingHeadMsg } from './lySettingHeadMsg';

export default (
  <node name="lySettingHeadMsg">
    <LySettingHeadMsg
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfChengHao', tid: 'LYSETTINGHEADMSG_TITLE', redKey: 'pfMainUIRoot_pfSettingUser_pfChengHao' },
        { layerName: 'pfHeadIcon', tid: 'LYSETTINGHEADMSG_ICON', redKey: 'pfMainUIRoot_pfSettingUser_pfSettingIcon' },
        {
          layerName: 'pfAvatarFrame',
          tid: 'LYSETTINGHEADMSG_FRAME',
          redKey: 'pfMainUIRoot_pfSettingUser_pfSettingHeadIconFrame',
        },
        {
          layerName: 'pfChatFrame',
          tid: 'LYSETTINGHEADMSG_BUBBLE',
          redKey: 'pfMainUIRoot_pfSettingUser_pfSettingBubbleFrame',
        },
      ]}
    />
    <node name="content" {...PAGE} />
  </node>
);
