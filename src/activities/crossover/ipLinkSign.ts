import { gnet } from '@/game';
import { ipLinkDay, ipLinkInfo } from './ipLinkRecord';
import { signRowsOn } from './ipLinkRules';
import { IpLinkSignProto, type SignInRow } from './ipLinkTypes';

/** The sign-in. A day that was missed can be made up for until the guests leave. */
export class IPLinkSign {
  static readonly instance = new IPLinkSign();

  getSignDataList(): SignInRow[] {
    return signRowsOn(ipLinkDay());
  }

  isReceived({ id }: SignInRow): boolean {
    return !!ipLinkInfo().shenNvSign?.receivedIds?.includes(id);
  }

  canSign(row: SignInRow): boolean {
    return row.day <= ipLinkDay() && !this.isReceived(row);
  }

  isSignRedPoint(): boolean {
    return this.getSignDataList().some((row) => this.canSign(row));
  }

  shenNvSign(id: number) {
    return gnet.request(IpLinkSignProto.SHENNVSIGN, { id });
  }
}
