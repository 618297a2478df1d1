/*
 * Shows both sides before a match, lets the player rearrange the own teams by dragging, and starts
 * the fight. `teams` is a working copy of the stored formation: a drop changes it through `move`,
 * redraws it and hands it to `formationMgr` for saving. When the saving ends or the formation
 * changes, the copy is read anew, except while something is held. One grip at a time links `pick`,
 * `drag` and `drop`, and the held node is a copy that follows the finger while its source is
 * invisible.
 */
import { convertNum, gd, getNumById, gui, gutil_char, gxls, isItemsEnough } from '@/game';
import { fill, type Node, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { formationMgr } from '@/cards/formation/formationMgr';
import { FormationEvent } from '@/cards/formation/formationTypes';
import type { NodeTouch } from '@/engine/input/touch';
import type { Point } from '@/engine/math';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { labelled } from '@/core/text/punctuation';
import { offerRopes, ropeId } from '../ropes';
import { xldcMgr } from '../xldcMgr';
import { XldcEvent, type XldcRival } from '../xldcProto';
import { FORMATION, isHiddenTeam, openSlots } from '../xldcRules';
import { move, type Spot } from './moves';
import { entriesOf, ownSide, type ReadySide, type ReadyTeam, rivalSide } from './sides';
import type { TeamPanelView } from './teamPanel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCFightReady: { pkInfo: XldcRival };
  }
}

export const SKIP_KEY = 'lyXLDCFightReadyJumpFight';
const HELD_SCALE = 1.1;
const CARD_SCALE = 0.7;
/** Seconds after which the screen makes room for the battle. */
const LEAVE_AFTER = 1;

/** The card or team that a finger holds. */
interface Grip {
  from: Spot;
  finger: number;
  copy: Node;
}

/** The screen before a match: both sides' teams, of which the player rearranges the own ones. */
export class LyXLDCFight extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  rivalTeams!: TeamPanelView[];
  ownTeams!: TeamPanelView[];
  heldCard!: Node;
  heldTeam!: TeamPanelView;

  private rivalId: string | undefined;
  /**
   * Changed in place by `move`, so it can be ahead of the stored formation until the saving is
   * over.
   */
  private teams: ReadyTeam[] = [];
  private grip: Grip | undefined;
  /**
   * The saving state seen in the last frame, which lets `update` notice the moment it ends.
   */
  private isSaving = false;

  override onInit(): void {
    this.on(FormationEvent.SET, this.showOwn);
    this.on([XldcEvent.XLDC_DATA_CHANGE, BagEvent.BAG_CHANGE], this.showAttempts);
    // If the battle cannot be prepared, the scheduled closing is called off and the screen stays.
    // Both calls must name the same `leave` for this to work.
    this.on(FightEvent.PREPARE_ERROR, () => this.unschedule(this.leave));
    fill(this, { btnFight: () => this.fight() });
    // The panel's index is also the tab on which its button opens the formation screen.
    this.ownTeams.forEach(({ node }, defaultTab) => {
      node.on('touch-start', (touch) => this.pick(touch));
      node.on('touch-move', (touch) => this.drag(touch));
      node.on('touch-end', (touch) => this.drop(touch));
      node.on('touch-cancel', (touch) => this.drop(touch));
      const options = { type: EFightType.XLDC, formationType: FORMATION, defaultTab };
      fill(this, { [`btnFormation${defaultTab}`]: () => gui.openLayer('lyFormationMain', options) });
    });
  }

  override init({ pkInfo }: { pkInfo: XldcRival }): void {
    const rival = rivalSide(pkInfo);
    this.rivalId = rival.player.uid;
    this.showPlayer('rival', rival);
    rival.teams.forEach((team, index) => {
      // Whether a team is hidden depends on the rival's rank and the team's index; panel and fog
      // get the same answer.
      const isHidden = isHiddenTeam(pkInfo.rank, index);
      this.rivalTeams[index]!.show(team, index, isHidden);
      fill(this, { [`bridge${index}/fog`]: isHidden });
    });
    this.showPlayer('self', ownSide());
    this.showOwn();
    this.showAttempts();
  }

  override reset(options: { pkInfo: XldcRival }): void {
    this.init(options);
  }

  /** A refused arrangement goes back to the stored one. */
  override update(): void {
    const isSaving = formationMgr.isSaving(FORMATION);
    // True only in the frame where saving has just ended, whether it was accepted or refused.
    if (this.isSaving && !isSaving) this.showOwn();
    this.isSaving = isSaving;
  }

  private showPlayer(name: 'self' | 'rival', { player }: ReadySide): void {
    const line = part(this, name);
    part(line, 'pfHeadInfo', PfHeadInfo).init(player);
    fill(line, { lv: levelNameOf(player.lv), playerName: player.name, sName: player.sName });
  }

  private showOwn(): void {
    // The grip points into the current `teams`. Replacing them during a drag could put another
    // card at the held place.
    if (this.grip) return;
    this.teams = ownSide().teams;
    this.drawOwn();
  }

  private drawOwn(): void {
    this.ownTeams.forEach((panel, index) => {
      // Undoes the invisibility that `pick` gave to the source, be it a card or a whole panel.
      panel.node.opacity = 255;
      for (const place of openSlots().keys()) panel.cardAt(place).opacity = 255;
      panel.show(this.teams[index]!, index);
    });
  }

  /** The matches that the player can still fight: the free ones, then one for each rope. */
  private showAttempts(): void {
    const num = xldcMgr.freeMatches + getNumById(ropeId());
    fill(this, { attempts: labelled(gutil_char('sameless_145'), convertNum(num)) });
  }

  private fight(): void {
    // Each team needs at least one card; a single empty one stops the fight.
    if (this.teams.some(({ cards }) => !cards.some(Boolean))) return gui.tidTip('LYXLDC_103');
    // Ropes matter only once the free matches are used up. If they do not suffice, the purchase is
    // offered and no fight is requested.
    if (!xldcMgr.freeMatches && !isItemsEnough(gxls.getter.getArenaConfig('xldcItemSpend') ?? [])) {
      gui.tidTip('sameless_7', getItemNameByID(ropeId()));
      return offerRopes();
    }
    const request = { isJump: gd.user.get(SKIP_KEY, false), ext: JSON.stringify({ uid: this.rivalId }) };
    fightMgr.fight(EFightType.XLDC, request, () => this.scheduleOnce(this.leave, LEAVE_AFTER));
  }

  private leave(): void {
    gui.closeLayer(this);
  }

  // --- Dragging

  /** The place under a point or, between the places, the team. */
  private spotAt(point: Point, isTarget = false): Spot | undefined {
    for (const [team, panel] of this.ownTeams.entries()) {
      const { cards } = this.teams[team]!;
      // When picking up, empty places are passed over, so a touch on one grabs the whole team. As
      // a target, an empty place counts, and a card can be put there. The result is an index into
      // the open slots, not a position in the formation.
      const place = openSlots().findIndex(
        (_, index) => (isTarget || cards[index]) && panel.placeAt(index).contains(point),
      );
      if (place >= 0) return { team, place };
      if (panel.node.contains(point)) return { team, place: -1 };
    }
    return undefined;
  }

  private pick(touch: NodeTouch): void {
    touch.stopPropagation();
    // Looks under the point where the touch began, not where the finger is by now. While something
    // is held, a second finger picks up nothing.
    const from = this.grip ? undefined : this.spotAt(touch.start);
    if (!from) return;
    const panel = this.ownTeams[from.team]!;
    const isCard = from.place >= 0;
    const source = isCard ? panel.cardAt(from.place) : panel.node;
    const copy = isCard ? this.heldCard : this.heldTeam.node;
    if (isCard) setInfoLittleCard(copy, this.teams[from.team]!.cards[from.place]!);
    else this.heldTeam.show(this.teams[from.team]!, from.team);
    copy.active = true;
    // A card is held at 1.1 * 0.7 = 0.77, a team at 1.1.
    copy.scale = HELD_SCALE * (isCard ? CARD_SCALE : 1);
    copy.worldPosition = source.worldPosition;
    // Hidden by opacity, so the node stays active; for a team it is the very node that carries the
    // touch handlers.
    source.opacity = 0;
    this.grip = { from, finger: touch.finger.id, copy };
  }

  private drag({ finger, delta }: NodeTouch): void {
    // Also ends here when nothing is held, since undefined equals no finger's id.
    if (this.grip?.finger !== finger.id) return;
    const { copy } = this.grip;
    const { x, y } = copy.worldPosition;
    copy.worldPosition = { x: x + delta.x, y: y + delta.y };
  }

  private drop({ finger, location }: NodeTouch): void {
    if (this.grip?.finger !== finger.id) return;
    const { from, copy } = this.grip;
    // Only a lifted finger moves anything. A cancelled touch, a target outside the panels or a
    // refusal leaves `teams` as they were, and the redraw puts the card back.
    const refusal = finger.isLifted ? move(this.teams, from, this.spotAt(location, true)) : undefined;
    // Cleared before the saving below, because `showOwn` ignores changes of the formation while a
    // grip exists.
    this.grip = undefined;
    copy.active = false;
    this.drawOwn();
    if (refusal) gui.tidTip(refusal);
    else formationMgr.set(FORMATION, entriesOf(this.teams));
  }
}
