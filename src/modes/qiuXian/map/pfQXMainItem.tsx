/*
 * Draws one place of the road map and holds the node tree that each cell is copied from. The map
 * calls init again on the same cell for later redraws and other floors, so init first switches the
 * optional parts off, then lets showExit, showEvent or the map's cb turn on what the place needs.
 * Both show methods rely on showName, which resets the height of the tip, the fight sign and the
 * stars; whatever differs from that reset has to be written after the call.
 */
import { convertNum, EXlsName, gutil_char, gxls } from '@/game';
import { fill, type Node, part, UIBase } from '@/ui';
import { Float, Glow, ink, Layout, outlined, type Place, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { Figure, FigureView } from '@/cards/kit';
import { roadEventOf } from '../qiuXianRules';
import { EQiuXianEventType, ERelicDifficulty, LAST_FLOOR, QiuXianItemType as Kind } from '../qiuXianTypes';
import type { RoadPlace } from './roadModel';

const LIT = '#ffffff';
const DIM = '#a8a8a8';
const ABOVE_GATE = 206;
/** How far the doors of the second floor stand from its middle, and the widths of their ground and of any other. */
const DOOR_X = 84;
const WIDE = 360;
const NARROW = 200;
/** By the stars of a fight. */
const MONSTER_SCALES = [0.85, 0.85, 1.1, 1.3];
const STARS = [1, 2, 3];
/**
 * Fights have no entry because they show a monster's figure instead.
 */
const ICONS: Partial<Record<EQiuXianEventType, string>> = {
  [EQiuXianEventType.HIRE]: 'ui:icon-three-friends.jade',
  [EQiuXianEventType.REVIVE]: 'ui:icon-angel-outfit.azure',
  [EQiuXianEventType.RECOVER]: 'ui:icon-healing.jade',
  [EQiuXianEventType.SHOP]: 'ui:icon-shop.gold',
  [EQiuXianEventType.BOX]: 'ui:icon-locked-chest.gold',
};

/** The map that a place belongs to. */
export interface RoadMap {
  floor: number;
  /**
   * Index of the top row, one less than the number of rows.
   */
  lastRow: number;
  /**
   * Set on each cell whatever its type or bCanSel, so the receiver has to decide what a tap may
   * do.
   */
  onTap(place: RoadPlace): void;
  onDoor(place: RoadPlace, difficulty: ERelicDifficulty): void;
  /** Puts the player's figure on this node. */
  cb(seat: Node): void;
}

const hasTwoDoors = ({ floor }: RoadMap): boolean => floor === LAST_FLOOR - 1;

/** One place of the map, with whatever waits there. */
export class PfQXMainItem extends UIBase {
  override init({ place, map }: { place: RoadPlace; map: RoadMap }): void {
    // Despite its name, isDark is true for the rows drawn in full colour, up to one past the
    // player's.
    const { type, row, route, isDark, bCanSel } = place;
    // Places off the open routes vanish. A place whose event is still unknown has an undefined
    // type and stays visible as bare ground.
    this.node.active = type !== Kind.XIA_CHEN;
    // The steps that lead on stay dim until the player has taken them.
    const steps = isDark && !bCanSel ? LIT : DIM;
    fill(this, {
      '.': () => map.onTap(place),
      left: { show: route[0], color: steps },
      straight: { show: route[1], color: steps },
      right: { show: route[2], color: steps },
      bg: { frame: `sprite/seekers/${row === map.lastRow ? 'altar' : 'ledge'}`, color: isDark ? LIT : DIM },
      icon: false,
      enter: false,
      doors: false,
      tip: false,
      arrow: false,
      select: false,
      dead: false,
    });
    // Scale and width are written on each call, since a reused cell may still carry the values of
    // another floor.
    part(this, 'bg').scale = row === map.lastRow - 1 ? 1.3 : 1;
    part(this, 'bg').width = row === map.lastRow && hasTwoDoors(map) ? WIDE : NARROW;
    // showEvent sets the figure itself; anywhere else a monster left over from an earlier use has
    // to go.
    if (type !== Kind.SHI_JIAN) part(this, 'figure', FigureView).show(null);

    // isHere covers the start: row 0 has the type KAI_SHI, or none while its events are unknown,
    // so the other two checks would not seat the player there.
    if (type === Kind.JIE_SHU) this.showExit(place, map);
    else if (type === Kind.SHI_JIAN) this.showEvent(place);
    else if (type === Kind.REN_WU || type === Kind.END || place.isHere) map.cb(part(this, 'player'));
  }

  private showExit(place: RoadPlace, map: RoadMap): void {
    if (map.floor === LAST_FLOOR) {
      fill(this, { enter: true });
      this.showName(gutil_char('LYQXMAIN_15'));
      // Has to follow showName, which puts the tip back to 0.
      part(this, 'tip').y = ABOVE_GATE;
      return;
    }
    const [easy, hard] = [part(this, 'door1'), part(this, 'door2')];
    const hasChoice = hasTwoDoors(map);
    // A single door stands in the middle. With two, this one moves to -84, opposite door2, which
    // keeps its 84 from the node tree.
    easy.x = hasChoice ? -DOOR_X : 0;
    fill(this, {
      doors: true,
      door1: () => map.onDoor(place, ERelicDifficulty.NORMAL),
      door2: { show: hasChoice, click: () => map.onDoor(place, ERelicDifficulty.HARD) },
    });
    for (const door of hasChoice ? [easy, hard] : [easy]) open(part(door, 'spine', Skeleton));
  }

  /**
   * Anything but a fight gets an icon. A fight gets a figure, and its name plate carries a
   * computed number in place of a name.
   */
  private showEvent(place: RoadPlace): void {
    const event = roadEventOf(place.eventId);
    if (!event) return;
    const { eventType, eventStar = 1, psy = 0 } = event;
    const figure = part(this, 'figure', FigureView);
    if (eventType !== EQiuXianEventType.FIGHT) {
      figure.show(null);
      fill(this, { icon: { show: true, frame: ICONS[eventType], color: place.isDark ? LIT : DIM } });
      // The list of names starts with event type 1, hence the shift by one. A chest shows its icon
      // without a name.
      if (eventType !== EQiuXianEventType.BOX) this.showName(gutil_char<string[]>('LYQXMAIN_9')[eventType - 1] ?? '');
      return;
    }

    // bShow reaches two rows past the player: from row 3, monsters appear up to row 5, and those
    // further on stay hidden. A finished fight shows the tombstone instead of a figure.
    const isMet = place.bShow && !place.isFinish;
    const team = place.monsterTeam ?? [1, 0, 0, 0];
    // The table has entries for 0 to 3 stars, so eventStar must stay in that range. Two stars give
    // 0.16 * 1.1 = 0.176.
    figure.node.scale = 0.16 * MONSTER_SCALES[eventStar]!;
    // Null empties the figure, which a reused cell needs when its new monster is out of sight or
    // beaten.
    figure.show(isMet ? gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, team[0])?.showId : null);
    fill(this, { dead: !!place.isFinish, select: isMet && place.bCanSel, arrow: isMet && place.bCanSel });
    if (!isMet) return;
    this.showName(convertNum(gxls.getter.calcMonsterTeamCE(team, place.monsterHpMpList)));
    // Both this height and the fill below undo parts of showName's reset, so they come after it.
    // With eventStar 2, star1 and star2 are shown and star3 is hidden.
    part(this, 'tip').y = psy;
    fill(this, { fight: true, ...Object.fromEntries(STARS.map((star) => [`star${star}`, star <= eventStar])) });
  }

  private showName(text: string): void {
    part(this, 'tip').y = 0;
    fill(this, { tip: true, lblName: text, fight: false });
    fill(this, Object.fromEntries(STARS.map((star) => [`star${star}`, false])));
  }
}

function open(door: Skeleton): void {
  // A redraw runs init again; without this check, a door already in motion would start over.
  if (!door.isPlaying) door.play('chuxian|xunhuan');
}

/**
 * An x of 0 picks the straight frame and any other the slanted one. The left steps are the right
 * ones mirrored by a flip of -1.
 */
const Steps = ({ name, x, flip = 1 }: { name: string; x: number; flip?: number }) => (
  <node name={name} x={x} y={44} width={130} height={100} scaleX={flip}>
    <Sprite frame={`sprite/seekers/${x ? 'aslant' : 'straight'}`} />
  </node>
);

const Door = ({ name, x, tone, tid }: { name: string; x: number; tone: string; tid: string }) => (
  <node name={name} x={x} width={150} height={170}>
    <node name="spine" y={8} scale={0.4}>
      <Skeleton path={`spine/fx/portal.${tone}`} />
    </node>
    <Title tid={tid} y={-74} size={size.large} {...outlined} />
  </node>
);

/**
 * The node names are the keys that init and its helpers fill, so a rename has to be made in both
 * places. The empty player node only marks where the map puts the player's figure.
 */
export const RoadCell = (place: Place) => (
  <node name="pfQXMainItem" width={200} height={170} {...place}>
    <PfQXMainItem />
    <Steps name="left" x={-60} flip={-1} />
    <Steps name="straight" x={0} />
    <Steps name="right" x={60} />
    <node name="bg" y={-50} width={NARROW} height={120}>
      <Sprite />
    </node>
    <node name="select" y={-24} scale={0.3}>
      <Skeleton path="spine/fx/ground.gold" />
    </node>
    <node name="enter" y={50}>
      <Glow width={260} />
      <node width={140} height={140}>
        <Sprite frame="ui:icon-temple-gate" />
      </node>
    </node>
    <node name="doors" y={50}>
      <Door name="door1" x={-DOOR_X} tone="gold" tid="LYQXDIFFICULTY_0" />
      <Door name="door2" x={DOOR_X} tone="cinnabar" tid="LYQXDIFFICULTY_1" />
    </node>
    <Figure y={-26} scale={0.16} />
    <node name="icon" y={18} width={84} height={84}>
      <Sprite />
      <Float reach={3} />
    </node>
    <node name="dead" y={4} width={60} height={60}>
      <Sprite frame="ui:icon-tombstone.iron" />
    </node>
    <node name="player" y={-26} />
    <node name="tip">
      <node y={-62} width={160} height={34}>
        <Sprite frame="ui:title-plate" />
        <Layout spacingX={4} />
        <node name="fight" width={24} height={24}>
          <Sprite frame="ui:icon-crossed-swords" />
        </node>
        <Text name="lblName" size={size.body} bold color={ink.text} {...outlined} />
      </node>
      <node y={-86} height={24}>
        <Layout spacingX={-2} />
        {STARS.map((star) => (
          <node name={`star${star}`} width={24} height={24}>
            <Sprite frame="ui:star-1" />
          </node>
        ))}
      </node>
    </node>
    <node name="arrow" y={96} width={36} height={36}>
      <Sprite frame="ui:sign-down" />
      <Float reach={6} seconds={1.2} />
    </node>
  </node>
);
