import { colorStr, EXlsName, gnet, gui, gutil_char, gxls, thisHour } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  hasMedal,
  medalOf,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView } from '@/items/kit';
import type { jm } from '@/net/proto/messages';
import { RankPages } from '@/ranks/kit/rankPages';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { userMgr } from '@/player/userMgr';
import { zongMenMgr } from '../../zongMenMgr';
import { ZMWarEvent, ZMWarProto } from '../warProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJMInfoRankLayer: void;
  }
}

interface Place {
  rank: number;
  name: string;
  score: string;
  /** Of a sect only. */
  towers?: number;
  isOwn: boolean;
}

const [OWN, OTHER] = ['#0F7B34', '#867263'];
const SECTS = 0;
const MASK = { ts: 5, delay: 2 };
const HEADERS = [
  ['LYGMINFORANKTITLE8', 'LYGMINFORANKTITLE2', 'LYGMINFORANKTITLE3'],
  ['LYGMINFORANKTITLE9', 'LYGMINFORANKTITLE4', 'LYGMINFORANKTITLE5'],
];

const percent = (share = 0): string => `${(100 * share).toFixed(2)}%`;

/** The first two goods of a player's rank; the table of rewards has them all. */
const goodsOfRank = (rank: number) => {
  const { rankingReward } = gxls.getter.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_JMZZ_USER_REWARD) ?? {};
  return gxls.getter.getRewardByRank(rankingReward, rank) ?? [];
};

/** How the sects stand in the war, and which players have done most. */
export class LyJMInfoRankLayer extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Place>;

  private _tab = SECTS;
  private _sects: Place[] | undefined;
  private readonly _players = new RankPages(ERankingType.WAR, (start, stop) =>
    sjRankingMgr.getRankingData([ERankingType.WAR], start, stop),
  );

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYGMINFORANKTITLE' });
    this.on(ZMWarEvent.GETJMRANKINGDATA, ({ data }) => {
      gui.loading(false);
      this.takeSects(data.list ?? []);
    });
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (!this._players.take(reply)) return;
      gui.loading(false);
      if (this._tab !== SECTS) this.draw();
    });
    fill(this, { btnRewards: () => gui.openLayer('lyJMInfoRankRewards') });
    this.followTime(thisHour, () => this.ask());
    this.tabs.setTabs([gutil_char('ZMWAR_SECTS'), gutil_char('ZMWAR_PLAYERS')], (tab) => this.show(tab));
  }

  private show(tab: number): void {
    this._tab = tab;
    const [title1, title2, title3] = HEADERS[tab]!.map((tid) => ({ tid }));
    fill(this, { title1, title2, title3 });
    this.draw(false);
    if (this.isLoaded) return;
    gui.loading(MASK);
    this.ask();
  }

  private ask(): void {
    if (this._tab === SECTS) gnet.query(ZMWarProto.GETJMRANKINGDATA, {});
    else if (!this._players.hasFurtherPages) this._players.request();
  }

  private takeSects(list: readonly jm.warHandler.WarJmRankingData[]): void {
    const sorted = list.toSorted(
      (a, b) =>
        (b.bossRate ?? 0) - (a.bossRate ?? 0) || (b.towerNum ?? 0) - (a.towerNum ?? 0) || (b.id ?? 0) - (a.id ?? 0),
    );
    this._sects = sorted.map(({ id, name = '', bossRate, towerNum: towers = 0 }, index) => ({
      rank: index + 1,
      name,
      score: percent(bossRate),
      towers,
      isOwn: id === zongMenMgr.id,
    }));
    if (this._tab === SECTS) this.draw();
  }

  private get players(): Place[] {
    return this._players.rows
      .filter(({ rank = 0 }) => rank > 0)
      .map(({ rank = -1, score = 0, userInfo }) => ({
        rank,
        name: userInfo?.name ?? '',
        score: String(score),
        isOwn: userInfo?.uid === userMgr.uid,
      }));
  }

  private get isLoaded(): boolean {
    return this._tab === SECTS ? !!this._sects : this._players.isLoaded;
  }

  private draw(keepPos = true): void {
    const isSects = this._tab === SECTS;
    const places = isSects ? (this._sects ?? []) : this.players;
    this.list.setRows(this.isLoaded ? places : undefined, this.drawPlace, { keepPos });
    const own = isSects ? places.find(({ isOwn }) => isOwn) : undefined;
    const rank = (isSects ? own?.rank : this._players.own?.rank) ?? -1;
    fill(part(this, 'own'), {
      '.': this.isLoaded,
      nowRank: gutil_char('LYGMINFORANKTITLE6') + (rank > 0 ? colorStr(rank, OWN) : gutil_char('LYGMINFORANKTITLE7')),
      label_lastBlood: { show: isSects, text: own?.score ?? percent() },
      label_haveNum: { show: isSects, text: String(own?.towers ?? 0) },
      rewards: !isSects,
    });
    part(this, 'own/rewards', GoodsRowView).show(isSects ? [] : goodsOfRank(rank));
  }

  private drawPlace(cell: TileNode, { rank, name, score, towers, isOwn }: Place, index: number): void {
    fill(cell, {
      rankFrame: medalOf(rank),
      label_rank: { show: !hasMedal(rank), text: String(rank) },
      label_name: { text: name, color: isOwn ? OWN : OTHER },
      label_lastBlood: score,
      label_haveNum: towers === undefined ? '' : String(towers),
      rewards: towers === undefined,
    });
    part(cell, 'rewards', GoodsRowView).show(towers === undefined ? goodsOfRank(rank) : []);
    if (this._tab !== SECTS && index === this.list.count - 1) this._players.requestMore();
  }
}
