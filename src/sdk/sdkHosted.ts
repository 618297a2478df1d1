import { storedDeviceId, systemOfDevice } from './device';
import { ISDK } from './isdk';
import type { MessageHandlers } from './messages/sdkMsg';
import { analytics, analyticsMessages } from './tracking/analytics';
import { adultWithTime } from './unknownAge';

/** Base adapter for third-party apps and pages, which report to an analytics service. */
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
