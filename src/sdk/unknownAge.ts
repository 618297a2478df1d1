import { gjsf } from './gjsf';
import { type MessageHandlers, SdkMsg } from './messages/sdkMsg';

/** Default handlers for platforms without an age check: the player is an adult with an hour to play. */
export const adultWithTime: MessageHandlers = {
  [SdkMsg.AGE_INFO]: () => gjsf.ageInfo(false, 18),
  [SdkMsg.LEFT_ONLINE_TIME]: () => gjsf.leftTime(false, 3600),
};
