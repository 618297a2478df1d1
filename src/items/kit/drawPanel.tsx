import type { Goods } from '@/config/tables';
import { gd } from '@/core/data/gd';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { gui } from '@/ui/frame/gui';
import { Badge, CheckBox, ink, Note, type Place, Rich, size } from '@/ui/kit';
import { input } from '@/engine/input/input';
import { gotoItemSource } from '../cells/showItemDetail';
import { CostButton, CostButtonView } from './costButton';

export type DrawCount = 1 | 10;

export interface DrawOffer {
  /** The costs of one draw and of ten. */
  single: readonly Goods[];
  ten: readonly Goods[];
  /** Rich text such as "Free: 1". With it the single draw costs nothing. */
  free?: string;
  /** Rich text above the buttons, such as the draws left until a guarantee. */
  note?: string;
  /** Sends the draw. The panel ignores taps until the returned request ends, whether it succeeds, is refused or is lost. */
  onDraw: (count: DrawCount) => PendingRequest | void;
  /** Called instead when the player can't pay, for example to offer a top-up. By default the item's sources open. */
  onShort?: (count: DrawCount, missing: { id: number; num: number }) => void;
}

export class DrawPanelView extends UIComponentBase {
  one!: CostButtonView;
  ten!: CostButtonView;
  free!: Label;
  note!: Label;
  btnSkip!: Node;
  /** The key under which the player's "skip animation" choice is stored. */
  skipKey = '';

  get skipsAnimation(): boolean {
    return !!this.skipKey && gd.user.get<boolean>(this.skipKey, false);
  }
  set skipsAnimation(value: boolean) {
    if (!this.skipKey) return;
    gd.user.set(this.skipKey, value);
    this._showSkip();
  }

  show({ single, ten, free = '', note = '', onDraw, onShort }: DrawOffer): void {
    const offer = (button: CostButtonView, count: DrawCount, costs: readonly Goods[]) =>
      button.show({
        costs,
        onPay: () => this.run(() => onDraw(count)),
        onShort: (missing) => {
          if (this.isWaiting) return;
          if (onShort) onShort(count, missing);
          else gotoItemSource(missing);
        },
      });
    offer(this.one, 1, free ? [] : single);
    offer(this.ten, 10, ten);
    this.free.text = free;
    this.free.node.parent!.active = !!free;
    this.note.text = note;
    this._showSkip();
    const flip = () => {
      input.cover();
      this.skipsAnimation = !this.skipsAnimation;
    };
    gui.onclick(this.btnSkip, flip, false);
  }

  /** Sends a draw unless the panel is busy. Call it for a draw that starts elsewhere, such as in a confirmation. */
  run(send: () => PendingRequest | void): void {
    if (this.isWaiting) return;
    this.keepWaiting();
    this.waitFor(send() ?? undefined);
  }

  private _showSkip(): void {
    this.btnSkip.find('box/tick')!.active = this.skipsAnimation;
  }
}

interface DrawPanelProps extends Place {
  /** Text keys of the two buttons. */
  oneTid?: string;
  tenTid?: string;
  /** With a storage key the panel has a "skip animation" switch. */
  skipKey?: string;
}

/** The buttons for one draw and for ten, with their costs; `DrawPanelView.show` fills it. */
export const DrawPanel = ({ oneTid = 'KIT_DRAW_ONE', tenTid = 'KIT_DRAW_TEN', skipKey, ...place }: DrawPanelProps) => (
  <node name="draw" width={672} height={260} {...place}>
    <Sprite frame="ui:panel" />
    <DrawPanelView
      one={ref('./one', CostButtonView)}
      ten={ref('./ten', CostButtonView)}
      free={ref('./free/txt', Label)}
      note={ref('./note', Label)}
      btnSkip={ref('./btnSkip')}
      skipKey={skipKey}
    />
    <Rich name="note" size={24} y={92} width={620} height={40} />
    <CostButton name="one" tid={oneTid} metal="jade" x={-160} y={skipKey ? 2 : -20} />
    <CostButton name="ten" tid={tenTid} x={160} y={skipKey ? 2 : -20} />
    <node name="free" x={-160} y={skipKey ? 42 : 20} active={false}>
      <Rich name="txt" size={24} color={ink.good} width={280} height={36} />
      <Badge x={118} y={-38} />
    </node>
    <node name="btnSkip" y={-94} height={56} active={!!skipKey}>
      <Layout spacingX={10} />
      <CheckBox mark="tick" width={32} />
      <Note tid="KIT_SKIP_ANIMATION" size={size.small} />
    </node>
  </node>
);
