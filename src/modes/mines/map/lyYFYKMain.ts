import {
  convertNum,
  EBtnShow,
  EXlsName,
  gd,
  getTxt,
  gui,
  gutil_char,
  gxls,
  headIconById,
  headIconFrameById,
  isItemsEnough,
  isShowActiv,
  priceArgsOf,
  sprintf_g,
  thisMinute,
} from '@/game';
import {
  type CountdownView,
  fill,
  type Node,
  part,
  type ScrollView,
  showRows,
  TileNode,
  tween,
  UIBase,
  UIType,
} from '@/ui';
import { getYfykBuyNum } from '@/battle/attributes/perks';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { input } from '@/engine/input/input';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { parseJsonRecord } from '@/core/data/json';
import { assign } from '@/core/data/objects';
import { convertSecondToTime } from '@/core/text/durations';
import { game } from '@/engine/game';
import { getYFYKCloseTs } from '@/modes/trials/hub/mineHours';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { zmIconById } from '@/sect/sectHelpers';
import { zongMenMgr } from '@/sect/zongMenMgr';
import { uiLink } from '@/shell/links/uiLink';
import { endScreen } from '@/shell/popUps/endScreen';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { TITLE_BAR } from '@/ui/kit/frames/titleBar';
import { type YfykSlot, YiYuZhanChangEvent as Events } from '../mineProto';
import type { MineKindRow } from '../mineRows';
import { energyPrice, energyPurchases, gatheringMs, isHugeSlot, mineKinds } from '../mineRules';
import { EYfykEventId, EYfykMineStatus, type FavouredSect } from '../mineTypes';
import { getEventSpf, getNameColor, getYuKuangSpf } from '../pfYFYKPulicAsset';
import { MineDot, yiYuZhanChangMgr } from '../yiYuZhanChangMgr';
import { KIND_PLACES, MAP_HEIGHT, slotPlaces, squeezePlaces } from './minePlaces';
import { placeParts } from './tilePlace';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYFYKMain: void;
  }
}

/** The heights of the screen's header and footer. */
export const HEAD = 56;
export const BOTTOM = 150;
/** The height of the line about the player's sect, which stands above the footer while slots are shown. */
const BONUS = 56;
/** The y of the highest and the lowest place on the map, and the room that a tile needs beyond them. */
const [HIGHEST, LOWEST, TILE] = [530, -413, 250];
/** The distance of the first slots from the left edge. */
const SLOTS_START = 230;
const SHOP_LINK = 3050;
const SIDE_LAYERS = ['lyMyYuKuang', 'lyYuKuangDetail', 'lyYFYKLog', 'lyYFYKPrivilege', 'lyYFYKRanking'] as const;
const KINDS = -1;
const GOLD = '#f3cf7f';
const JADE = '#7fe0bc';

/** The veins that two teams hold shine in gold. */
const lightOf = ({ monsterTeam }: MineKindRow) => (monsterTeam.length > 1 ? GOLD : JADE);

/** The map of the jade mines: all kinds or, after a tap on one, its slots. */
export class LyYFYKMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  scroll!: ScrollView;
  countTime!: CountdownView;
  energyTime!: CountdownView;

  private readonly kinds = mineKinds();
  /** The kind whose slots are shown, as an index, or `KINDS`. */
  private selected = KINDS;
  /** Whether the view has begun where the player is, which is known once the map has arrived. */
  private isPlaced = false;
  /** The kinds whose fog has cleared. */
  private readonly clear = new Set<number>();

  override onInit(): void {
    this.on(Events.YUN_FU_YU_KUANG_REFRESH_DATA, () => {
      if (!this.isPlaced && this.selected === KINDS) this.scroll.scrollTo({ x: this.homeOffset() });
      this.isPlaced = true;
      this.draw();
    });
    this.on(Events.YUN_FU_YU_KUANG_REFRESH_ENERGY, this.showEnergy);
    this.on(Events.YUN_FU_YU_KUANG_REFRESH_MY_INFO, () => {
      this.showMine();
      this.draw();
    });
    this.on([Events.YUN_FU_YU_KUANG_FIGHT_OVER, FightEvent.FIGHT_CLOSE, Events.YUN_FU_YU_KUANG_REVENGE_LOG], () =>
      yiYuZhanChangMgr.getYFYKDetail(),
    );
    // The kinds' events and the purchases of energy are those of the day.
    this.on(TimeTriggerEvent.H_24, (reset) => {
      if (reset) return;
      yiYuZhanChangMgr.getYFYKDetail();
      yiYuZhanChangMgr.getYFYKEnergy();
    });
    this.on(FormationEvent.SET, this.showPower);
    const formationType = EFormationType.YFYK;
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType } });
    fill(this, {
      btnClose: () => (this.selected === KINDS ? gui.closeLayer(this) : this.select(KINDS)),
      btnAdd: () => this.offerEnergy(),
      btnMine: () => this.openMine(),
      btnLog: () => gui.openLayer('lyYFYKLog'),
      btnRank: () => gui.openLayer('lyYFYKRanking'),
      btnShop: () => uiLink.open(SHOP_LINK),
      btnWeekend: () => this.explain(EYfykEventId.WEEKEND),
      btnPrivilege: { show: isShowActiv(EBtnShow.YFYKPRIVILEGE), click: () => gui.openLayer('lyYFYKPrivilege') },
      catcher: () => fill(this, { catcher: false }),
    });
    redPointMgr.setRedPointNode(MineDot.GAIN, part(this, 'btnMine'));
    redPointMgr.setRedPointNode(MineDot.REVENGE, part(this, 'btnLog'));
    this.showWeek();
    // The time itself has the clock's milliseconds.
    this.followTime(() => new Date(getYFYKCloseTs()[0]).getDate(), this.showWeek);
    this.showEnergy();
    this.showPower();
    this.select(KINDS);
    yiYuZhanChangMgr.getYFYKEnergy();
    yiYuZhanChangMgr.getYFYKMyMine();
    this.showMine();
    this.schedule(this.showMine, 1);
    this.followTime(thisMinute, () => yiYuZhanChangMgr.getYFYKDetail());
    this.followTime(() => yiYuZhanChangMgr.isClosed, this.close);
    this.close(yiYuZhanChangMgr.isClosed);
    this.scheduleOnce(this.showWay);
  }

  private showWeek(): void {
    this.countTime.until(getYFYKCloseTs()[0], { template: gutil_char('LYYFYKMAIN_7'), ended: '' });
  }

  // --- The two views

  private select(index: number): void {
    this.selected = index;
    const isKinds = index === KINDS;
    fill(this, {
      kinds: isKinds,
      slots: !isKinds,
      bonus: !isKinds,
      rock: { frame: isKinds ? 'sprite/mines/map' : 'sprite/mines/hall' },
    });
    this.scroll.scrollTo({ x: isKinds ? this.homeOffset() : SLOTS_START });
    yiYuZhanChangMgr.requestMap(this.kinds[index]?.id);
    this.draw();
  }

  /** The view begins at the player's own mine, or at the kind that he can enter next. */
  private homeOffset(): number {
    const mgr = yiYuZhanChangMgr;
    const ksId = mgr.getYFYKMyMineData()?.ksId ?? mgr.getYFYKMaxKsId() + 1;
    const index = Math.max(0, this.kinds.findIndex(({ id }) => id === ksId)); // prettier-ignore
    return KIND_PLACES[index]!.x - game.visibleSize.width / 2;
  }

  private draw(): void {
    // On a low screen the places move together, and the rails with them.
    const { height } = game.visibleSize;
    const foot = this.selected === KINDS ? BOTTOM : BOTTOM + BONUS;
    const room = height - TITLE_BAR - HEAD - foot - TILE;
    const squeeze = Math.min(1, room / (HIGHEST - LOWEST));
    const middle = (foot - TITLE_BAR - HEAD) / 2 - (squeeze * (HIGHEST + LOWEST)) / 2 + 26;
    part(this, 'rock').scaleY = Math.max(squeeze, (height + 2 * Math.abs(middle)) / MAP_HEIGHT);
    for (const name of ['rock', 'kinds', 'slots']) part(this, name).y = middle;
    const row = this.kinds[this.selected];
    if (row) this.drawSlots(row, squeeze);
    else this.drawKinds(squeeze);
  }

  private drawKinds(squeeze: number): void {
    const mgr = yiYuZhanChangMgr;
    const briefs = mgr.getYFYKBriefData();
    const reached = mgr.getYFYKMaxKsId();
    const ownKind = mgr.getYFYKMyMineData()?.ksId;
    showRows(part(this, 'kinds'), this.kinds, (node, row, index) => {
      const { x, y } = KIND_PLACES[index]!;
      const tile = TileNode.tile(node);
      node.setPosition(x, y * squeeze);
      const brief = briefs[index];
      const events = (brief?.events ?? []).filter(({ id }) => id !== EYfykEventId.WEEKEND);
      const favoured = parseJsonRecord<FavouredSect>(events.find(({ id }) => id === EYfykEventId.JM)?.ext);
      const isLocked = row.id > reached + 1;
      fill(node, {
        light: { color: lightOf(row) },
        art: { frame: getYuKuangSpf(row.id) },
        lamp: { show: row.id === ownKind, frame: 'mines:lamp-own' },
        title: { text: sprintf_g('LYYFYKMAIN_0', row.level), color: getNameColor(row.id) },
        count: brief ? sprintf_g('LYYFYKMAIN_1', brief.num ?? 0, row.num) : '',
        sect: !!favoured.name && !isLocked,
        crest: { frame: favoured.name ? zmIconById(favoured.icon) : null },
        sectName: favoured.name ?? '',
        events: !isLocked,
        '.': () => {
          if (!brief) return;
          if (isLocked) gui.tidTip('LYYFYKMAIN_20');
          else this.select(index);
        },
      });
      showRows(part(node, 'events'), events, (sign, { id = 0 }) =>
        fill(sign, { '.': { frame: getEventSpf(id), click: () => this.explain(id) } }),
      );
      placeParts(tile, {
        lamp: { left: -14, bottom: 30 },
        events: { top: -12 },
        sect: { bottom: 14 },
        board: { bottom: -64 },
        title: { bottom: -30 },
        count: { bottom: -58 },
      });
      if (brief) this.drawFog(part(node, 'fog'), row.id, isLocked);
    });
  }

  /** The fog clears before the player's eyes from each kind that he can enter. */
  private drawFog(fog: Node, ksId: number, isLocked: boolean): void {
    if (isLocked || this.clear.has(ksId)) return;
    this.clear.add(ksId);
    tween(fog)
      .to(1.2, { opacity: 0 })
      .call(() => void (fog.active = false))
      .start();
  }

  private drawSlots(row: MineKindRow, squeeze: number): void {
    const mgr = yiYuZhanChangMgr;
    const events = mgr.getYFYKEventToId(row.id);
    const slots = mgr.getYFYKDataToId(row.id);
    const isHuge = events.some(({ id }) => id === EYfykEventId.HUGE);
    const places = squeezePlaces(slotPlaces(row, isHuge), squeeze, isHuge);
    showRows(part(this, 'slots'), slots, (node, slot, index) => {
      node.position = places[index]!;
      this.drawSlot(node, row, slot, isHugeSlot(row, slot.id ?? 0, events));
    });
    this.showBonus(row, slots);
  }

  private drawSlot(node: Node, row: MineKindRow, slot: YfykSlot, isHuge: boolean): void {
    const { id = 0, status, defence = 0, userInfo } = slot;
    const isOwn = userInfo?.uid === userMgr.uid;
    const isPlayer = status === EYfykMineStatus.PLAY;
    const art = part(node, 'art');
    const [width, height] = isHuge ? [264, 232] : [180, 152];
    for (const each of [node, art]) assign(each, { width, height });
    const noHead = status === EYfykMineStatus.NONE;
    fill(node, {
      light: { show: !isOwn, color: lightOf(row) },
      digging: isOwn,
      art: { frame: getYuKuangSpf(row.id, true, isHuge) },
      lamp: { frame: isOwn ? 'mines:lamp-own' : isPlayer ? 'mines:lamp' : 'mines:lamp-out' },
      head: !noHead,
      noHead: false,
      headIcon: { frame: isPlayer ? headIconById(userInfo?.icon) : `userIcon:${row.icon}` },
      headIconFrame: { frame: headIconFrameById(isPlayer ? userInfo?.headIconFrame : null) },
      marks: isPlayer,
      title: {
        text: isHuge ? gutil_char('LYYFYKMAIN_14') : sprintf_g('LYYFYKMAIN_0', row.level),
        color: getNameColor(row.id),
      },
      holder: {
        show: isPlayer || noHead,
        text: isPlayer ? sprintf_g('LYYFYKRANKING_2', userInfo?.sid, userInfo?.name) : gutil_char('LYYFYKMAIN_24'),
        color: isOwn ? GOLD : noHead ? JADE : '#ffffff',
      },
      sectLine: { show: isPlayer, text: sprintf_g('LYYFYKRANKING_4', userInfo?.jmName || gutil_char('NULL')) },
      '.': () => (isOwn ? this.openMine() : gui.openLayer('lyYuKuangDetail', { ksId: row.id, kcId: id })),
    });
    part(node, 'marks').children.forEach((mark, index) =>
      fill(mark, { '.': { frame: index < defence ? 'mines:mark-on' : 'mines:mark' } }),
    );
    const holderBoard = part(node, 'holderBoard');
    holderBoard.active = isPlayer || noHead;
    holderBoard.height = isPlayer ? 68 : 40;
    placeParts(TileNode.tile(node), {
      lamp: { left: -20, bottom: 24 },
      head: { right: -6, top: 6 },
      titleBoard: { top: -20 },
      title: { top: -15 },
      // On a low screen the next slot's title follows right below the board.
      marks: { bottom: -2 },
      holderBoard: { bottom: isPlayer ? -70 : -58 },
      holder: { bottom: isPlayer ? -36 : -52 },
      sectLine: { bottom: -63 },
    });
  }

  /** How many members of the player's sect hold slots of this kind, and what that is good for. */
  private showBonus(row: MineKindRow, slots: readonly YfykSlot[]): void {
    const { jieMeng = 0, multiple = 0 } = gxls.getter.getByIdAndName(EXlsName.YFYK_EVENT, EYfykEventId.JM) ?? {};
    const sect = zongMenMgr.id;
    const members = sect ? slots.filter(({ userInfo }) => userInfo?.jmId === sect).length : 0;
    const event = yiYuZhanChangMgr.getYFYKEventToId(row.id).find(({ id }) => id === EYfykEventId.JM);
    const isActive = !!sect && parseJsonRecord<FavouredSect>(event?.ext).id === sect && members >= jieMeng;
    const share = `${(members * multiple) / 100}%`;
    fill(this, {
      members: sprintf_g('LYYFYKMAIN_15', members >= jieMeng ? '#63e172' : '#ff7358', members, jieMeng),
      yield: sprintf_g('LYYFYKMAIN_16', share) + (isActive ? '' : gutil_char('LYYFYKMAIN_17')),
    });
  }

  // --- Energy and the own mine

  private showEnergy(): void {
    const { energyLimit = 0 } = gxls.getter.getYyzcBaseConfig();
    const { free = 0, nextTs = 0 } = yiYuZhanChangMgr.getYFYKEnergyData() ?? {};
    fill(this, { energy: sprintf_g('LYYFYKMAIN_2', energyLimit - free, energyLimit), energyTime: free > 0 });
    if (free > 0)
      this.energyTime.until(nextTs, {
        format: convertSecondToTime,
        ended: '',
        onEnd: () => yiYuZhanChangMgr.getYFYKEnergy(),
      });
  }

  private showPower(): void {
    fill(this, { power: convertNum(formationMgr.ce(EFormationType.YFYK)) });
  }

  private offerEnergy(): void {
    const { free = 0, buy = 0 } = yiYuZhanChangMgr.getYFYKEnergyData() ?? {};
    if (!free) return gui.tidTip('LYYFYKMAIN_12');
    const extra = getYfykBuyNum(gxls.getter, chongZhiMgr.perks);
    if (buy >= energyPurchases(extra)) {
      if (extra) gui.tidTip('LYYFYKMAIN_11');
      else gui.openLayer('lyYFYKPrivilege');
      return;
    }
    const price = energyPrice(buy)!;
    gui.confirm(sprintf_g('LYYFYKMAIN_10', ...priceArgsOf([price])), () => {
      if (this.isWaiting) return;
      if (isItemsEnough([price], true)) this.waitFor(yiYuZhanChangMgr.buyYFYKEnergy(), () => gui.tidTip('sameless_98'));
      else gui.tidTip('sameless_121');
    });
  }

  private openMine(): void {
    if (yiYuZhanChangMgr.getYFYKMyMineData()?.gain?.receivedTs) gui.openLayer('lyMyYuKuang');
    else gui.tidTip('LYYFYKMAIN_18');
  }

  private showMine(): void {
    const receivedTs = yiYuZhanChangMgr.getYFYKMyMineData()?.gain?.receivedTs ?? 0;
    const share = Math.min(1, (gd.sysTs - receivedTs) / gatheringMs());
    fill(this, {
      'btnMine/txt': !receivedTs,
      progress: { show: !!receivedTs, progress: receivedTs ? share : 0 },
      'progress/txt': `${Math.floor(100 * share)}%`,
    });
  }

  // --- The rest

  private close(isClosed: boolean): void {
    if (!isClosed) return;
    for (const name of SIDE_LAYERS) gui.closeLayer(name);
    endScreen(this, 'LYYFYKMAIN_22');
  }

  private explain(event: number): void {
    // The second click of a double click would close it.
    input.cover();
    const { txtDesc } = gxls.getter.getByIdAndName(EXlsName.YFYK_EVENT, event) ?? {};
    const frame = getEventSpf(event) ?? 'ui:icon-calendar';
    fill(this, {
      catcher: true,
      eventIcon: { frame },
      eventName: getTxt(EXlsName.TXT_DESC, txtDesc, 'name'),
      eventDesc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
    });
  }

  /** At the first visit the view travels to the far end of the mountain and back. */
  private showWay(): void {
    if (!gd.user.get(LOCALSTORAGE_KEYS.YFYK_FIRST_IN, 1)) return;
    this.isPlaced = true;
    gd.user.set(LOCALSTORAGE_KEYS.YFYK_FIRST_IN, 0);
    this.scroll.scrollToRight(2);
    // Whoever touches the map meanwhile keeps the view.
    this.scheduleOnce(() => void (this.isAtEnd && this.scroll.scrollToLeft(1.5)), 2.5);
  }

  private get isAtEnd(): boolean {
    return this.selected === KINDS && this.scroll.maxOffset.x - this.scroll.offset.x < 1;
  }
}
