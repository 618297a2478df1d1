import { convertNum, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part } from '@/ui';
import { FigureView } from '@/cards/kit';
import { ERankingType } from '@/core/constants/rankings';
import { numToChn } from '@/core/text/chineseNumber';
import { PfChengHaoItem, PfHeadInfo, PfPlayerModelBig } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { zmIconById } from '@/sect/sectHelpers';
import type { RankRow } from '@/social/ranking/rankData';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { podiumWordOf, scoreTextOf } from '../rankTexts';
import { type RankCell, showLikes, shownFormationOf } from './rankCells';

/** Shows the first three rows of a ranking in the slots "1", "2" and "3". */
abstract class Podium extends UIComponentBase {
  protected abstract drawSlot(slot: Node, row: RankRow, type: ERankingType): void;

  protected titleOf(type: ERankingType, place: string): string {
    return sprintf_g('PFPAIHANGBANG_0', podiumWordOf(type), place).trim();
  }

  override setValue({ data, type }: RankCell<readonly (RankRow | undefined)[]>): void {
    for (const place of [1, 2, 3]) {
      const slot = part(this, String(place));
      const row = data[place - 1];
      fill(slot, {
        lbRankDesc: this.titleOf(type, numToChn(place)),
        userName: row?.jm?.name ?? row?.userInfo?.name ?? gutil_char('LYSJRANKINGMAIN_2'),
        withoutNode: !row,
        holder: !!row,
      });
      const uid = row?.userInfo?.uid;
      gui.onclick(part(slot, 'touch'), () => uid && userMgr.requestOtherUser(uid, shownFormationOf(type)));
      if (row) this.drawSlot(slot, row, type);
    }
  }
}

/** The players' figures, with their scores and likes. */
export class PfTop3RankZhuXian extends Podium {
  protected drawSlot(slot: Node, row: RankRow, type: ERankingType): void {
    const isArena = type === ERankingType.LL || type === ERankingType.LL_KUA_FU;
    part(slot, 'pfPlayerModelBig', PfPlayerModelBig).init(row.userInfo ?? {});
    part(slot, 'pfChengHaoItem', PfChengHaoItem).reset(row.userInfo?.title);
    fill(slot, {
      lbDesc: isArena ? gutil_char('PFPAIHANGBANG_7') + row.score : scoreTextOf(type, row),
      ce: type === ERankingType.CE,
    });
    if (slot.search('btnDianZan')) showLikes(slot, type, row);
  }
}

/** The cards that earned the places. */
export class PfTop3RankCard extends Podium {
  protected drawSlot(slot: Node, { data, score, userInfo }: RankRow): void {
    part(slot, 'figure', FigureView).show(data?.card?.id);
    part(slot, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? null);
    fill(slot, { lbDesc: convertNum(score), ce: true });
  }
}

/** The sects that fought the invasion from the void. */
export class PfTop3Rank3 extends Podium {
  protected override titleOf(type: ERankingType, place: string): string {
    if (type === ERankingType.XKRQ_JM) return sprintf_g('LYACTIVITYXKRQ_6', place);
    return type === ERankingType.XKRQ_JM_KF ? sprintf_g('LYACTIVITYXKRQ_7', place) : super.titleOf(type, place);
  }

  protected drawSlot(slot: Node, { jm, score }: RankRow, type: ERankingType): void {
    const isCrossServer = type === ERankingType.XKRQ_JM_KF;
    const isHarm = isCrossServer || type === ERankingType.XKRQ_JM;
    fill(slot, {
      icon: { frame: zmIconById(jm?.icon) },
      serverName: isCrossServer ? sprintf_g('LYACTIVITYXKRQ_17', jm?.sid ?? 0) : '',
      lbDesc: isHarm ? sprintf_g('LYACTIVITYXKRQ_8', convertNum(score)) : convertNum(score),
    });
  }
}
