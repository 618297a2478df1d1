/*
 * Shows the podium of the tournament's ranking and, below it, either the running round or a
 * countdown to the next contest. Podium data comes in two steps: a history query goes out, its
 * answer triggers a ranking request, and the answer to that fills the podium. Events about the
 * contest's state redraw the lower panel, and an ended contest also starts the podium's chain
 * again.
 */
import { gnet, gui, gutil_char } from '@/game';
import { type CountdownView, fill, part, TapPage } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { ERankingType } from '@/core/constants/rankings';
import { PfTop3RankZhuXian } from '@/ranks/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { XdzdState } from '../../arenaTypes';
import { xdzdMgr } from '../xdzdMgr';
import { XdzdEvent, XdzdProto } from '../xdzdProto';
import { FORMATION } from '../xdzdRules';
import { XdzdUtils } from '../xdzdUtils';

const type = ERankingType.XDZD;
/**
 * Indexes into the page list of lyXDZDMain, where the hall is 0, so they must follow the order of
 * that list.
 */
const [STANDS, BRACKET] = [1, 2];

/** The hall of the tournament: its last winners, and when the next contest begins. */
export class PfXDZDDaTing extends TapPage {
  countdown!: CountdownView;

  override init(): void {
    this.on(XdzdEvent.GET_INFO, this.showState);
    this.followTime(() => XdzdUtils.getNextTime(), this.showState);
    this.on(XdzdEvent.GUESS_MATCH_STATE, () => {
      this.showState();
      // The contest has new winners.
      if (xdzdMgr.stage.state === XdzdState.end) this.onTap();
    });
    // The answer's content is not read here; its arrival is the signal to ask for the ranking.
    this.on(XdzdEvent.GETHISTORYINFO, () => sjRankingMgr.getRankingData([type], 0, 2));
    // Answers that begin further down the list (start is not 0) or hold no block of this type
    // leave the podium as it is.
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      const block = body.start ? undefined : data.data?.find((each) => each.type === type);
      if (block) this.showPodium(block.ranking ?? []);
    });
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, ({ body }) => {
      if (body.type === type) sjRankingMgr.getRankingData([type], 0, 2);
    });
    fill(this, {
      btnRank: () => gui.openLayer('lyXDZDRank'),
      btnRecord: () => gui.openLayer('lyXDZDMyDetail'),
    });
    const formationParm = { formationType: FORMATION, type: EFightType.XDZD };
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm });
    this.showPodium(xdzdMgr.rank?.ranking ?? []);
    // Without a cached ranking the call above has just shown this note. It is hidden again until
    // the server's answer tells whether there really are no winners.
    fill(this, { nobody: false });
    this.showState();
    this.onTap();
  }

  /** A contest may have ended since the page was last shown. */
  override onTap(): void {
    gnet.query(XdzdProto.GETHISTORYINFO, {});
  }

  private showPodium(data: readonly RankRow[]): void {
    fill(this, { podium: data.length > 0, lastThree: data.length > 0, nobody: !data.length });
    if (data.length) part(this, 'podium', PfTop3RankZhuXian).setValue({ type, data });
  }

  private showState(): void {
    const { finalNum, round } = xdzdMgr.match;
    const isOn = xdzdMgr.stage.state !== XdzdState.end;
    fill(this, {
      state: { tid: isOn ? 'PFXDZDDATING_4' : 'PFXDZDDATING_3' },
      round: isOn ? XdzdUtils.getRoundDesc(finalNum, round) : '',
      countdown: !isOn,
      btnStands: {
        text: gutil_char(isOn ? 'PFXDZDDATING_5' : 'LYXDZDMAIN_2'),
        click: () => gui.openLayer('lyXDZDMain', { idx: isOn ? STANDS : BRACKET }),
      },
    });
    // The countdown matters just between contests; during one it is hidden and the round's text
    // stands at the same height.
    if (!isOn) this.countdown.until(XdzdUtils.getNextTime(), { ended: '' });
  }
}
