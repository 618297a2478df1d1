import { gnet, gui, type Success, thisHour } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { subTypeName } from '@/battle/results/resultPanel';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { parseJsonRecord } from '@/core/data/json';
import { getNowFormatDate } from '@/core/time/days';
import { type HeadInfo, PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { xdzdMgr } from '../xdzd/xdzdMgr';
import { XdzdUtils } from '../xdzd/xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The tournament's battles by default. */
    lyXDZDMyDetail: { type?: EFightType; subFightType?: EFightSubType } | void;
  }
}

type StoredBattle = NonNullable<Success<typeof FightProto.GET_FIGHT_RECORD>['data']['fightRecords']>[number];

/** A battle of the tournament names its round. */
function roundOf(ext: string | undefined, subType: EFightSubType): string {
  const { finalNum, round } = parseJsonRecord(ext);
  if (typeof finalNum !== 'number') return subTypeName(subType);
  return XdzdUtils.getRoundDesc(finalNum, Number(round) || 1);
}

/** The player's own battles of one type, each with its replay. */
export class LyXDZDMyDetail extends UIBase {
  content!: Node;
  list!: ETileListView<StoredBattle>;

  private type!: EFightType;
  private subFightType!: EFightSubType;

  override init(options: { type?: EFightType; subFightType?: EFightSubType } | void): void {
    this.type = options?.type ?? EFightType.XDZD;
    this.subFightType = options?.subFightType ?? EFightSubType.XDZD;
    createDialog({ content: this.content, host: this, tid: 'LYXDZDMYDETAIL_0', rows: this.list });
    this.followTime(() => `${thisHour()} ${xdzdMgr.stage.startTs}`, this.ask);
    this.ask();
  }

  private ask(): void {
    this.waitFor(gnet.query(FightProto.GET_FIGHT_RECORD, { type: this.type }), ({ data }) =>
      this.list.setRows(data.fightRecords ?? [], this.drawBattle, { keepPos: true }),
    );
  }

  private drawBattle(cell: TileNode, { id = '', ts = 0, isWin, ext, selfShow, targetShow }: StoredBattle): void {
    const { type: fightType, subFightType } = this;
    const roleOf = (side: StoredBattle['selfShow']) => (side?.role ?? {}) as HeadInfo;
    const isFirst = roleOf(selfShow).uid === userMgr.uid;
    const hasWon = isFirst === !!isWin;
    part(cell, 'pfHeadInfo', PfHeadInfo).init(roleOf(isFirst ? selfShow : targetShow));
    fill(cell, {
      round: roundOf(ext, subFightType),
      time: getNowFormatDate(ts),
      seal: { grey: !hasWon },
      'seal/txt': { tid: hasWon ? 'PFLLARENANORMALDATA_5' : 'PFLLARENANORMALDATA_6' },
      btnReplay: () => gui.openLayer('lyFightDetail', { fightId: id, fightType, subFightType }),
    });
  }
}
