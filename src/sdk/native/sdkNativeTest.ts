import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { SdkWeb } from '../web/sdkWeb';
import { tellApp } from './appBridge';
import { appShell } from './appShell';
import { storedFiles } from './storedFiles';

/** Test builds: the web adapter with the files and the clipboard of the app, and no platform behind it. */
export class SdkNativeTest extends SdkWeb {
  override cleanOldAssets(): void {
    storedFiles.repair();
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      [SdkMsg.CLIP_BOARD]: (text) => {
        if (appShell()) tellApp('clipBoard', text);
      },
    };
  }
}
