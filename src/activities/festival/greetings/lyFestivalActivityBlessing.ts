import { gnet, gui, gutil_char, gxls, showRewardsByLY } from '@/game';
import { type EditBox, fill, instantiate, type Node, part, UIBase, UIType } from '@/ui';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import type { PrefabElement } from '@/engine/prefab/element';
import type { RewardItem } from '@/net/proto/messages';
import { NodePool } from '@/engine/nodePool';
import { GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { FestivalActivityAlert } from './festivalActivityAlert';
import {
  FestivalActivityAlertEvent,
  FestivalActivityAlertProto,
  FestivalActivityBarrageEvent,
  FestivalActivityBarrageProto,
} from '../festivalProto';
import { alertIdOf, alertRowOf, festivalInfo } from '../festivalRecord';
import { FestivalSub } from '../festivalTypes';
import { PfBarrage } from './pfBarrage';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityBlessing: void;
  }
}

const DOT = 'lyFestivalActivityMain_lyFestivalActivityBlessing';
const MOST_WIDTH = 560;
const OWN_PAPER = 2;

/** The wall of blessings. What players write drifts across the street on strips of paper. */
export class LyFestivalActivityBlessing extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  input!: EditBox;
  /** Holds the strips. */
  sky!: Node;
  strip!: PrefabElement;

  private readonly pool = new NodePool(() => instantiate(this.strip));
  private list: string[] = [];
  private index = 0;
  private isRunning = false;
  private isSent = false;
  private own = '';

  override init(): void {
    this.input.placeholder = gutil_char('LYFESTIVALACTIVITY_3');
    this.input.maxLength = this.limits[1];
    fill(this, { btnSend: () => this.send() });
    redPointMgr.setRedPointNode(DOT, part(this, 'btnSend'));
    this.on(FestivalActivityBarrageEvent.BARRAGE, ({ list }) => {
      if (!list?.length) return;
      this.list = list;
      this.run();
    });
    this.on(FestivalActivityAlertEvent.GET_ALERT_STATUS, ({ alertId, reward }) => {
      if (alertId === this.alertId) this.hang(reward ?? []);
    });
    this.on(TemplateActivityEvent.CHANGE_INFO, this.readRecord);
    this.readRecord();
    gnet.query(FestivalActivityBarrageProto.BARRAGE, {});
  }

  private get alertId(): number {
    return alertIdOf(FestivalSub.BLESSING);
  }

  /** The record may arrive later than the screen. */
  private readRecord(): void {
    const record = festivalInfo().alerts?.find(({ alertId }) => alertId === this.alertId);
    this.own = record?.content || this.own;
    this.isSent = !FestivalActivityAlert.instance.isShowPopWindow(FestivalSub.BLESSING);
    this.drawState();
  }

  private get limits(): [kept: number, characters: number] {
    return gxls.getter.getGreatFestiBase().barrageNum[0]!;
  }

  private drawState(): void {
    const prizes = alertRowOf(FestivalSub.BLESSING)?.encourageNormal ?? [];
    part(this, 'goods', GoodsRowView).show(prizes, { received: this.isSent });
    this.input.editable = !this.isSent;
    if (this.isSent) this.input.text = this.own;
    const hangs = this.isSent && !!this.own;
    fill(this, { btnSend: !this.isSent, sent: hangs, ownPaper: hangs });
  }

  private send(): void {
    const { text: content } = this.input;
    if (!content.trim()) return gui.tidTip('LYFESTIVALACTIVITY_4');
    if (this.isWaiting || !sensitiveWordsCheck(content)) return;
    this.waitFor(gnet.request(FestivalActivityAlertProto.GET_ALERT_STATUS, { alertId: this.alertId, content }));
  }

  private hang(reward: RewardItem[]): void {
    this.isSent = true;
    this.own = this.input.text.trim();
    this.drawState();
    this.list = [this.own, ...this.list].slice(0, this.limits[0]);
    // The player sees it at once; the others go on after the strip that came last.
    if (this.isRunning) {
      this.index++;
      this.addStrip(this.own);
    } else this.run();
    if (reward.length) showRewardsByLY(reward);
    redPointMgr.refresh(DOT);
  }

  // --- The strips

  private run(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.addStrip();
    this.schedule(() => this.addStrip(), this.pace[1]);
  }

  private get pace(): [crossing: number, pause: number] {
    return gxls.getter.getGreatFestiBase().barrageMove[0]!;
  }

  private nextText(): string {
    if (this.index >= this.list.length) this.index = 0;
    return this.list[this.index++]!;
  }

  private addStrip(msg = this.nextText()): void {
    const node = this.pool.take();
    this.sky.addChild(node);
    const strip = part(node, '.', PfBarrage);
    const type = msg === this.own ? OWN_PAPER : this.index % OWN_PAPER;
    strip.init({ type, msg, moveTime: this.pace[0], maxWidth: MOST_WIDTH, finishCb: () => this.pool.give(node) });
    strip.moveToRight();
  }

  override onRemove(): void {
    this.pool.clear();
  }
}
