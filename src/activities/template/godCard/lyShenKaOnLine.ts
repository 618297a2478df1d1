import { gui, gutil_char } from '@/game';
import { type CountdownView, fill, UIBase } from '@/ui';
import type { FigureView } from '@/cards/kit';
import { uiLink } from '@/shell/links/uiLink';
import { godCardInfo, godCardPart, hasShenKaTryOut, LOAN_LINK, noteAnnouncement, WISH_LINK } from './godCardMgr';
import { loanedCard } from './godCardRules';
import { themeOf } from './godCardThemes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaOnLine: void;
  }
}

/** Announces the event at the day's first login. */
export class LyShenKaOnLine extends UIBase {
  role!: FigureView;
  lb_time!: CountdownView;

  override init(): void {
    noteAnnouncement();
    const hasLoan = hasShenKaTryOut();
    this.role.show(loanedCard());
    this.lb_time.until(godCardInfo().endTs ?? 0, {
      template: gutil_char('LYSHENKACHALLENGE_0'),
      ended: gutil_char('LYJZFYMAIN_23'),
    });
    fill(this, {
      themeLight: { color: themeOf(godCardPart('pfShenKaTryOut')?.bg).light },
      btn_use: {
        tid: hasLoan ? 'PFSHENKAGOUSE1' : 'PFSHENKAGOUSE',
        click: () => {
          gui.closeLayer(this);
          uiLink.open(hasLoan ? LOAN_LINK : WISH_LINK);
        },
      },
    });
  }
}
