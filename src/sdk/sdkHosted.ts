import { storedDeviceId, systemOfDevice } from './device';
import { ISDK } from './isdk';
import type { MessageHandlers } from './messages/sdkMsg';
import { analytics, analyticsMessages } from './tracking/analytics';
import { adultWithTime } from './unknownAge';

/** The game in somebody else's app or on their page, where an analytics service counts the players. */
export abstract class SdkHosted extends ISDK {
  override get platForm() {
    return systemOfDevice();
  }
  override get device(): string {
    return analytics()?.deviceId() || storedDeviceId();
  }

  protected override messages(): MessageHandlers {
    return { ...analyticsMessages(), ...adultWithTime };
  }
}
