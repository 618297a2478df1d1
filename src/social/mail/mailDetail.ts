import { colorStr, gui, gutil_char, sprintf_g, thisHour } from '@/game';
import { createDialog, fill, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { parseXmlFormatStr } from '../chat/chatTexts';
import { followTextLink } from '../chat/textLinks';
import { MailEvent } from './mailEvents';
import { mailMgr } from './mailMgr';
import { EMailStatus } from './mailRecord';
import { timeLeftOf, titleOf } from './mailView';

const BODY_COLOR = '#6a5443';

/** Shows one mail, marks it as read and claims its attachments. The layout is `MailSheet`. */
export abstract class MailDetail extends UIBase {
  protected abstract readonly titleTid: string;
  private _uid = '';

  override onInit(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: this.titleTid });
    this.on([MailEvent.MAIL_RECEIVE, MailEvent.MAIL_GET], this.draw);
    this.followTime(thisHour, this.draw);
  }

  /** Called by the links in the body. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  protected show(uid: string): void {
    this._uid = uid;
    if (mailMgr.getOneMailByUid(uid)?.status === EMailStatus.UNREAD) mailMgr.readMails([uid]);
    this.draw();
  }

  private draw(): void {
    const mail = mailMgr.getOneMailByUid(this._uid);
    fill(this, { content: !!mail?.mailId });
    if (!mail?.mailId) return;

    const hasGoods = mail.items.length > 0;
    const isClaimed = hasGoods && mail.status === EMailStatus.RECEIVED;
    const timeLeft = timeLeftOf(mail);
    part(this, 'goods', GoodsRowView).show(mail.items, { received: isClaimed });
    fill(this, {
      subject: titleOf(mail),
      body: colorStr(mail.desc || parseXmlFormatStr(mail.param, mail.mailId), BODY_COLOR),
      sender: gutil_char('LYMAIL_0') + gutil_char('LYMAIL_5'),
      expiry: timeLeft && sprintf_g('LYMAIL_11', timeLeft),
      attachments: hasGoods,
      claimed: isClaimed,
      btnAction: {
        show: !isClaimed,
        tid: hasGoods ? 'sameless_2' : 'OK',
        click: () => (hasGoods ? this.claim() : gui.closeLayer(this)),
      },
    });
  }

  private claim(): void {
    if (!this.isWaiting) this.waitFor(mailMgr.receiveMails([this._uid]));
  }
}
