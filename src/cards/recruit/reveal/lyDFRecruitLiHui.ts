/*
 * Shows a queue of cards on a full screen, one for each tap, then runs the waiting callbacks and
 * closes. init and reset both feed the queue, showCard takes one card from it, and fillCard and
 * playAction set the same nodes anew for that card. playAction locks the tap until the stars have
 * landed, and allowNext opens it again. The skip button, an empty queue and a tap after the last
 * card all end in finish.
 */
import { EXlsName, gaudio, getTxt, gui } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, type Layers, type Node, part, Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { ECardSpineUrl, resourceUrl } from '@/core/constants/assetNames';
import { type EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import { smCardPublicAsset } from '../../art/smCardPublicAsset';
import { cardNameOf, cardRowOf, smCreatCardDataById } from '../../cardValues';
import { starTier } from '../../cells/starRow';
import type { FigureView } from '../../kit';
import { type CardEntry, type DrawnCard, resolveCard } from './drawnCard';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The cards appear from the end of the list. `cb` runs after the last one. */
    lyDFRecruitLiHui: { cardList?: readonly CardEntry[]; firstCards?: readonly (number | string)[]; cb?: () => void };
  }
}

/** The light behind a card, by its quality from 1. */
const LIGHTS = ['#7fb6f0', '#b98cf0', '#f6b45a', '#ff7a5c'];
const SLIDE = { easing: 'cubicIn' } as const;
/**
 * Seconds from a card's arrival until a star lights: slot 0 at 0.65, slot 4 at 1.25.
 */
const starTime = (slot: number) => 0.5 + 0.15 * (slot + 1);

/** Presents cards one at a time, each with its full figure, name, stars and skills. */
export class LyDFRecruitLiHui extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  liHui!: FigureView;
  starParent!: Node;
  fanfare!: EEffectAudioSource;

  private _showList: DrawnCard[] = [];
  private _firstCards: number[] = [];
  private _callbacks: (() => void)[] = [];
  private _canNext = false;

  override init(parameters: Layers['lyDFRecruitLiHui']): void {
    this.reset(parameters);
    fill(this, { btnSkip: () => this.finish() });
    gui.onclick(part(this, 'bgNode'), () => void (this._canNext && this.showCard()), false);
    if (this._showList.length) this.showCard();
    else this.scheduleOnce(this.finish);
  }

  /** Cards that arrive during the show join its end. */
  override reset({ cardList = [], firstCards = [], cb }: Layers['lyDFRecruitLiHui']): void {
    // showCard pops from the end, so new cards go in at the front to be shown last. Entries that
    // resolve to nothing are dropped.
    this._showList.unshift(...cardList.flatMap((entry) => resolveCard(entry) ?? []));
    // Ids may come as strings, and includes compares strictly, so '7' would not match card 7
    // without this.
    this._firstCards.push(...firstCards.map(Number));
    if (cb) this._callbacks.push(cb);
  }

  override onClose(): void {
    gaudio.stopEffect(EffectPipe.ONE);
  }

  private showCard(): void {
    const card = this._showList.pop();
    if (!card) return this.finish();
    this.fillCard(card);
    this.playAction(card);
  }

  private finish(): void {
    // splice empties the list before the calls, so a second finish can't run a callback twice. The
    // callbacks come before the close, so a layer they open is requested while this one is still
    // up.
    for (const cb of this._callbacks.splice(0)) cb();
    gui.closeLayer(this);
  }

  private fillCard({ id }: DrawnCard): void {
    const { txtCard, cardCamp, career, quality, skillsIcon, cv1 } = cardRowOf(id)!;
    // Quality 1 takes the first colour; quality 5 finds none and falls back to the last.
    const color = LIGHTS[quality - 1] ?? LIGHTS.at(-1);
    fill(this, {
      heroName: cardNameOf(id),
      heroTitle: getTxt(EXlsName.TXT_CARD, txtCard, 'cardTitle'),
      type2: getTxt(EXlsName.TXT_CARD, txtCard, 'career2'),
      cardCapm: { frame: smCardPublicAsset.getCampIcon(cardCamp) },
      sCareer: { frame: smCardPublicAsset.getCareerTagIcon(career, 1) },
      campEffect: { color },
      rays: { color },
    });
    part(this, 'skillParetn').children.forEach((slot, index) => {
      // Slots 2 and 3 are '$lv' and '$star'; the others are numbered from 1, so slot 0 is 'lv-1'
      // and slot 4 'lv-5'.
      const typeStr = { 2: '$lv', 3: '$star' }[index] ?? `lv-${index + 1}`;
      const ext = { typeStr, opation: smCreatCardDataById(id) };
      const icon = skillsIcon[index];
      fill(slot, {
        '.': { show: !!icon, click: () => gui.openLayer('lySkillDetail', { id: 0, type: 3, ext }) },
        icon: { frame: icon ? `skill:${icon}` : null },
      });
    });
    this.liHui.show(id, { folder: ECardSpineUrl.BIG, onShown: () => this.slideIn('art', 100, -100) });
    if (cv1)
      smCardPublicAsset.getCardCV(resourceUrl.cv + cv1, (clip) => clip && gaudio.effect(EffectPipe.ONE, clip), this);
  }

  private playAction({ id, star }: DrawnCard): void {
    this._canNext = false;
    this.fanfare.play();
    part(this, 'arrival', Skeleton).play('animation');
    const flash = part(this, 'flash');
    flash.opacity = 255;
    tween(flash).to(0.6, { opacity: 0 }, { easing: 'quadOut' }).start();
    this.slideIn('skillNodes', 0, -100, 0.2);
    this.slideIn('newHeroTip', 0, 100, 0.2);
    fill(this, { newHeroTip2: this._firstCards.includes(id), tapOn: false });
    this.slideIn('newHeroTip2', 0, 0, 0.6);

    const { tier, lit } = starTier(star);
    const slots = this.starParent.children;
    // The slots may still hold the last card's stars, so each one is reset before its timer is
    // set.
    slots.forEach((slot, index) => {
      fill(slot, { '.': index < lit, light: false, icon: { frame: smCardPublicAsset.getStarIcon(0) } });
      if (index >= lit) return;
      this.scheduleOnce(() => {
        fill(slot, { light: true, icon: { frame: smCardPublicAsset.getStarIcon(tier) } });
        part(slot, 'light', Skeleton).play('animation');
      }, starTime(index));
    });
    // Counts one step past the last star: with five slots, taps work after 1.4 + 0.35 = 1.75 s,
    // when no star timer of this card is left to touch the next one.
    this.scheduleOnce(this.allowNext, starTime(slots.length) + 0.35);
  }

  private allowNext(): void {
    this._canNext = true;
    fill(this, { tapOn: true });
    tellGuide('lyDFRecruitLiHui');
  }

  /** Fades a part in while it moves from an offset to its parent's origin. */
  private slideIn(name: string, x: number, y: number, delay = 0): void {
    const node = part(this, name);
    // The node may still be moving for the last card. The opacity drops to 0 before the delay, so
    // the part stays hidden while it waits.
    stopTweens(node);
    node.setPosition(x, y);
    node.opacity = 0;
    tween(node).delay(delay).to(0.5, { x: 0, y: 0, opacity: 255 }, SLIDE).start();
  }
}
