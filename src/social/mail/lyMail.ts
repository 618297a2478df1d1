import { gd, gui, gutil_char, gxls, type PendingRequest, sprintf_g, thisHour } from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import { bracketed } from '@/core/text/punctuation';
import { Atlas } from '@/core/constants/assetNames';
import { getNowFormatDate } from '@/core/time/days';
import { MailEvent } from './mailEvents';
import { mailMgr } from './mailMgr';
import { EMailStatus, hasUnclaimed, isPending, type Mail } from './mailRecord';
import { EMailTab, inBoxOrder, tabOf, timeLeftOf, titleOf, writerOf } from './mailView';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMail: void;
  }
}

/** The text keys of each tab's label. */
const TABS = [
  { on: 'LYMAIL_15', off: 'LYMAIL_16' },
  { on: 'LYMAIL_17', off: 'LYMAIL_18' },
  { on: 'LYMAIL_19', off: 'LYMAIL_20' },
];
const PENDING = { title: '#ba7756', time: '#b98868', days: '#cd4f4f', expiry: '#b8947d', icon: 'ui:icon-envelope' };
const DONE = {
  title: '#5b5b5b',
  time: '#5b5b5b',
  days: '#5b5b5b',
  expiry: '#5b5b5b',
  icon: 'ui:icon-scroll-unfurled.iron',
};

/** Lists mails, notices and letters. "Claim all" and "Delete all" act on every tab. */
export class LyMail extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Mail>;

  private _tab = EMailTab.MAIL;

  override onInit(): void {
    this.on(Object.values(MailEvent), (_data, event) => {
      if (event === MailEvent.MAIL_RECEIVE) gui.tidTip('LYMAIL_8');
      if (event === MailEvent.MAIL_REMOVE) gui.tidTip('LYMAIL_9');
      this.refresh(true);
    });
    this.followTime(thisHour, () => this.refresh(true));
    fill(this, {
      note: sprintf_g('LYMAIL_10', gxls.getter.getGlobalParamById('mailTime') ?? 0),
      btnClaimAll: () => this.actOnAll(hasUnclaimed, (ids) => mailMgr.receiveMails(ids)),
      btnDeleteAll: () =>
        this.actOnAll(
          (mail) => !isPending(mail),
          (ids) => mailMgr.removeMails(ids),
        ),
    });
  }

  override init(): void {
    mailMgr.getMailData(true);
    mailMgr.setHasNewMail(false);
    this.tabs.setTabs(
      TABS.map(({ off }) => gutil_char(off)),
      (tab) => {
        this._tab = tab;
        this.refresh(false);
      },
    );
  }

  private refresh(keepPos: boolean): void {
    const mails = inBoxOrder(mailMgr.getShowMails());
    const ofTab = (tab: EMailTab) => mails.filter((mail) => tabOf(mail) === tab);
    const unread = mails.filter(({ status }) => status === EMailStatus.UNREAD).length;
    this.list.setRows(ofTab(this._tab), drawMail, { keepPos });
    fill(this, { unread: { text: unread, color: unread ? '#2A8963' : '#644E3D' } });
    this.tabs.foreach((button, tab) => {
      const { on, off } = TABS[tab]!;
      fill(button, { txt: gutil_char(tab === this._tab ? on : off) });
      this.tabs.setDot(tab, ofTab(tab).some(isPending));
    });
  }

  private actOnAll(test: (mail: Mail) => boolean, send: (ids: string[]) => PendingRequest): void {
    if (this.isWaiting) return;
    const ids = mailMgr
      .getShowMails()
      .filter(test)
      .map(({ _id }) => _id);
    if (ids.length) this.waitFor(send(ids));
    else gui.tidTip('LYMAIL_7');
  }
}

function drawMail(cell: TileNode, mail: Mail): void {
  const pending = isPending(mail);
  const look = pending ? PENDING : DONE;
  const isLetter = tabOf(mail) === EMailTab.LETTER;
  const writer = isLetter ? writerOf(mail) : undefined;
  const timeLeft = timeLeftOf(mail);
  fill(cell, {
    '.': {
      frame: pending ? 'ui:row-paper' : 'ui:paper-inset',
      click: () => (isLetter ? gui.openLayer('lyLetterDetail', mail) : gui.openLayer('lyMailDetail', mail._id)),
    },
    subject: { text: bracketed(titleOf(mail)), color: look.title },
    time: { text: getNowFormatDate(mail.ts ?? gd.sysTs), color: look.time },
    expiry: timeLeft && sprintf_g('LYMAIL_14', look.days, timeLeft, look.expiry),
    icon: { show: !writer, frame: look.icon },
    head: { frame: writer ? `${Atlas.USERICON}:${writer.card.cardHeadCircle}` : null, grey: !pending },
    writer: pending && writer ? writer.line : '',
    gift: hasUnclaimed(mail),
    redMark: pending,
    readMark: !pending,
  });
}
