import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';

export interface TurnParams {
  botoomCurIdx?: number;
  [more: string]: unknown;
}

/** A panel of a `PfTurnLayer`. */
interface Panel extends UIBase {
  /** Called when the panel is shown again. */
  setInitAll?(data: unknown): void;
}

/** The help text ids of the first panel and of all others. */
const HELP = [27, 30];

/** A layer that brings its own row of buttons, each with a panel. Layers without a row of their own are a `TapLayer`. */
export class PfTurnLayer extends UIBase {
  btnBack: Node | null = null;
  btnHelp: Node | null = null;
  /** Holds the buttons; the child "select" of the current one is shown. */
  btnLayout: Node | null = null;
  /** The highlight behind the current button. */
  btnShine: Node | null = null;
  /** The lines between the buttons, beside the current one and elsewhere. */
  lineParent: Node | null = null;
  lineSpriteFrames: FrameAddress[] = [];
  panleParent: Node | null = null;

  botoomCurIdx = -1;
  /** The prefab of each button's panel. */
  pfListName: string[] = [];
  pfTurnParm: TurnParams = {};

  private readonly _panels = new Map<string, Panel>();
  private readonly _prefabs = new Map<string, PrefabElement>();
  /** The parameters for panels that are still loading. */
  private readonly _loading = new Map<string, unknown>();

  /** A layer overrides this to register its panels and open the first. */
  protected selfInit(_params: TurnParams): void {}

  override init(params: TurnParams = {}): void {
    this.botoomCurIdx = params.botoomCurIdx ?? 0;
    this.pfTurnParm = params;
    gui.onclick(this.btnBack, () => gui.closeLayer(this), true);
    gui.onclick(this.btnHelp, () => gui.openLayer('lyHelp', { id: HELP[this.botoomCurIdx ? 1 : 0]! }), true);
    this.btnLayout?.children.forEach((button, index) => gui.onclick(button, () => this.openPanle(index), true));
    this.selfInit(params);
  }

  openPanle(index: number, data?: unknown): void {
    this.showButton(this.botoomCurIdx, false);
    const before = this._panels.get(this.pfListName[this.botoomCurIdx] ?? '');
    if (before) before.node.active = false;
    this.botoomCurIdx = index;
    this.showButton(index, true);
    this.showLines(index);

    const name = this.pfListName[index];
    const panel = name && this._panels.get(name);
    if (panel) {
      panel.node.active = true;
      panel.setInitAll?.(data);
    } else if (name) this.initContent(name, data);
  }

  private showButton(index: number, isCurrent: boolean): void {
    const button = this.btnLayout?.children[index];
    const mark = button?.childByName('select');
    if (mark) mark.active = isCurrent;
    if (!isCurrent || !button || !this.btnShine) return;
    button.addChild(this.btnShine, 0);
    this.btnShine.setPosition(-2, -4);
  }

  private showLines(index: number): void {
    this.lineParent?.children.forEach((line, at) => {
      const sprite = line.getComponent(Sprite);
      if (sprite) sprite.frame = this.lineSpriteFrames[at === index || at === index + 1 ? 0 : 1] ?? null;
    });
  }

  private initContent(name: string, data: unknown): void {
    const prefab = this._prefabs.get(name);
    if (!prefab) {
      this.loadPf(name, data);
      return;
    }
    const node = instantiate(prefab);
    node.name = name;
    this.panleParent?.addChild(node);
    const panel: Panel | null = node.getComponent(UIBase);
    if (!panel) return;
    this._panels.set(name, panel);
    panel.init(data ?? {});
  }

  private loadPf(name: string, data: unknown): void {
    const isOnItsWay = this._loading.has(name);
    this._loading.set(name, data);
    if (isOnItsWay) return;
    this.load(`prefab/node/${name}`, 'prefab', null, (error, prefab) => {
      const given = this._loading.get(name);
      this._loading.delete(name);
      if (!prefab) {
        console.error('[pfTurnLayer]', error);
        return;
      }
      this._prefabs.set(name, prefab);
      // The player may have switched to another panel during the load.
      if (this.pfListName[this.botoomCurIdx] === name) this.initContent(name, given);
    });
  }
}
