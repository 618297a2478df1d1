import { md5 } from 'js-md5';
import { gd } from '@/core/data/gd';
import { EAccountPlatform } from './messages/channels';
import { appShell } from './native/appShell';

const DEVICE_ID = 'DEVICE-ID';

/** The kind of device, also within a browser. */
export function systemOfDevice(): EAccountPlatform {
  const shell = appShell();
  if (shell) return shell.system;
  const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
  if (/android/i.test(userAgent)) return EAccountPlatform.ANDROID;
  // Large tablets pass for desktop computers, which have no touch screen.
  if (/iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1))
    return EAccountPlatform.IOS;
  return EAccountPlatform.WEB;
}

/** A text that nobody else has. */
export const uniqueText = (): string => md5(`${Math.random()}${Math.random()}`);

/** Made at the first use, and kept on the device. */
export function storedDeviceId(): string {
  const known = gd.local.get(DEVICE_ID, '');
  if (known) return known;
  const id = `_${uniqueText()}`;
  gd.local.set(DEVICE_ID, id);
  return id;
}
