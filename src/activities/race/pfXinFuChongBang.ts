import { gutil_char } from '@/game';
import { type CountdownView, fill, part, TapPage } from '@/ui';
import { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import { uiLink } from '@/shell/links/uiLink';
import { NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import type { KfcbInfo } from '../normal/normalRecords';
import { giftsOf, XFCBConfigInfo } from './raceKinds';
import { RaceLampsView } from './raceLamps';

/** The ranking of the kind that runs, with the prize of each place. */
export class PfXinFuChongBang extends TapPage {
  countdown!: CountdownView;
  private kind = 0;

  override init(): void {
    this.on(NormalActivityEvent.GET_XFCB_CURRENTINFO, ({ data }) => this.show(data));
    // The layer's request may have been answered while this page was loading.
    const info = activityNormal.getkfcbInfo();
    if (info) this.show(info);
  }

  private show({ id = 0, endTs = 0 }: KfcbInfo): void {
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
