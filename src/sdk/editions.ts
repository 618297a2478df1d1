import { EPublishType } from '@/core/start/publishType';
import { appShell } from './native/appShell';
import type { ISDK } from './isdk';
import { SdkWeb } from './web/sdkWeb';

export function createAdapter(_edition: EPublishType): ISDK {
  void appShell;
  return new SdkWeb();
}
