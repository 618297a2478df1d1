import { EMgr, EXlsName, gd, gmgr, gxls, IManager, rowsOf } from '@/game';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { ResponseOf, Success } from '@/core/events/reply';
import type { Span } from '@/core/time/timeSpans';
import { userMgr } from '@/player/userMgr';
import { ZMWarEvent, type ZMWarProto } from './warProto';
import { attackHoursAt, jmWarParserMapKey } from './warRules';
import {
  EJmWarBuildingStatus,
  EJmWarGridType,
  EZMWarDataID,
  type WarBuilding,
  type WarCardHp,
  type WarFormation,
  type WarTag,
  type WarWarn,
} from './warTypes';

const { BOX, BUILDING, JM_BOX, TOWER } = EJmWarGridType;
const SEEN_ROUND = 'zmWarRound';

/** What lasts while the map is closed. Another character begins with a fresh state. */
const fresh = () => ({
  round: 0,
  /** Supplies left today for lifting fog, and points for opening boxes. */
  propNum: 0,
  huFaVal: 0,
  jmMoveNum: 0,
  baseJJCRNum: 0,
  towerJJCRNum: 0,
  skillIds: [] as readonly number[],
  trove: [] as GoodsItem[],
  shopItemBuys: [] as GoodsItem[],
  /** The keys of the boxes that are still closed. */
  boxes: [] as readonly string[],
  /** The attacks on the sect, also those that have ended. */
  warns: [] as readonly WarWarn[],
  /** The wounds after a battle that is still being shown. */
  newWounds: undefined as readonly WarCardHp[] | undefined,
  selfKey: '',
});

/** What is known until the map closes. Each opening asks for it again. */
const freshGround = () => ({
  places: new Map<string, WarBuilding>(),
  /** What items have shown under the fog, by the tile's key. */
  scouted: new Map<string, EJmWarGridType>(),
  tags: [] as WarTag[],
  /** The thing that was tapped last, and the latest details of a place. */
  tappedKey: '',
  details: undefined as Success<typeof ZMWarProto.GETBUILDINGINFO> | undefined,
  settleInfo: undefined as ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined,
  bag: [] as GoodsItem[],
  formations: [] as readonly WarFormation[],
  wounds: [] as readonly WarCardHp[],
});

export const typeOf = (gridId: number): EJmWarGridType | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, gridId)?.type;

/** How many things of a type the map holds. */
const totalOf = (type: EJmWarGridType): number =>
  rowsOf(EXlsName.JIE_MENG_WAR).reduce((sum, row) => sum + (row.type === type ? row.num : 0), 0);

/** What the player and his sect have in the war, and the queries on it: the base of `ZMWarManager`. */
export abstract class WarStore extends IManager {
  /** The enemy groups wiped out by the present attack. */
  fighWinRound = 0;
  /** The present or next hours of attacks, and the present or next week of war. */
  timeInterVal: Span = { startTs: 0, endTs: 0 };
  openInterVal: Span & { resetTs: number } = { startTs: 0, endTs: 0, resetTs: 0 };

  protected state = fresh();
  protected ground = freshGround();

  protected reset(): void {
    this.state = fresh();
  }
  protected forgetGround(): void {
    this.ground = freshGround();
  }

  // --- Times

  get round(): number {
    return this.state.round;
  }
  set round(round: number) {
    if (round === this.state.round) return;
    this.state.round = round;
    this.emit(ZMWarEvent.NEWROUND);
  }

  /** Whether the player has seen who fell in the night before this round. Each week's war has the same rounds. */
  get hasSeenRound(): boolean {
    return gd.user.get(SEEN_ROUND, 0) === this.roundOfWeek;
  }
  noteRound(): void {
    gd.user.set(SEEN_ROUND, this.roundOfWeek);
  }
  private get roundOfWeek(): number {
    return gxls.getter.getWarOpenTs().resetTs + this.round;
  }

  fixOpenInterVal(): void {
    this.openInterVal = gxls.getter.getWarOpenTs();
    // After the war's end the next week's counts.
    if (gd.sysTs >= this.openInterVal.endTs) {
      const nextWeek = new Date(this.openInterVal.resetTs);
      this.openInterVal = gxls.getter.getWarOpenTs(nextWeek.setDate(nextWeek.getDate() + 7));
    }
  }

  fixACTInterVal(): void {
    this.timeInterVal = attackHoursAt(gd.sysTs);
  }

  // --- Counts and items

  get skillIds(): readonly number[] {
    return this.state.skillIds;
  }
  get jmMoveNum(): number {
    return this.state.jmMoveNum;
  }
  get baseJJCRNum(): number {
    return this.state.baseJJCRNum;
  }
  get towerJJCRNum(): number {
    return this.state.towerJJCRNum;
  }
  get trove(): readonly GoodsItem[] {
    return this.state.trove;
  }

  getDataByItemKey(name: string): number | undefined {
    if (name === EZMWarDataID[EZMWarDataID.propNum]) return this.state.propNum;
    return name === EZMWarDataID[EZMWarDataID.huFaVal] ? this.state.huFaVal : undefined;
  }

  getUseItems(ids: number | readonly number[]): GoodsItem[] {
    const wanted = [ids].flat();
    return this.ground.bag.filter(({ id }) => wanted.includes(id));
  }

  gethasBuyItemNum(shopItemId: number): number {
    return this.state.shopItemBuys.find(({ id }) => id === shopItemId)?.num ?? 0;
  }

  // --- The map

  /** The key of the own sect's base; empty once another sect has taken it. */
  get selfKey(): string {
    return this.state.selfKey;
  }
  get maxBoxNum(): number {
    return totalOf(BOX);
  }
  get maxJmBoxNum(): number {
    return totalOf(JM_BOX);
  }
  get maxTowerNum(): number {
    return totalOf(TOWER);
  }
  get maxBuildingNum(): number {
    return totalOf(BUILDING);
  }
  /** These four count what the sect has discovered. */
  get curBoxNum(): number {
    return this.countFound(BOX);
  }
  get curJmBoxNum(): number {
    return this.countFound(JM_BOX);
  }
  get curTowerNum(): number {
    return this.countFound(TOWER);
  }
  get curBuildingNum(): number {
    return this.countFound(BUILDING);
  }
  /** The sects whose base has been found. */
  get beFoundNum(): number {
    return this.gates.filter(({ isFound }) => isFound).length;
  }
  get survivalJMNum(): number {
    return this.gates.filter(({ jmId, status }) => jmId && status !== EJmWarBuildingStatus.DESTROY).length;
  }
  private get gates(): WarBuilding[] {
    return [...this.ground.places].flatMap(([key, place]) =>
      typeOf(jmWarParserMapKey(key)[0]) === BUILDING ? [place] : [],
    );
  }

  /** Whether fog covers a tile of the open map. */
  protected abstract isFogged(col: number, row: number): boolean;

  /** All but what is still under the fog. Opened boxes have been discovered. */
  private countFound(type: EJmWarGridType): number {
    const hidden = [...this.ground.places.keys(), ...this.state.boxes].filter((key) => {
      const [gridId, col, row] = jmWarParserMapKey(key);
      return typeOf(gridId) === type && this.isFogged(col, row);
    });
    return totalOf(type) - hidden.length;
  }

  getBuidInfo(idPos: string): WarBuilding | undefined {
    return this.ground.places.get(idPos);
  }

  /** How many rings of gates are in this state. */
  ringsWith(status: EJmWarBuildingStatus): number {
    const keys = [...this.ground.places].filter(([, record]) => record.status === status).map(([key]) => key);
    return new Set(keys.map((key) => jmWarParserMapKey(key)[0])).size;
  }

  /** Whether the box is still closed. */
  activeBox(idPos: string): boolean {
    return this.state.boxes.includes(idPos);
  }

  set mapHoldIdPos(idPos: string) {
    this.ground.tappedKey = idPos;
  }

  /** What is known of the building that was tapped last. */
  getHoldDetailInfo(): ResponseOf<typeof ZMWarProto.GETBUILDINGINFO> | undefined {
    const { details, tappedKey } = this.ground;
    return details?.body.id === tappedKey ? details.data : undefined;
  }

  // --- Attacks on the sect

  get warns(): readonly WarWarn[] {
    return this.state.warns;
  }
  /** Whether an attack on the sect is going on. */
  get vailWarn(): boolean {
    return this.warns.some(({ endTs = 0 }) => endTs > gd.sysTs);
  }
  getIsVailWarn(idPos: string, types: readonly number[]): WarWarn | undefined {
    return this.warns.find(({ id, type = 0 }) => id === idPos && types.includes(type));
  }
  /** The markers at the screen's edge. */
  get tags(): readonly WarTag[] {
    return this.ground.tags;
  }

  // --- Groups and their wounds

  get formations(): readonly WarFormation[] {
    return this.ground.formations;
  }
  getFomrations(group: number): WarFormation | undefined {
    return this.formations.find((held) => held.group === group);
  }

  get cardHpMpList(): (WarCardHp & { uniqueId: string })[] {
    return this.ground.wounds as (WarCardHp & { uniqueId: string })[];
  }
  setCardHpMpList(list: readonly WarCardHp[]): void {
    this.ground.wounds = list;
  }
  /** Makes the wounds that arrived during a battle the present ones. */
  fixCardHpMpList(): void {
    if (this.state.newWounds) this.setCardHpMpList(this.state.newWounds);
    this.state.newWounds = undefined;
  }

  packWarFormationItem(entries: readonly FormationEntry[], group: number, idPos: string): WarFormation {
    const placed = entries.flatMap(({ uniqueId, position }) => {
      const card = uniqueId ? cardStorage.getCardByUid(uniqueId) : undefined;
      return card ? [{ card, position }] : [];
    });
    const cards = placed.map(({ card: { id, lv, star, uniqueId }, position }) => {
      const {
        curHp = 100,
        maxHp = 100,
        hpPer = 1,
      } = this.cardHpMpList.find((each) => each.uniqueId === uniqueId) ?? {};
      return { id, lv, star, curHp, maxHp, hpPer, uniqueId, position };
    });
    const ce = placed.reduce((sum, { card }) => sum + card.ce, 0);
    return { cards, group, ce, id: idPos, uid: userMgr.uid, name: userMgr.name };
  }

  // --- The war's end

  get isSettle(): boolean {
    return gmgr.get(EMgr.ZONG_MEN).isSettle;
  }
  get settleInfo(): ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined {
    return this.ground.settleInfo;
  }
  set settleInfo(info: ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined) {
    this.ground.settleInfo = info;
  }
}
