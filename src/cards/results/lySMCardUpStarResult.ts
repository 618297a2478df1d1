/*
 * Fills the result layer for three kinds of upgrade and starts what comes after it. `init` stores
 * the type, switches the rows that belong to it, and then goes to the player's or the card's
 * branch; both end up in `initAttr`, which lists old and new values side by side. The stored type
 * is read again when a star is animated and when the layer closes, where a player's level leads on
 * to the queued offers and the guide.
 */
import { EAudio, EXlsName, gaudio, getTxt, gutil_char, gxls } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { AttrListView, fill, instantiate, type Layers, type Node, part, type Skeleton, tween, UIBase } from '@/ui';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { type GoodsList, GoodsRowView } from '@/items/kit';
import { ceMgr } from '@/player/ceMgr';
import { PfPlayerModelBig } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { UP_GRADE_UNLOCK_KEYS } from '@/player/userRecord';
import { cardRowOf } from '../cardValues';
import { smUpdateUIForStar } from '../cells';
import type { FigureView } from '../kit';
import { MAIN_ATTRS } from '../levelUp/attrSections';
import { improvedSkill } from '../skills/cardSkills';
import { setCardSkill } from '../skills/skillRow';
import type { SMCard } from '../store/smCard';
import { queueLevelUpFollowUps } from './levelUpFollowUps';
import { EUpGradeType } from './upGradeType';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The result of a player's level needs no cards. `returned` are the goods that came back from sacrificed cards. */
    lySMCardUpStarResult: {
      type: EUpGradeType;
      /**
       * A card result needs both cards: with either one missing, `init` skips the card's part
       * altogether.
       */
      oldCard?: SMCard;
      newCard?: SMCard;
      returned?: GoodsList;
    };
  }
}

const SOUND_CHANNEL = 1;
/**
 * Height that `extNode` gets for each line of the unlock list.
 */
const UNLOCK_LINE = 50;
/** When the new star sets out, and how long it flies. */
const STAR_DELAY = 0.4;
/**
 * The star lands 0.4 + 0.25 = 0.65 seconds after the tween starts, and the burst plays at that
 * moment.
 */
const STAR_FLIGHT = 0.25;

/**
 * Realms span ten levels: 11 to 20 give 1 and 21 gives 2, so the step from 20 to 21 enters a new
 * one.
 */
const realmOf = (level: number) => Math.floor((level - 1) / 10);

/** Before and after a new player level, a card's breakthrough or its new star. */
export class LySMCardUpStarResult extends UIBase {
  figure!: FigureView;
  strike!: Skeleton;

  private _type = EUpGradeType.USERLV;

  override init({ type, oldCard, newCard, returned = [] }: Layers['lySMCardUpStarResult']): void {
    // Must come before `showCard`, which reads the type to decide whether a star falls.
    this._type = type;
    fill(this, {
      'ribbon/title': gutil_char<string[]>('CARD_RESULT_TITLES')[type],
      stars: type === EUpGradeType.SMSTAR,
      levels: type !== EUpGradeType.SMSTAR,
      returned: returned.length > 0,
      pfPlayerModelBig: type === EUpGradeType.USERLV,
    });
    part(this, 'goods', GoodsRowView).show(returned);
    if (type === EUpGradeType.USERLV) this.showPlayer();
    else if (oldCard && newCard) this.showCard(oldCard, newCard);
    tellGuide(this.node.name);
  }

  override onDialogUiIn(): void {
    tellGuide(this.node.name);
  }

  override onClose(): void {
    if (this._type === EUpGradeType.USERLV) queueLevelUpFollowUps();
  }

  private showPlayer(): void {
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init();
    const { getter } = gxls;
    const { lv } = userMgr;
    // A last level of 0 or none counts as one below the present level, so level 12 is compared
    // with 11.
    const oldLv = userMgr.lastLv || lv - 1;
    const [old, now] = [oldLv, lv].map((level) => getter.getByIdAndName(EXlsName.ACTOR_LEVEL, level));
    // Without a row for the old level, or after a drop in level, there is nothing to compare: the
    // texts, attributes, sound and unlock list are skipped, while the player's figure is already
    // set up.
    if (oldLv > lv || !old) return;
    fill(this, { lCeL: getTxt(EXlsName.TXT_LEVEL, old.txtLevel), rCeL: getTxt(EXlsName.TXT_LEVEL, now?.txtLevel) });
    this.initAttr(
      [ceMgr.oldCeNum, ceMgr.fightNum],
      [getter.addAttrsByXlsGoods(old.effect), getter.addAttrsByXlsGoods(now?.effect)],
    );
    const isTribulation = !!getter.getByIdAndName(EXlsName.BIG_LEVEL, oldLv)?.conditions;
    gaudio.effect(SOUND_CHANNEL, isTribulation ? EAudio.TU_PO : EAudio.LEVEL_UP);
    if (realmOf(lv) !== realmOf(oldLv)) this.loadUngradeUnlock();
  }

  private loadUngradeUnlock(): void {
    const realm = gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, userMgr.bigLv);
    // Counts the preview entries and the unlock keys that the realm has set: three entries and two
    // keys make 5 lines, and so a height of 250.
    const lines = (realm?.txtLevelPreview?.[0].length ?? 0) + UP_GRADE_UNLOCK_KEYS.filter((key) => realm?.[key]).length;
    // The load ends later than `init`, and the heading and the list are switched on in its
    // callback, so both stay hidden if it fails.
    this.load('prefab/node/pfUpgradeUnlock', 'prefab', null, (error, prefab) => {
      if (!prefab) return console.error(error);
      const [extNode, list] = [part(this, 'extNode'), instantiate(prefab)];
      extNode.height = UNLOCK_LINE * Math.max(1, lines);
      // With centred anchors this puts the top edges together: a list 100 high in a node 250 high
      // moves up by 75.
      list.y = (extNode.height - list.height) / 2;
      extNode.addChild(list);
      fill(this, { unlocks: true, extNode: true });
    });
  }

  private showCard(oldCard: SMCard, newCard: SMCard): void {
    const row = cardRowOf(oldCard.id);
    if (!row) return;
    gaudio.effect(SOUND_CHANNEL, EAudio.TU_PO);
    this.figure.show(newCard.id, { folder: ECardSpineUrl.BIG });
    smUpdateUIForStar({ star: oldCard.star, starParent: part(this, 'lLayout'), scale: 2 });
    const stars = part(this, 'rLayout');
    smUpdateUIForStar({ star: newCard.star, starParent: stars, scale: 2 });
    // The last active child is taken as the star just gained; inactive children after it are
    // passed over.
    const star = stars.children.findLast(({ active }) => active);
    if (star && this._type === EUpGradeType.SMSTAR) this.strikeStar(star);
    const skill = improvedSkill(oldCard, newCard);
    // A card going from level 60 to 80 reads "80(+20)" on the right.
    fill(this, {
      lCeL: gutil_char('LYSMCARDUPSTARRESULT_1') + oldCard.lv,
      rCeL: `${newCard.lv}(+${newCard.lv - oldCard.lv})`,
      skills: !!skill,
    });
    // Both cards are calculated from the old card's row, so the difference comes from level, star
    // and star class alone.
    const baseOf = ({ lv, star, starClass }: SMCard) => gxls.getter.calcBaseAttr(row, { lv, star, starClass });
    this.initAttr([oldCard.ce, newCard.ce], [baseOf(oldCard), baseOf(newCard)]);
    // The skills row was hidden above in this case, so its cells need no content.
    if (!skill) return;
    setCardSkill(part(this, 'oldSkillItem'), oldCard, skill.index);
    setCardSkill(part(this, 'curSkillItem'), newCard, skill.index);
  }

  /** The new star falls into its place and strikes it. */
  private strikeStar(star: Node): void {
    // The resting place is read before the star is moved, because the tween has to bring it back
    // there.
    const { x, y, scaleX: scale } = star;
    star.setPosition(x + 40, y + 260);
    star.scale = scale * 4;
    // Invisible during the delay, so that the enlarged star isn't seen waiting above its place.
    star.opacity = 0;
    // The star's x is relative to its parent, while the burst is a sibling of that parent: a star
    // at 20 under a parent at 150 is struck at 170.
    this.strike.node.setPosition(star.parent!.x + x, y);
    tween(star)
      .delay(STAR_DELAY)
      .to(STAR_FLIGHT, { x, y, scale, opacity: 255 }, { easing: 'quadIn' })
      .call(() => this.strike.play('animation'))
      .start();
  }

  /**
   * Power comes first, under its own name since it is no attribute key; an attribute missing on
   * either side counts as 0.
   */
  private initAttr([oldCe, ce]: number[], [old, now]: AttributeMap[]): void {
    part(this, 'attrs', AttrListView).show([
      { name: gutil_char('CARD_POWER'), value: oldCe, next: ce },
      ...MAIN_ATTRS.map((attr) => ({ attr, value: old[attr] ?? 0, next: now[attr] ?? 0 })),
    ]);
  }
}
