import { MailDetail } from './mailDetail';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The mail's `_id`. */
    lyMailDetail: string;
  }
}

export class LyMailDetail extends MailDetail {
  protected readonly titleTid = 'LYMAIL_MAIL';

  override init(uid: string): void {
    this.show(uid);
  }
}
