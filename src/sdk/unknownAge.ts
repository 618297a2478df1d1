import { gjsf } from './gjsf';
import { type MessageHandlers, SdkMsg } from './messages/sdkMsg';

/** Where nobody knows the player's age, the game takes them for an adult, with an hour to play. */
export const adultWithTime: MessageHandlers = {
  [SdkMsg.AGE_INFO]: () => gjsf.ageInfo(false, 18),
  [SdkMsg.LEFT_ONLINE_TIME]: () => gjsf.leftTime(false, 3600),
};
