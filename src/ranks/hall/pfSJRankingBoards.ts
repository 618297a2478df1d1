import { gui, gutil_char, sprintf_g, thisHour } from '@/game';
import { type ETileListView, fill, part, setNodeRedPoint, TapPage, type TileNode } from '@/ui';
import { ERankingType as Type } from '@/core/constants/rankings';
import { PlayerLineView } from '@/player/head';
import type { RankBlock } from '@/social/ranking/rankData';
import { AccountEvent } from '@/startup/account/accountEvents';
import { getRankingTypeTxt, scoreTextOf } from '../rankTexts';
import { campRankingTypes, SJRankingEvent } from '../rankTypes';
import { sjRankingMgr } from '../sjRankingMgr';
import { HALL_PAGES } from './lySJRankingMain';

const LOOKS: Partial<Record<Type, [frame: string, light: string]>> = {
  [Type.MAIN_TASK]: ['ui:icon-tied-scroll', '#ffe2a0'],
  [Type.CE]: ['ui:icon-swords-emblem', '#ff9a78'],
  [Type.LV]: ['ui:icon-meditation', '#9ff0cf'],
  [Type.LL]: ['ui:icon-crossed-swords', '#ffb98a'],
  [Type.XIN_MO]: ['ui:icon-daemon-skull', '#d0a0ff'],
  [Type.CAMP_TOWER]: ['ui:icon-stone-tower', '#a8d0ff'],
  [Type.BU_ZHOU_SHAN]: ['ui:icon-mountains', '#c8e8ff'],
  [Type.DYZS]: ['ui:icon-big-wave', '#80d0ff'],
  [Type.WIND]: ['ui:icon-whirlwind', '#9ff0cf'],
  [Type.FIRE]: ['ui:icon-flame', '#ff9a78'],
  [Type.WATER]: ['ui:icon-big-wave', '#80c0ff'],
  [Type.SOIL]: ['ui:icon-mountains', '#ffd080'],
};

/** Both pages of the hall: a plate for each ranking that the server runs, with its leader. */
export class PfSJRankingBoards extends TapPage {
  list!: ETileListView<RankBlock>;

  private types: readonly Type[] = [];
  private readonly blocks = new Map<Type, RankBlock>();

  override init(_data: unknown, index = 0): void {
    fill(this, { btnXianGong: () => gui.openLayer('lyXianGongMain'), btnRetry: () => this.request() });
    this.on([SJRankingEvent.GET_ACHIEVEMENTS, SJRankingEvent.RECEIVE_ACHIEVEMENT], this.refresh);
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (body.start) return;
      for (const block of data.data ?? []) this.blocks.set(block.type, block);
      this.refresh();
    });
    this.on(AccountEvent.LOGIN, this.request);
    this.followTime(thisHour, this.request);
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this.types = HALL_PAGES[index] ?? [];
    this.refresh();
    this.request();
  }

  private request(): void {
    fill(this, { btnRetry: false });
    this.waitFor(sjRankingMgr.getRankingData(this.types, 0, 0), undefined, () =>
      fill(this, { btnRetry: !this.list.count }),
    );
  }

  private refresh(): void {
    const blocks = this.types.flatMap((type) => this.blocks.get(type) ?? []).filter(({ isClosed }) => !isClosed);
    this.list.setRows(blocks, this.drawBoard, { keepPos: true });
  }

  private drawBoard(
    cell: TileNode,
    { type, ranking: [leader] = [], myRankData: { rank = 0 } = { rank: 0, score: 0 } }: RankBlock,
  ): void {
    const [frame, color] = LOOKS[type] ?? [];
    const layer = campRankingTypes.includes(type) ? 'lyDFDaDaoShuYangCheng' : 'lyDFDaDaoShu';
    part(cell, 'leader', PlayerLineView).show(
      leader ? { ...leader.userInfo, note: scoreTextOf(type, leader) } : { name: gutil_char('LYSJRANKINGMAIN_2') },
    );
    fill(cell, {
      '.': { click: () => gui.openLayer(layer, { idx: 0, data: { type } }) },
      title: getRankingTypeTxt(type),
      own: rank > 0 ? sprintf_g('LYSJRANKINGMAIN_5', rank) : gutil_char('LYZMDC_15'),
      emblem: { frame },
      light: { color },
    });
    setNodeRedPoint(cell, sjRankingMgr.checkRedPoint(type), 320, 72);
  }
}
