import { gutil_char } from '@/game';
import { type ETapButtonGroup as Tabs, UIBase, UIType } from '@/ui';
import { ETapButtonGroup, ref, TabRow, TITLE_BAR } from '@/ui/kit';
import type { ELogId } from '@/core/constants/logIds';
import type { ERankingType } from '@/core/constants/rankings';
import {
  BandRow,
  columnTitles,
  parserRankData,
  PfPaiHangBang,
  PlayerPodium,
  RankList,
  RewardRow,
  ScoreRow,
} from '@/ranks/kit';

const views = [
  { top: <PlayerPodium />, item: <ScoreRow />, selfItem: <ScoreRow own /> },
  { item: <BandRow />, selfItem: <RewardRow own /> },
];
const REWARDS = 1;

interface TurnRanking {
  type: ERankingType;
  /** The mail that pays the places when the activity ends. */
  mail: ELogId;
  /** The text keys of both tabs, and those of the score's column or of all columns. */
  tabs: [ranking: string, rewards: string];
  score: string | string[];
}

/** A screen with an activity's ranking, and with what its places earn. Its prefab holds a `TurnRankingBody`. */
export class TurnRankingScreen extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: Tabs;
  panel!: PfPaiHangBang;

  protected showRanking({ type, mail, tabs, score }: TurnRanking): void {
    const columns = typeof score === 'string' ? columnTitles(gutil_char(score)) : score.map((key) => gutil_char(key));
    this.tabs.setTabs(tabs.map(gutil_char), (index) => {
      const bands = index === REWARDS ? parserRankData(mail) : undefined;
      this.panel.setValue({
        type,
        subType: index,
        prefaprefab: views[index],
        tips: bands ? gutil_char<string[]>('LYXDZDMRANK_2') : columns,
        ...(bands && { tipsXPos: [-287, -15], items: bands, ext: { bands } }),
      });
    });
  }
}

export const turnRankingParts = { tabs: ref('tabs', ETapButtonGroup), panel: ref('pfPaiHangBang', PfPaiHangBang) };

export const TurnRankingBody = () => (
  <node name="body" top={TITLE_BAR} bottom={16} left={24} right={24} safe>
    <TabRow top={8} tabWidth={220} />
    <RankList top={76} />
  </node>
);
