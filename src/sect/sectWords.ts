import { EWordType, SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';

/** Lets the platform check a sect's name or notice. `then` runs if the text passes, or if the platform checks none. */
export function checkSectWords(txt: string, then: () => void): void {
  if (!sdk.onMsg(SdkMsg.FORBIDDEN_WORDS, { type: EWordType.UNION, txt, cb: then })) then();
}
