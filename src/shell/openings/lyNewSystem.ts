/*
 * Shows one unlocked feature at a time and steps through the queue in `systemOpenMgr.needOpenIds`.
 * Showing a feature reports it to the server, restarts the entrance and takes the id out of the
 * queue. A tap therefore finds the next feature at the front, or closes the banner when the queue
 * is empty.
 */
import { EXlsName, getTxt, gnet, gui, gxls } from '@/game';
import { ETw, type Label, part, type Skeleton, Sprite, tween, UIBase, UIType } from '@/ui';
import { Button } from '@/engine/widgets/button';
import { SystempOpenProto } from './openingEvents';
import { systemOpenMgr } from './systemOpenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** A row of FUNCTION_OPEN. */
    lyNewSystem: number;
  }
}

/** The banner that announces newly unlocked features. A tap shows the next one. */
export class LyNewSystem extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  icon!: Sprite;
  systemName!: Label;
  desc!: Label;
  spTitlle!: Skeleton;
  spContent!: Skeleton;
  spSparkle!: Skeleton;
  /** The atlas of the feature icons. */
  spriteAtlas = '';

  override init(id: number): void {
    // Registered before the first entrance, which looks up a `Button` on this node; the prefab
    // declares none.
    gui.onclick(this.node, () => this.next(), false);
    this.showSystem(id);
  }

  override reset(id: number): void {
    this.showSystem(id);
  }

  /** Ends the announcements, for developers. */
  override setValue({ endShow }: { endShow?: boolean }): void {
    if (!endShow) return;
    systemOpenMgr.endShow();
    // Closes directly instead of through `next`, since the queue still holds its ids until the
    // server has answered.
    gui.closeLayer(this.node);
  }

  /**
   * With a queue of [1, 2], showing 1 leaves [2]. The first tap shows 2 and leaves [], and the
   * second tap closes the banner.
   */
  private next(): void {
    const [id] = systemOpenMgr.needOpenIds;
    if (id) this.showSystem(id);
    else gui.closeLayer(this.node);
  }

  private showSystem(id: number): void {
    // Sent when the feature appears, so it counts as announced even if the player never taps.
    gnet.send(SystempOpenProto.RECORD_FUN_COPEN, { ids: [id] }, false, true);
    this.playEntrance();
    const row = gxls.getter.getByIdAndName(EXlsName.FUNCTION_OPEN, id);
    if (!row) return;
    // Updates the queue without waiting for the server's answer; otherwise an early tap would show
    // the same feature again.
    systemOpenMgr.recordFuncId(id);
    this.systemName.text = getTxt(EXlsName.TXT_DESC, row.txtDesc);
    this.desc.text = getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc');
    this.icon.frame = `${this.spriteAtlas}:${row.icon}`;
  }

  /** Taps are accepted again once the icon has settled. */
  private playEntrance(): void {
    const button = this.node.getComponent(Button)!;
    const frame = part(this, 'kuang/iconNode');
    button.interactable = false;
    this.spTitlle.play('chuxian|xunhuan');
    this.spContent.play('chuxian|xunhuan');
    this.spSparkle.play('animation');
    // The icon grows from 0.2 past its full size to 1.2, then settles at 1.
    frame.scale = 0.2;
    tween(frame).to(0.2, { scale: 1.2 }, { easing: 'sineIn' }).to(0.2, { scale: 1 }, { easing: 'sineIn' }).start();
    ETw.fadeTo(frame, 0.7, 1, 255)
      ?.call(() => (button.interactable = true))
      .start();
  }
}
