import { gutil_char } from '@/game';
import { type CountdownView, fill, part, TapPage } from '@/ui';
import { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import { uiLink } from '@/shell/links/uiLink';
import { NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import { giftsOf, XFCBConfigInfo } from './raceKinds';
import { RaceLampsView } from './raceLamps';

/** The ranking of the kind that runs, with the prize of each place. */
export class PfXinFuChongBang extends TapPage {
  countdown!: CountdownView;
  private kind = 0;

  override init(): void {
    this.on([NormalActivityEvent.GET_XFCB_CURRENTINFO, NormalActivityEvent.REFRESH_XFCB_ACTIVITY], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { id, endTs } = activityNormal.getkfcbInfo();
    this.countdown.until(endTs, { template: gutil_char('XFCB_NEXT'), ended: gutil_char('LYACTIVITYXFCB_1') });
    const config = XFCBConfigInfo[id];
    if (!config) return;
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({
      type: config.rankType,
      ext: { xfcbId: id, bands: parserRankData(config.reward) },
      tips: [
        gutil_char('LYXFCBRANK_6'),
        gutil_char<string[]>('LYXFCBRANK_1')[config.index] ?? '',
        gutil_char('LYXFCBRANK_4'),
      ],
      force: true,
    });
    if (id === this.kind) return;
    this.kind = id;
    part(this, 'lamps', RaceLampsView).show(id);
    fill(this, { btnQianWang: () => uiLink.goto(giftsOf(id)[0]?.link ?? 0) });
  }
}
