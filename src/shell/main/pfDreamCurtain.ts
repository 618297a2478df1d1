import { EMgr, gmgr, gui, sprintf_g } from '@/game';
import { type Skeleton, type Sprite, tween, UIBase } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { assets, type Kind } from '@/engine/assets/assets';
import { retryLater } from '@/engine/assets/files';
import { userMgr } from '@/player/userMgr';
import type { PfLoadingBar } from '@/startup/bars/pfLoadingBar';
import { StallWatch } from '@/startup/bars/stallWatch';
import { portraitOf } from '@/startup/create/portrait';
import { restartOffer } from '@/startup/restartGame';

/** The part of the bar for the downloads. */
const DOWNLOAD_SHARE = 0.85;
const FADE_TIME = 0.4;

/** Covers the main screen, and then the battle with which the story begins, until that has loaded. */
export class PfDreamCurtain extends UIBase {
  portrait!: Sprite;
  circle!: Skeleton;
  summit!: Skeleton;
  bar!: PfLoadingBar;
  /** Called in each frame in which the player isn't dreaming, because he has skipped the battle or it can't be loaded. */
  onAwake = (): void => {};

  private stallWatch!: StallWatch;

  override onInit(): void {
    this.showPicture();
    this.stallWatch = new StallWatch(this.bar);
    this.bar.awake(0.1);
    this.on(FightEvent.FIGHT_READY, this.fadeOut);
    void import('@/startup/film/prefetchStory').then(
      ({ firstFightAssets }) => this.isValid && this.fetch(firstFightAssets().needed),
      () => this.isValid && restartOffer.open(),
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

  /** Requests everything at once, before the main screen's first tab needs the connection, and keeps it for the battle. */
  private fetch(needed: readonly { url: string; kind: Kind }[]): void {
    const all = [{ url: 'prefab/layer/lyFight', kind: 'prefab' as const }, ...needed];
    let done = 0;
    const fetchOne = (url: string, kind: Kind) =>
      this.load(url, kind, null, (error) => {
        retryLater(error, () => this.isValid && fetchOne(url, kind));
        // The battle begins without a lost picture, but nothing requests its screen again.
        if (error) return void (kind === 'prefab' && restartOffer.open());
        this.bar.extra(++done / all.length, DOWNLOAD_SHARE);
        this.bar.string = sprintf_g('SCUPDATE_11', done, all.length);
      });
    for (const { url, kind } of all) fetchOne(url, kind);
  }

  private fadeOut(): void {
    tween(this.node)
      .to(FADE_TIME, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }

  override update(dt: number): void {
    this.bar.walk(dt);
    const isDreaming = !!gmgr.get(EMgr.GUIDE)?.isDreaming;
    this.stallWatch.check(isDreaming);
    if (!isDreaming) return this.onAwake();
    // The bar shows that something loads, and the loading view would keep the player from skipping the battle.
    gui.loading(false);
  }

  override onRemove(): void {
    restartOffer.close();
  }
}
