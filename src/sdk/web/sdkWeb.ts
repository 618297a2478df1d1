import { gd } from '@/core/data/gd';
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import { storedDeviceId, systemOfDevice } from '../device';
import { gjsf, type HostCallback } from '../gjsf';
import { ISDK } from '../isdk';
import { ESDKType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { adultWithTime } from '../unknownAge';
import { uniqueText } from '../uniqueText';
import { consoleTracking } from './consoleTracking';
import { copyText } from './copyText';
import { payAtTestCashier } from './testCashier';
import type { TestOrder } from './testOrder';

/** The adapter for the game's own web page. It has no platform, so it answers every call itself. */
export class SdkWeb extends ISDK {
  override get platForm() {
    return systemOfDevice();
  }
  override get device(): string {
    return storedDeviceId();
  }
  override get sdkType(): string {
    return ESDKType.WEB;
  }

  override init(): void {
    gjsf.start = true;
  }

  /** The account is the one that last logged in on this device. */
  login(kind: string, cbName: HostCallback): void {
    const account = gd.local.get('ACCOUNT', '') || uniqueText();
    gjsf.all(cbName, false, kind, 'account', account, 'token', account);
  }

  logout(cbName: HostCallback): void {
    gjsf.all(cbName, false);
  }

  switchAccount(_cbName: HostCallback): void {
    if (env.WEB_DESKTOP_TEST) gui.openLayer('lyXlsCache');
    else this.logout('backToLogin');
  }

  /** The web edition takes no real payments; only the local game server's test orders can be paid. */
  shop(
    _productId: string,
    productName: string,
    price: number,
    orderId: string,
    _serverId: string,
    _serverName: string,
    cbName: HostCallback,
    ext?: string,
  ): void {
    if (isTestOrder(ext)) payAtTestCashier(orderId, productName, price, (isError) => gjsf.all(cbName, isError));
  }

  override cleanOldAssets(): void {
    gui.tidTip('SDK_REPAIRED');
  }

  override openGm(cbName: HostCallback): void {
    gjsf.all(cbName, false);
  }
  override showAds(cbName: HostCallback): void {
    gjsf.all(cbName, false);
  }
  override openGmTools(cbName: HostCallback): void {
    gjsf.all(cbName, false);
  }

  protected override messages(): MessageHandlers {
    return {
      ...consoleTracking(),
      ...adultWithTime,
      [SdkMsg.CLIP_BOARD]: copyText,
      [SdkMsg.OPEN_URL]: ({ url }) => void (url && globalThis.open?.(url, '_blank', 'noopener')),
    };
  }
}

function isTestOrder(ext = ''): boolean {
  try {
    return (JSON.parse(ext) as Partial<TestOrder> | null)?.testCashier === true;
  } catch {
    return false;
  }
}
