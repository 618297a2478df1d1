import { convertNum, EMgr, gmgr, goodsOf, gutil_char, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { fill, medalOf, type Node, part } from '@/ui';
import { ranksText } from '@/config/lookups/tableRows';
import { bracketed, spaced } from '@/core/text/punctuation';
import { setInfoLittleCard } from '@/cards/cells';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView, type GoodsList } from '@/items/kit';
import { PfHeadInfo, PlayerLineView } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { zmIconById } from '@/sect/sectHelpers';
import { NOT_RANKED, type RankRow, rankWithoutDianZan } from '@/social/ranking/rankData';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { type RankBand, type RewardExt, rewardsOfRank } from '../rankBands';
import { scoreTextOf, serverNameOf } from '../rankTexts';
import { sjRankingMgr } from '../sjRankingMgr';

/** The value that the list passes to a row. The player's own row gets an empty `data` while the player is unranked. */
export interface RankCell<Data = Partial<RankRow>, Ext = unknown> {
  data: Data;
  index?: number;
  type: ERankingType;
  ext?: Ext;
}

function showRank(node: Node, rank: number, text: string | number = rank): void {
  const medal = medalOf(text === rank ? rank : 0);
  fill(node, {
    lbEmpty: rank < 0,
    imgRank: medal,
    lbRank: { show: rank > 0 && !medal.show, text },
  });
}

/**
 * Fills what all rows share: the place, the player and the score. A row without a player shows the viewer. Below the name
 * stands the note, by default the player's realm; with null it is the player's power.
 */
export function onRankItemSetter(
  node: Node,
  { rank = 0, score = 0, userInfo }: Partial<RankRow>,
  note?: string | null,
): void {
  showRank(node, rank);
  const user = userInfo ?? userMgr.getUserData();
  const text = note === null ? undefined : (note ?? levelNameOf(user?.lv));
  node.getComponentInChildren(PlayerLineView)?.show({ ...user, note: text });
  if (node.search('lbScore')) fill(node, { lbScore: convertNum(score) });
}

/** Shows a row's likes and binds its like button, or hides both. */
export function showLikes(node: Node, type: ERankingType, { rank = 0, data, userInfo }: Partial<RankRow>): void {
  const show = rank > 0 && !rankWithoutDianZan.includes(type);
  fill(node, {
    dianZanNum: { show, text: convertNum(data?.like ?? 0) },
    btnDianZan: { show, click: () => sjRankingMgr.like(type, userInfo?.uid) },
  });
}

/** A server's name and number in brackets; empty for an unknown one. */
function serverTagOf(sid = 1): string {
  const server = serverNameOf(sid);
  return server && bracketed(`${spaced(server, String(sid))}${gutil_char('sameless_131')}`.trim());
}

function showRewards(node: Node, goods: GoodsList): void {
  part(node, 'rewards', GoodsRowView).show(goods);
  fill(node, { empty: !goods.length });
}

/** These rankings show their players' defence. */
const DUELS = [ERankingType.JZJX, ERankingType.LL, ERankingType.LL_KUA_FU];

/** The formation that the profile of a ranked player shows. */
export const shownFormationOf = (type: ERankingType): EFormationType =>
  DUELS.includes(type) ? EFormationType.PVP : EFormationType.DEFAULT;

/** A player with a score that is worded by the ranking's type, and likes. */
export class PfRankItemZhuXian extends UIComponentBase {
  override setValue({ data, type }: RankCell): void {
    part(this, 'pfHeadInfo', PfHeadInfo).formationType = shownFormationOf(type);
    const isCrossServer = type === ERankingType.LL_KUA_FU && !!data.userInfo;
    // In the realm ranking the realm is the score.
    const usual = type === ERankingType.LV ? null : undefined;
    onRankItemSetter(this.node, data, isCrossServer ? serverTagOf(data.userInfo?.sid) : usual);
    fill(this, { lbScore: scoreTextOf(type, data), ce: type === ERankingType.CE });
    if (this.node.search('btnDianZan')) showLikes(this.node, type, data);
  }
}

/** A player of the tournament or the ladder: a like button without a count. */
export class PfRankItemDianZan extends PfRankItemZhuXian {
  override setValue(cell: RankCell): void {
    super.setValue(cell);
    fill(this, { dianZanNum: false, scoreBg: cell.data.rank !== NOT_RANKED && cell.type !== ERankingType.JZJX });
  }
}

/** A player with the card that earned the place. */
export class PfRankCardItem extends UIComponentBase {
  override setValue({ data }: RankCell): void {
    onRankItemSetter(this.node, data);
    const card = data.rank === NOT_RANKED ? undefined : data.data?.card;
    fill(this, { pfCardLittle: !!card });
    if (card) setInfoLittleCard(part(this, 'pfCardLittle'), card);
  }
}

/** A player with the rewards of the place; also the own row below a list of bands. */
export class PfRankItem extends UIComponentBase {
  override setValue({ data, type, ext }: RankCell<Partial<RankRow>, RewardExt>): void {
    onRankItemSetter(this.node, data, scoreTextOf(type, data));
    showRewards(this.node, rewardsOfRank(type, data.rank ?? NOT_RANKED, ext));
  }
}

/** A sect; with its server on the cross-server list. */
export class PfRankItem2 extends UIComponentBase {
  override setValue({ data: { rank = NOT_RANKED, score, jm }, type }: RankCell): void {
    onRankItemSetter(this.node, { rank, score });
    const sid = jm?.sid ?? gmgr.get(EMgr.ACCOUNT).servId;
    fill(this, {
      icon: { frame: zmIconById(jm?.icon) },
      jmName: jm?.name ?? gutil_char('LYACTIVITYXKRQ_12'),
      serverName: {
        show: type === ERankingType.XKRQ_JM_KF,
        text: sprintf_g('LYACTIVITYXKRQ_5', sid, serverNameOf(sid)),
      },
    });
  }
}

/** A player with their server. */
export class PfRankItem3 extends UIComponentBase {
  override setValue({ data }: RankCell): void {
    onRankItemSetter(this.node, data, serverTagOf(data.userInfo?.sid));
  }
}

/** A band of ranks with its reward. */
export class PfRankRewardNoData extends UIComponentBase {
  override setValue({ data: { preRank, rank, reward } }: RankCell<RankBand>): void {
    const first = Math.max(1, preRank);
    showRank(this.node, rank, first === rank ? rank : ranksText(first, rank));
    showRewards(this.node, goodsOf(reward));
  }
}
