import { gui, gutil_char } from '@/game';
import { type ETapButtonGroup, fill, TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { rankWithoutDianZan } from '@/social/ranking/rankData';
import { columnTitles, type PfPaiHangBang, rankingHeader2Txts } from '../kit';
import { campRankingTypes, rewardRankingTypes, SJRankingEvent } from '../rankTypes';
import { sjRankingMgr } from '../sjRankingMgr';

const ARENAS = [ERankingType.LL, ERankingType.LL_KUA_FU];

/** A ranking list with the button to its achievements. */
class BoardPage extends TapPage<{ type?: ERankingType }> {
  panel!: PfPaiHangBang;

  private type = ERankingType.CE;

  override onInit(): void {
    this.on([SJRankingEvent.GET_ACHIEVEMENTS, SJRankingEvent.RECEIVE_ACHIEVEMENT], this.refreshReward);
  }

  protected show(type: ERankingType, ...lastColumn: string[]): void {
    this.type = type;
    this.panel.setValue({ type, tips: columnTitles(rankingHeader2Txts(type), ...lastColumn) });
    this.refreshReward();
  }

  private refreshReward(): void {
    const { type } = this;
    const click = () => gui.openLayer('lySJRankingReward', { type });
    fill(this, {
      btnReward: { show: rewardRankingTypes.includes(type), dot: sjRankingMgr.checkRedPoint(type), click },
    });
  }
}

export class PfDFDaDaoShu extends BoardPage {
  tabs!: ETapButtonGroup;

  override init({ type = ERankingType.CE }): void {
    const show = (shown: ERankingType) =>
      this.show(shown, rankWithoutDianZan.includes(shown) ? '' : gutil_char('LYXFCBRANK_5'));
    this.tabs.node.active = ARENAS.includes(type);
    if (!this.tabs.node.active) return show(type);
    const names = gutil_char<string[]>('PFLLARENANORMALRANK_0');
    this.tabs.setTabs(names, (index) => show(ARENAS[index]!), ARENAS.indexOf(type));
  }
}

export class PfDFDaDaoShuYangCheng extends BoardPage {
  override init(_data: unknown, index = 0): void {
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this.show(campRankingTypes[index]!, gutil_char('PFDFDADAOSHUYANGCHENG_0'));
  }
}
