import { type ETileListView, fill, part, UIBase, UIType } from '@/ui';
import { ink, Panel, size, Text, TextButton } from '@/ui/kit';
import { FigureView } from '@/cards/kit';
import { HostedSheet } from '../../dyzs/events/hostedSheet';
import type { RoadPlace } from '../map/roadModel';
import { HealthGrid, showHealth } from '../party/healthGrid';
import { qiuXianMgr, type RunCard } from '../qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';

/** A station that helps the whole party at once. */
export abstract class HealingStation extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  grid!: ETileListView<RunCard>;

  protected abstract readonly host: number;
  protected abstract readonly title: string;

  override init({ idx, eventId, bCanSel }: RoadPlace): void {
    part(this, 'figure', FigureView).show(this.host);
    const request = { idx, eventId };
    fill(this, {
      heading: { tid: this.title },
      btnUse: {
        show: bCanSel,
        click: () => this.isWaiting || this.waitFor(qiuXianMgr.ask(QiuXianProto.XUAN_ZE, request)),
      },
    });
    const { SHI_YONG_FU_HUO, NOTIFY, QING_QIU_SHU_JU } = QiuXianEvent;
    this.on([SHI_YONG_FU_HUO, NOTIFY, QING_QIU_SHU_JU], () => showHealth(this.grid, true));
    showHealth(this.grid);
  }
}

export const HealingSheet = ({ tip, action, light }: { tip: string; action: string; light: string }) => (
  <HostedSheet height={760} light={light}>
    <Text tid={tip} top={84} width={620} height={40} size={size.small} color={ink.faint} />
    <Panel ground="soft" top={132} bottom={100} width={644}>
      <HealthGrid top={10} bottom={8} left={2} right={2} />
    </Panel>
    <TextButton name="btnUse" tid={action} bottom={18} width={260} />
  </HostedSheet>
);
