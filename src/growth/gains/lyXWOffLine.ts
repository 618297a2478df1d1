import { convertNum, convertSecondToTime, EResourceId, gui, gutil_char, HOUR_MS } from '@/game';
import { fill, type Node, part, UIBase, UIType } from '@/ui';
import type { Point } from '@/engine/math';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { uiLink } from '@/shell/links/uiLink';
import type { PfUserMsgTitle } from '@/shell/main/pfUserMsgTitle';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import type { OfflineGains } from '../additional/additionalTypes';
import { intervalSeconds } from '../cultivation/cultivationRules';
import { TRAVEL_GAINS } from '../cultivation/offlineGains';
import { flySpark } from '../cultivation/spark';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXWOffLine: OfflineGains;
  }
}

const GOD_TRAVEL = 2044;
const WAVE_GAP = 0.22;
const FLIGHT = 0.95;

const wavesOf = (offlineTs: number) => (offlineTs < 3 * HOUR_MS ? 1 : offlineTs < 7 * HOUR_MS ? 3 : 5);

/** The control points of the six lights of a wave. */
const bendsTo = ({ x, y }: Point): Point[] => [
  { x: x - 175, y: y / 3 },
  { x: x - 350, y: (2 * y) / 3 },
  { x: x - 100, y: 50 },
  { x: 150, y: y / 3 },
  { x: 300, y: (2 * y) / 3 },
  { x: 100, y: y - 30 },
];

/** Reports the cultivation of an absence, which then flies to the player's head in waves. */
export class LyXWOffLine extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  btn!: PfUserMsgTitle;
  /** The template of a light. */
  item!: Node;

  private _gains?: OfflineGains;
  private _isLoading = false;

  override init(gains: OfflineGains): void {
    this._gains = gains;
    this.btn.setValue({ needCeTween: false });
    const intervals = Math.floor(gains.offlineTs / (intervalSeconds() * 1000));
    fill(this, {
      sum: `${getItemNameByID(EResourceId.XIU_WEI)} +${convertNum(intervals * gains.speed)}`,
      xlTime: convertSecondToTime(Math.floor(gains.offlineTs / 1000)),
      xlIncrease: `${gains.increase / 100}%`,
      xlSpeed: gains.speed + gutil_char('LYXLJIACHENG_4'),
      btnAbsorb: () => this.onClickAbsorbEvents(),
    });
    gui.onclick(this.node, () => this.onClickAbsorbEvents(), false);
  }

  override onClose(): void {
    if (!uiLink.checkLink(GOD_TRAVEL)) return;
    sequenceLayerMgr.add({
      layerName: TRAVEL_GAINS,
      popType: SequenceLayerType.Normal,
      priority: SequenceLayerPriority.DIALOG,
      parm: this._gains,
    });
  }

  private onClickAbsorbEvents(): void {
    if (this._isLoading) return;
    this._isLoading = true;
    fill(this, { headBlock: true });
    part(this, 'born', PfShengJi).show();
    const waves = wavesOf(this._gains?.offlineTs ?? 0);
    for (let wave = 0; wave < waves; wave++) this.scheduleOnce(() => this.launch(wave === waves - 1), wave * WAVE_GAP);
  }

  private launch(isLast: boolean): void {
    const head = this.item.parent!.toLocal(part(this.btn, 'head').toWorld({ x: 0, y: 0 }));
    this.scheduleOnce(() => part(this, 'ske', PfShengJi).show(), FLIGHT);
    for (const bend of bendsTo(head))
      flySpark(this.item, [{ x: 0, y: 0 }, bend, head], FLIGHT, isLast ? () => gui.closeLayer(this) : undefined);
  }
}
