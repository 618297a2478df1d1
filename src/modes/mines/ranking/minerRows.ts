import { gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { onRankItemSetter, PfRankItem2, type RankCell } from '@/ranks/kit';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';

/** A player with the server before the name, and the sect below it. */
export class PfMinerRow extends UIComponentBase {
  override setValue({ data }: RankCell): void {
    const { userInfo } = data;
    if (!userInfo) return onRankItemSetter(this.node, data);
    const name = sprintf_g('LYYFYKRANKING_2', userInfo.sid, userInfo.name);
    const sect = sprintf_g('LYYFYKRANKING_4', userInfo.jmName || gutil_char('NULL'));
    onRankItemSetter(this.node, { ...data, userInfo: { ...userInfo, name } }, sect);
  }
}

/** A sect with its leader. */
export class PfMinerSectRow extends PfRankItem2 {
  override setValue(cell: RankCell): void {
    super.setValue(cell);
    const { sid, mengZhuName } = cell.data.jm ?? {};
    fill(this, { serverName: { show: !!mengZhuName, text: sprintf_g('LYYFYKRANKING_3', sid, mengZhuName) } });
  }
}
