import { convertNum, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, hasMedal, medalOf, type Node, type TileNode, UIBase } from '@/ui';
import type { ResponseOf } from '@/core/events/reply';
import { serverNameOf } from '@/ranks/kit';
import { zmIconById } from '../../../sectHelpers';
import { zongMenMgr } from '../../../zongMenMgr';
import { openSectCard } from '../sectCard';
import { wmzbMgr } from '../wmzbMgr';
import type { WmzbProto } from '../wmzbProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBGuildRank: void;
  }
}

type Entrant = NonNullable<ResponseOf<typeof WmzbProto.JM_LIST_KF>['myJmInfo']>;

const PAGE = 20;
const AGAIN = 3;

/** All sects of the servers at war by their power; the strongest take part. */
export class LyWMZBGuildRank extends UIBase {
  content!: Node;
  list!: ETileListView<Entrant>;
  own!: Node;

  private readonly rows: Entrant[] = [];
  private isComplete = false;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_20' });
    fill(this, { lbTip: sprintf_g('LYWMZB_19', gxls.getter.getYyzcBaseConfig().wmzbEnterCillTime ?? 0) });
    this.request();
  }

  /** Asks for the next page. The main screen uses the same route, so only the answer to this request counts. */
  private request(): void {
    if (this.isWaiting || this.isComplete) return;
    const { length } = this.rows;
    this.waitFor(
      wmzbMgr.sendGetGuildRankRequest(length, length + PAGE - 1),
      ({ data: { jmList = [], myJmInfo } }) => {
        this.isComplete = jmList.length < PAGE;
        this.rows.push(...jmList.filter(({ id }) => !this.rows.some((row) => row.id === id)));
        this.list.setRows([...this.rows], this.drawRow, { keepPos: true });
        this.drawOwn(myJmInfo);
      },
      () => this.scheduleOnce(() => this.request(), AGAIN),
    );
  }

  private drawRow(cell: TileNode, entrant: Entrant, index: number): void {
    this.draw(cell, entrant, index + 1);
    if (index === this.rows.length - 1) this.request();
  }

  private drawOwn(own: Entrant | undefined): void {
    const hasSect = !!zongMenMgr.id && !!own;
    this.own.active = true;
    fill(this.own, { details: hasSect, noJm: !hasSect });
    if (own) this.draw(this.own, own, own.rank ?? 0);
  }

  private draw(
    cell: TileNode | Node,
    { id, icon, name = '', mengZhuName = '', gid = 0, ce = 0 }: Entrant,
    rank: number,
  ): void {
    fill(cell, {
      imgRank: medalOf(rank),
      lbRank: { show: !hasMedal(rank), text: rank > 0 ? rank : '–' },
      icon: { frame: zmIconById(icon), click: () => openSectCard(this, id) },
      lbName: name,
      lbLeader: sprintf_g('LYWMZB_22', mengZhuName),
      lbServer: sprintf_g('sameless_192', serverNameOf(gid), gid),
      lbCe: convertNum(ce),
    });
  }
}
