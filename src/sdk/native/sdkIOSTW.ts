/*
 * Adds the overseas behaviour to the iOS adapter: a purchase blocks the screen and then runs the
 * inherited `shop`, and the shared overseas handlers are laid over the inherited ones.
 */
import { gd } from '@/core/data/gd';
import { ELoginType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { reportToApp, tellApp } from './appBridge';
import { overseasMessages, showProcessing } from './overseas';
import { SdkIOS } from './sdkIOS';

/** The overseas app for iOS. */
export class SdkIOSTW extends SdkIOS {
  override get loginType() {
    return ELoginType.TSZ;
  }

  override shop(...order: Parameters<SdkIOS['shop']>): void {
    showProcessing();
    super.shop(...order);
  }

  protected override messages(): MessageHandlers {
    // `overseasMessages` must follow the inherited handlers; the other way round, LEFT_ONLINE_TIME
    // would still call the app.
    return {
      ...super.messages(),
      ...overseasMessages(),
      [SdkMsg.SEND_XIUWEI]: ({ cultivationNow, cultivationAll, cultivationSpeed }) =>
        reportToApp('setXiuWei', cultivationNow, cultivationAll, cultivationSpeed),
      [SdkMsg.HAS_LIVE_ACTIVITY]: () => false,
      [SdkMsg.LIVE_ACTIVITY]: () => {
        // Live activities are on by default.
        if (gd.local.subValue<boolean>('OTHER_SETTING', 'liveActivity') ?? true) tellApp('liveActivity');
      },
    };
  }
}
