import { ref } from '@/ui/kit';
import { PAGE } from './lookPieces';
import { LySettingHeadMsg } from './lySettingHeadMsg';

const DOT = 'pfMainUIRoot_pfSettingUser';

export default (
  <node name="lySettingHeadMsg">
    <LySettingHeadMsg
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfChengHao', tid: 'LYSETTINGHEADMSG_TITLE', redKey: `${DOT}_pfChengHao` },
        { layerName: 'pfHeadIcon', tid: 'LYSETTINGHEADMSG_ICON', redKey: `${DOT}_pfSettingIcon` },
        { layerName: 'pfAvatarFrame', tid: 'LYSETTINGHEADMSG_FRAME', redKey: `${DOT}_pfSettingHeadIconFrame` },
        { layerName: 'pfChatFrame', tid: 'LYSETTINGHEADMSG_BUBBLE', redKey: `${DOT}_pfSettingBubbleFrame` },
      ]}
    />
    <node name="content" {...PAGE} />
  </node>
);
