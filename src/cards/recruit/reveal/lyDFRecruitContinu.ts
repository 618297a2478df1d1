import { direction } from '@/engine/math';
import { gui } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { copyNode, fill, type Layers, type Node, part, Skeleton, tween, UIBase, UIType } from '@/ui';
import type { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { type CardEntry, hueOf, qualityOf, resolveCard } from './drawnCard';
import { SUMMONING_LOOKS } from './summoningLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `selectIdx` is the pool's tab; an energy draw has none. `cb` runs once, when the summoning ends. */
    lyDFRecruitContinu: { selectIdx?: number; cardList: readonly CardEntry[]; cb?: () => void };
  }
}

/** One for each card, the best last. The delays are in frames of a thirtieth of a second. */
const TRAILS: readonly [delay: number, x: number, y: number, scale: number][] = [
  [0, 200, 240, 1], [2, -150, 350, 0.9], [5, -180, 140, 0.6], [5, 10, 100, 1.1], [5, 160, 0, 1],
  [8, 50, 130, 0.8], [10, 10, 180, 0.9], [13, -30, 450, 1], [13, 170, -20, 1], [15, 200, 240, 1],
]; // prettier-ignore
/** The trails of this quality and above fall slowly. */
const SLOW_QUALITY = 4;
const GATHER_SECONDS = 1.1;
const animationTime = 1.5;
const animationTime2 = 2.1;

/** The summoning circle. The player turns its dial, and the drawn cards fall as trails in their qualities' colours. */
export class LyDFRecruitContinu extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  sp1!: Skeleton;
  sp2!: Skeleton;
  skelPrepare!: Skeleton;
  skelBao!: Skeleton;
  skelTuo!: Node;
  qiuSkeleton!: Skeleton;
  screenSkeleton!: Skeleton;
  effectSkeleton!: Skeleton;
  dial!: Node;
  whitePlane!: Node;
  renWu!: Node;
  clickAudio!: EEffectAudioSource;
  turnAudio!: EEffectAudioSource;

  private _cb: (() => void) | undefined;
  private _qualityList: number[] = [];
  private _isEnergy = false;
  private _hasBegun = false;
  /** Whether a tap ends the summoning. */
  private _callParmEnabled = false;

  override init({ selectIdx, cardList, cb }: Layers['lyDFRecruitContinu']): void {
    this._cb = cb;
    this._isEnergy = selectIdx === undefined;
    const cards = cardList.flatMap((entry) => resolveCard(entry) ?? []);
    this._qualityList = cards.map(qualityOf).sort((a, b) => a - b);

    const { orb, backdrop, top, color } = SUMMONING_LOOKS[selectIdx ?? 2] ?? SUMMONING_LOOKS[0];
    this.qiuSkeleton.path = orb;
    this.screenSkeleton.path = this.skelPrepare.path = backdrop;
    this.effectSkeleton.path = top;
    fill(this, { btnSkip: () => this.callParm(), tint: { color }, panel1: { color }, panel2: { color } });

    this.dial.on('touch-move', ({ start, location }) => {
      const angle = direction(start, location) + 90;
      part(this, 'panel1').angle = angle;
      part(this, 'panel2').angle = -angle;
    });
    this.dial.on('touch-end', this.begin, this);
    this.dial.on('touch-cancel', this.begin, this);
    // Loaded now, the next layers follow the final flash without a gap.
    for (const name of ['lyDFRecruitLiHui', 'lyDFRecruitAction'])
      this.load(`prefab/layer/${name}`, 'prefab', null, () => {});
    this.skelPrepare.play('chuxian', false, () => this.showDial());
  }

  private showDial(): void {
    this.dial.active = true;
    this.skelPrepare.play('xunhuan', true);
    gui.onclick(part(this, 'touch'), () => this.begin(), false);
    tellGuide('lyDFRecruitContinu');
  }

  private begin(): void {
    if (this._callParmEnabled) return this.callParm();
    if (this._hasBegun) return;
    this._hasBegun = true;
    this.dial.active = this.skelPrepare.node.active = false;
    this.clickAudio.play();
    this.turnAudio.play();
    this.sp1.node.active = true;
    if (this._isEnergy) this.clickHandler();
    else this.burst();
  }

  private burst(): void {
    const { sp1, skelBao } = this;
    sp1.play('baoguang', true);
    skelBao.node.active = true;
    skelBao.play('animation', false, () => (skelBao.node.active = false));
    this.scheduleOnce(() => {
      sp1.onEvent = (event) => {
        if (event === 'fire') this.dropTrails();
      };
      sp1.speed = 2;
      sp1.play('chuxian', false, () => {
        sp1.speed = 0.8;
        sp1.play('chuxianbaoguang', false, () => this.callParm());
      });
    }, GATHER_SECONDS);
  }

  private dropTrails(): void {
    this.sp1.speed = this._qualityList.some((quality) => quality >= SLOW_QUALITY) ? 1 : 2;
    this._qualityList.slice(-TRAILS.length).forEach((quality, index) => {
      const [delay, x, y, scale] = TRAILS[index]!;
      this.scheduleOnce(() => {
        const trail = copyNode(this.skelTuo);
        this.skelTuo.parent!.addChild(trail);
        trail.setPosition(x, y);
        trail.scale = scale;
        trail.active = true;
        const skeleton = part(trail, '.', Skeleton);
        skeleton.speed = quality >= SLOW_QUALITY ? 0.5 : 2;
        skeleton.play(hueOf(quality), false, () => trail.destroy());
      }, delay / 30);
    });
  }

  /** The summoning of an energy draw: a flash opens the orb's hall, and the view moves past the summoner into the light. */
  private clickHandler(): void {
    this.sp1.play('baoguang');
    this.sp2.node.active = true;
    this.sp2.play('animation');
    const enterHall = () => {
      fill(this, { dialPlane: false, actionPlane: true });
      this._callParmEnabled = true;
    };
    const approach = () => tween(this.renWu).to(animationTime2, { scale: 1.5, y: -900 }, { easing: 'sineIn' }).start();
    tween(this.whitePlane)
      .delay(animationTime - 0.2)
      .to(0.2, { opacity: 255 }, { easing: 'sineIn' })
      .call(enterHall)
      .to(0.3, { opacity: 0 })
      .call(approach)
      .delay(animationTime2 - 0.5)
      .to(0.8, { opacity: 255 }, { easing: 'sineIn' })
      .call(() => this.callParm())
      .start();
  }

  private callParm(): void {
    const cb = this._cb;
    this._cb = undefined;
    cb?.();
    gui.closeLayer(this);
  }
}
