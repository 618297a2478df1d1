/*
 * Fills the preview dialog from the `MonsterInfo` of its opener. `init` stores the info first,
 * because the four steps after it read it from there: rewards, enemy, own team and buttons. Enemy
 * and own team both end in `showTeam`, which maps a list of cards onto the fixed cells of a row.
 * Only the own team is drawn again while the dialog is open, whenever the formation is set or a
 * revival is reported. The challenge is handed back through `cb`.
 */
import { convertNum, gd, type Goods, gui, gutil_char } from '@/game';
import { copyNode, fill, type Node, part, type Skeleton, tween, UIBase } from '@/ui';
import type { MonsterState, MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { smCardPublicAsset } from '@/cards/art/smCardPublicAsset';
import { setInfoLittleCard } from '@/cards/cells';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { input } from '@/engine/input/input';
import type { GoodsRowView } from '@/items/kit';
import { BuildingEventEvent } from '@/world/buildings/buildingProto';
import type { FightType } from '../flow/flowTypes';
import { getFormationCardOpts, getFormationType } from '../flow/ownSide';
import { getEnemy, getGuaiWu, getOwnTeam, type PreviewCard, type PreviewUser } from './previewTeams';
import { skipFightKey } from './skipFight';

export interface MonsterInfo {
  title?: string;
  /** Selects the player's formation. */
  fightType: FightType;
  /** The enemy is this team, or else the player of `cardItems` and `userInfo`. */
  monsterTeam?: MonsterTeam;
  /**
   * Read only if `monsterTeam` yields no enemy.
   */
  cardItems?: readonly (Partial<CardItem> | null | undefined)[];
  userInfo?: PreviewUser;
  /** Shown in place of the enemy player's own power. */
  monsterCe?: number;
  /**
   * Hit points that the enemy's cards carry, for either kind of enemy.
   */
  monsterHpMpList?: readonly MonsterState[];
  rwd?: readonly Goods[];
  /** Rewards of the first victory. */
  firestRwds?: readonly Goods[];
  /** Starts the battle. `false` hides the challenge button. */
  cb?: ((info: MonsterInfo) => void) | false;
  /** Hides the hit points that the player's cards carry. */
  isNoHp?: boolean;
  /** Offers the formation screen. */
  isFormation?: boolean;
  btns?: readonly { icon: FrameAddress; cb(): void; isClose?: boolean }[];
  /** A notice of the roguelike run. */
  qx?: { tip?: string; difficulty?: string };
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMonsterInfo: MonsterInfo;
  }
}

/** Shows both teams and the rewards before a battle. It sends nothing: the opener's callback starts the battle. */
export class LyMonsterInfo extends UIBase {
  cardSpine!: Skeleton;
  rewardSv!: GoodsRowView;

  private _info!: MonsterInfo;

  override init(info: MonsterInfo): void {
    const { title = gutil_char('LYMONSTERINFO_0'), qx } = (this._info = info);
    fill(this, {
      lbTitle: title,
      fight_tip: { show: !!qx, text: qx?.difficulty },
      lb_end: { show: !!qx, text: qx?.tip },
    });
    this.initReward();
    this.initGuaiWu();
    this.initFormation();
    this.initBtns();
    this.on([FormationEvent.SET, BuildingEventEvent.REVIVE], this.initFormation);
  }

  private initReward(): void {
    const { firestRwds = [], rwd = [] } = this._info;
    fill(this, { rewards: firestRwds.length + rwd.length > 0 });
    this.rewardSv.show([...firestRwds, ...rwd]);
    // The first-victory rewards were put in front, so the index tells them apart: with one of them
    // and two others, only cell 0 gets the ribbon. The cells are read after `show`, which fills
    // the row.
    this.rewardSv.cells.forEach((cell, index) => fill(cell, { firstRwdBg: index < firestRwds.length }));
  }

  private initGuaiWu(): void {
    const { monsterTeam, monsterHpMpList, cardItems = [], userInfo = {}, monsterCe } = this._info;
    // A monster team takes precedence; the other player is built only if there is none.
    // `monsterCe` replaces that player's own power and has no effect on a monster team.
    const { name, ce, cards, portrait } =
      getGuaiWu(monsterTeam, monsterHpMpList) ??
      getEnemy(cardItems, monsterHpMpList ?? [], { ...userInfo, ce: monsterCe ?? userInfo.ce });
    fill(this, { lbName: name, lbCe1: convertNum(ce) });
    showTeam(part(this, 'panelMonster'), cards);
    if (portrait) this.showPortrait(portrait);
  }

  private showPortrait(path: string): void {
    const { cardSpine } = this;
    // Hidden until the skeleton has arrived, then faded in over half a second. If no data comes,
    // the leader stays invisible and the rest of the dialog is unaffected.
    cardSpine.node.opacity = 0;
    smCardPublicAsset.getCardSpine(
      path,
      cardSpine,
      (data) => {
        if (!data) return;
        cardSpine.data = data;
        cardSpine.play('Relax', true);
        tween(cardSpine.node).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
      },
      this,
    );
  }

  private initFormation(): void {
    const { fightType, isNoHp, userInfo } = this._info;
    const { cards, ce } = getOwnTeam(fightType, isNoHp);
    // A player's power includes the mode's bonuses, so the own figure must too.
    const power = userInfo ? formationMgr.realCeOpt(getFormationType(fightType), getFormationCardOpts(fightType)) : ce;
    // The hint about an empty formation shows only when the team has no cards at all.
    fill(this, { lbCe2: convertNum(power), lblTip: !cards.length });
    showTeam(part(this, 'panelSelf'), cards);
  }

  private initBtns(): void {
    const { cb, btns = [], fightType: type, isFormation = false } = this._info;
    const formationType = getFormationType(type);
    const challenge = () => {
      // The callback runs before the layer closes. If `cb` is left out the button is still shown
      // and merely closes the dialog; only `false` removes it.
      if (cb) cb(this._info);
      gui.closeLayer(this);
    };
    // The skip wish is offered for this one formation, whatever the opener asks for.
    const maySkip = formationType === EFormationType.QIU_XIAN;
    const skipKey = skipFightKey(formationType);
    const toggleSkip = () => {
      input.cover();
      // An unset wish counts as false, so the first tap stores true. The mark is then read back
      // from the store and not kept in a field.
      gd.user.set(skipKey, !gd.user.get(skipKey, false));
      fill(this, { skipMark: gd.user.get(skipKey, false) });
    };
    // The foot stays if either of its parts is needed: with `cb` false in the QIU_XIAN formation,
    // the skip box remains without the challenge button.
    fill(this, {
      foot: cb !== false || maySkip,
      nTiaoZhan: { show: cb !== false, click: challenge },
      btnSkip: { show: maySkip, click: toggleSkip },
      skipMark: gd.user.get(skipKey, false),
      btnFormation: { show: isFormation, click: () => gui.openLayer('lyFormationMain', { formationType, type }) },
      btns: btns.length > 0,
    });

    // The template itself stays inactive, and each extra button is a copy of it under the same
    // parent, in the order of `btns`.
    const template = part(this, 'btnP');
    for (const { icon, cb: action, isClose } of btns) {
      const button = copyNode(template);
      template.parent!.addChild(button);
      // The action runs first; the dialog stays open unless the button sets `isClose`.
      const click = () => {
        action();
        if (isClose) gui.closeLayer(this);
      };
      // "." addresses the copy itself. It needs `show` because it was copied from an inactive
      // node.
      fill(button, { '.': { show: true, click }, icon: { frame: icon } });
    }
  }
}

/**
 * Goes through the cells, not the cards: a cell without a card is switched off, which also clears
 * leftovers when a smaller team is drawn again, and cards beyond the last cell are not shown.
 */
function showTeam(team: Node, cards: readonly PreviewCard[]): void {
  part(team, 'cells').children.forEach((cell, index) => {
    const card = cards[index];
    cell.active = !!card;
    if (!card) return;
    setInfoLittleCard(cell, card);
    // Progress 0 gives the tombstone and an empty bar, 0.5 gives a half bar alone. Undefined means
    // that no hit points are carried, and hides both.
    fill(cell, { mask: card.progress === 0, pgBar: { show: card.progress !== undefined, progress: card.progress } });
  });
}
