import { convertNum, EXlsName, getTxt, goodsOf, gui, gxls, receiveStatus, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { ink, type Place, Rich, size, Sprite, Stamp, Text } from '@/ui/kit';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { formatColor } from '@/core/text/richText';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { activityNormal } from '../normal/activityNormal';
import type { RankTaskRow } from '../tables/activityRows';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;

interface Cell {
  data: RankTaskRow;
  /** The kind of the race. */
  ext: number;
}

/** The way to a goal is as quiet as the evening behind it; only what can be claimed shines. */
const LOOKS = {
  [UNFINISHED]: { frame: 'ui:button-pale', tid: 'sameless_46', color: '#3b3578', tint: '#b4acd6' },
  [FINISHED]: { frame: 'ui:button-gold-small', tid: 'sameless_2', color: '#aa3d13', tint: '#ffffff' },
} as const;

/** A limited gift of the race: its goal, its stock on the whole server, and its goods. */
export class PfRankReward extends UIBase {
  private row: RankTaskRow | undefined;

  override setValue({ data: row }: Cell): void {
    this.row = row;
    const { status } = this;
    const { num } = activityNormal.getCurKFCBActivity();
    const look = status === RECEIVED ? undefined : LOOKS[status];
    const goal = gxls.getter.getByIdAndName(EXlsName.TXT_DESC, row.txtDesc);
    if (goal) {
      const progress = `${formatColor(row.para, Math.min(num, row.para))}/${convertNum(row.para)}`;
      fill(this, { desc: `${getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc')} (${progress})` });
    }
    fill(this, {
      '.': { frame: status === FINISHED ? 'ui:plate-lit' : 'ui:plate' },
      inventory: status === RECEIVED ? '' : sprintf_g('PFXIANLIANGFULI_0', this.stock),
      btnType: { show: !!look, frame: look?.frame ?? null, color: look?.tint, click: () => this.act() },
      'btnType/lbType': look ? { tid: look.tid, color: look.color } : '',
      finish: status === RECEIVED,
    });
    part(this, 'rewards', GoodsRowView).show(goodsOf(row.reward), { received: status === RECEIVED });
  }

  private get status(): EReceiveStatus {
    const { num, receivedIds } = activityNormal.getCurKFCBActivity();
    return this.row ? receiveStatus(num, this.row.para, receivedIds.includes(this.row.id)) : UNFINISHED;
  }

  private get stock(): number {
    const { id = 0, limit = 0 } = this.row ?? {};
    const given = activityNormal.getkfcbInfo().records.find((record) => record.id === id)?.num ?? 0;
    return Math.max(0, limit - given);
  }

  private act(): void {
    const { row, status } = this;
    if (!row || status === RECEIVED || this.isWaiting) return;
    if (status === UNFINISHED) return void uiLink.open(row.link);
    if (!this.stock) return gui.tidTip('PFXIANLIANGFULI_1');
    this.waitFor(activityNormal.getXFCBreceiveFl(row.id));
  }
}

export const RankReward = ({ width = 656, ...place }: Place) => (
  <node name="pfRankReward" width={width} height={172} {...place}>
    <Sprite frame="ui:plate" />
    <PfRankReward />
    <Rich name="desc" align="left" left={24} top={4} width={width - 48} height={52} color={ink.text} />
    <GoodsRow name="rewards" left={22} right={190} bottom={12} gap={10} />
    <Rich name="inventory" size={size.small} color={ink.gold} right={16} bottom={78} width={164} height={32} />
    <node name="btnType" right={24} bottom={17} width={140} height={56}>
      <Sprite />
      <Text name="lbType" bold y={2} width={120} height={44} />
    </node>
    <Stamp name="finish" tid="sameless_1" right={28} bottom={30} />
  </node>
);
