import { EXlsName, goodsOf, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { drawPrize, type Prize } from '@/modes/bosses/kit/prizeRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJMInfoRankRewards: void;
  }
}

const prizesOf = (mail: ELogId): Prize[] =>
  (gxls.getter.getByIdAndName(EXlsName.TXT_LOG, mail)?.rankingReward ?? []).map(([reward, last]) => ({
    desc: sprintf_g('LYJMINFORANKREWARDS_0', last),
    goods: goodsOf(reward),
  }));

/** What a sect's members get, by how long the sect holds out. */
export class LyJMInfoRankRewards extends UIBase {
  content!: Node;
  list!: ETileListView<Prize>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    this.list.setRows([...prizesOf(ELogId.MAIL_JMZZ_REWARD), ...prizesOf(ELogId.MAIL_JMZZ_TOP_REWARD)], drawPrize);
  }
}
