import { gd } from '@/core/data/gd';
import { EAccountPlatform } from './messages/channels';
import { appShell } from './native/appShell';
import { uniqueText } from './uniqueText';

const DEVICE_ID = 'DEVICE-ID';

/** Detects the device's operating system, in an app or a browser. */
export function systemOfDevice(): EAccountPlatform {
  const shell = appShell();
  if (shell) return shell.system;
  const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
  if (/android/i.test(userAgent)) return EAccountPlatform.ANDROID;
  // iPads report a desktop user agent, but have a touch screen.
  if (/iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1))
    return EAccountPlatform.IOS;
  return EAccountPlatform.WEB;
}

/** Returns the device id, which is generated on first use and stored locally. */
export function storedDeviceId(): string {
  const known = gd.local.get(DEVICE_ID, '');
  if (known) return known;
  const id = `_${uniqueText()}`;
  gd.local.set(DEVICE_ID, id);
  return id;
}
