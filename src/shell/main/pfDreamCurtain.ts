import { EMgr, gmgr, gui, sprintf_g } from '@/game';
import { type Skeleton, type Sprite, tween, UIBase } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { assets, type Kind } from '@/engine/assets/assets';
import { userMgr } from '@/player/userMgr';
import type { PfLoadingBar } from '@/startup/bars/pfLoadingBar';
import { StallWatch } from '@/startup/bars/stallWatch';
import { portraitOf } from '@/startup/create/portrait';
import { restartOffer } from '@/startup/restartGame';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';

/** The part of the bar for the downloads. */
const DOWNLOAD_SHARE = 0.85;
const FADE_TIME = 0.4;
/** The longest time in seconds between the end of the story's first step and the tab that the next one opens. */
const PATIENCE = 5;

/** Covers the main screen, and then the battle with which the story begins, until that has loaded. */
export class PfDreamCurtain extends UIBase {
  portrait!: Sprite;
  circle!: Skeleton;
  summit!: Skeleton;
  bar!: PfLoadingBar;
  /** The main screen needn't be covered any longer. */
  onUncover = (): void => {};

  private stallWatch!: StallWatch;
  private isReady = false;
  private isLost = false;
  /** Seconds since the dream was skipped. */
  private awakeFor = 0;

  override onInit(): void {
    this.showPicture();
    this.stallWatch = new StallWatch(this.bar);
    this.bar.awake(0.1);
    // The bar tells that something loads, and the player may skip the dream meanwhile.
    this.on(LayerStackEvent.UI_PRE_OPEN, () => gui.loading(false));
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => void (name === 'lyFight' && this.coverBattle()));
    this.on(FightEvent.FIGHT_READY, this.showBattle);
    void import('@/startup/film/prefetchStory').then(
      ({ firstFightAssets }) => this.isValid && this.fetch(firstFightAssets().needed),
      () => {},
    );
  }

  /** Shows the last scene's picture, since another one would have to wait for the connection. */
  private showPicture(): void {
    const portrait = portraitOf(userMgr.getUserDataByKey('gender'));
    const isNew = !!assets.get(portrait, 'frame');
    this.circle.node.active = isNew;
    if (isNew) {
      this.portrait.frame = portrait;
      this.circle.play('animation_loop', true);
    } else this.summit.path = 'spine/startup/summit';
  }

  override onRemove(): void {
    this.stallWatch.check(false);
  }

  /** Requests everything at once, before the main screen's first tab needs the connection, and keeps it for the battle. */
  private fetch(needed: readonly { url: string; kind: Kind }[]): void {
    const all = [{ url: 'prefab/layer/lyFight', kind: 'prefab' as const }, ...needed];
    let done = 0;
    for (const { url, kind } of all) {
      this.load(url, kind, null, () => {
        this.bar.extra(++done / all.length, DOWNLOAD_SHARE);
        this.bar.string = sprintf_g('SCUPDATE_11', done, all.length);
      });
    }
  }

  /** The battle's screen lies above the main screen, and is empty at first. */
  private coverBattle(): void {
    const battle = gui.getLayer('lyFight');
    if (!battle || this.node.parent === battle) return;
    battle.addChild(this.node);
    this.onUncover();
  }

  private showBattle(): void {
    this.coverBattle();
    this.isReady = true;
    tween(this.node)
      .to(FADE_TIME, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }

  override update(dt: number): void {
    this.bar.walk(dt);
    const isDreaming = !!gmgr.get(EMgr.GUIDE)?.isDreamNext;
    this.stallWatch.check(isDreaming && !this.isReady);
    this.awakeFor = isDreaming ? 0 : this.awakeFor + dt;
    if (this.awakeFor >= PATIENCE) this.onUncover();
    // Nothing requests the battle's screen again.
    const isLost = isDreaming && !!gmgr.get(EMgr.FIGHT)?.fighting && !gui.getLayer('lyFight') && !gui.getLoadingCount();
    if (isLost && !this.isLost) restartOffer.open();
    this.isLost = isLost;
  }
}
