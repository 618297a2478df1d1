import { assets, type Kind } from '@/engine/assets/assets';
import { hasPrefab } from '@/engine/assets/prefabs';
import { game } from '@/engine/game';
import { freeBackButton } from '@/engine/input/backButton';
import { input, type KeyPress } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { EditBox } from '@/engine/widgets/editBox';
import { commonAssetLoader, OVERLAYS } from './commonAssetLoader';
import { gaudio } from '@/core/audio/gaudio';
import { gd } from '@/core/data/gd';
import { UIEvent } from '@/core/events/uiEvent';
import { hasDevTools } from '@/core/start/debugMode';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';
import { leaveTop } from '../press/leaveTop';
import { AlertStackHelper } from '../stacks/alertStack';
import { LayerStack } from '../stacks/layerStack';

/** A widget for `gui.build`, and the path of its prefab. */
export interface BuilderInfo {
  key: string;
  source: string;
}

type Prefabs = Pick<CommonUI, 'alertPrefab' | 'loadingPrefab' | 'pfMarquee' | 'tipsPrefab' | 'builderInfos'>;

/**
 * The persistent root above the scenes. It holds the panels for layers, alerts, overlays, tips and the loading view.
 */
export class CommonUI extends UIBase {
  panelUI: Node | null = null;
  panelAudio: Node | null = null;
  panelLoading: Node | null = null;
  panelMarquee: Node | null = null;
  panelTips: Node | null = null;
  /** The panel for the overlays that show while the player is in the game. */
  panelCommon: Node | null = null;
  alertPrefab = '';
  loadingPrefab = '';
  pfMarquee = '';
  tipsPrefab = '';
  builderInfos: BuilderInfo[] = [];

  private readonly _commonStack = new LayerStack('COMMONUI');
  private lastFrameTs = Infinity;
  /** The part of a millisecond that has passed but isn't on the clock yet. */
  private restMs = 0;
  /** Dims what lies under the top layer. */
  private mask: Node | undefined;

  /** Loads the widget prefabs together with this one, so that they are ready in `onLoad`. */
  static needs({
    alertPrefab,
    loadingPrefab,
    pfMarquee,
    tipsPrefab,
    builderInfos = [],
  }: Partial<Prefabs>): [string, Kind][] {
    const paths = [alertPrefab, loadingPrefab, pfMarquee, tipsPrefab, ...builderInfos.map(({ source }) => source)];
    return paths.filter((path) => path !== undefined && hasPrefab(path)).map((path) => [path!, 'prefab']);
  }

  override onInit(): void {
    const { panelUI, panelLoading, panelAudio, panelCommon } = this;
    const alerts = assets.get(this.alertPrefab, 'prefab');
    const loading = assets.get(this.loadingPrefab, 'prefab');
    this.mask = panelUI?.children[0];
    if (panelUI && alerts) gui.setUIInfo(panelUI, { assets: alerts, helper: new AlertStackHelper() }, this.mask);
    if (panelLoading && loading) gui.setLoadingInfo(panelLoading, loading);
    gui.builderInfo(this.widgets());
    if (panelAudio) gaudio.setInfo(panelAudio);
    if (panelCommon) this._commonStack.setInfo(panelCommon);
    this.schedule(this.loadCommonAssets, 0.1);
    this.on(UIEvent.GLOBAL_MSG_STATE, this.showOverlays, -1);
    game.on('time-skipped', this.skipTime, this);
    input.on('key-down', this.onKey, this);
    input.on('back', this.onBack, this);
  }

  private onKey({ key }: KeyPress): void {
    if (key === 'Escape' && this.panelUI) leaveTop(this.panelUI, this.mask);
  }

  private onBack(): void {
    // As a tap beside the text box does, this only ends the typing, and the dialog keeps what was typed.
    if (EditBox.active) return EditBox.active.blur();
    if (!this.panelUI || leaveTop(this.panelUI, this.mask)) return;
    gui.tidTip('BACK_AGAIN');
    freeBackButton();
  }

  override onRemove(): void {
    input.off('back', this.onBack, this);
    input.off('key-down', this.onKey, this);
    game.off('time-skipped', this.skipTime, this);
  }

  private widgets(): Record<string, PrefabElement> {
    const known = this.builderInfos.map(({ key, source }) => [key, assets.get(source, 'prefab')] as const);
    return Object.fromEntries(known.filter((entry): entry is [string, PrefabElement] => !!entry[0] && !!entry[1]));
  }

  private loadCommonAssets(): void {
    commonAssetLoader.check();
    if (commonAssetLoader.finished) this.unschedule(this.loadCommonAssets);
  }

  override start(): void {
    this.put(this.pfMarquee, this.panelMarquee);
    this.put(this.tipsPrefab, this.panelTips);
  }

  private put(path: string, panel: Node | null): void {
    const prefab = hasPrefab(path) && assets.get(path, 'prefab');
    if (prefab) panel?.addChild(instantiate(prefab));
  }

  /** Advances the server clock by frame time between timestamps from the server. */
  override update(dt: number): void {
    const passed = dt * 1000 + this.restMs;
    this.restMs = passed % 1;
    gd.sysTs += Math.floor(passed);
    this.lastFrameTs = gd.sysTs;
  }

  /** A reply received during the pause has already advanced the clock by part of the time. */
  private skipTime(seconds: number): void {
    const caughtUp = Math.max(0, gd.sysTs - this.lastFrameTs);
    gd.sysTs += Math.max(0, Math.round(seconds * 1000) - caughtUp);
  }

  private showOverlays(mayShow: boolean): void {
    if (!mayShow) return this._commonStack.close('all');
    for (const name of OVERLAYS.filter(hasPrefab)) this._commonStack.open(name, {});
    if (hasDevTools()) this._commonStack.open('lyDebugBoardBtn');
  }
}
