import { EMgr, gmgr, gnet, gui, gutil_char, gxls, showRewardsByLY, sprintf_g } from '@/game';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { mixinArrById } from '@/core/data/lists';
import type { Success } from '@/core/events/reply';
import { colorStr, formatColor } from '@/core/text/richText';
import { CommonEvent } from '@/shell/common/commonEvents';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import '../jmAccessor';
import './itemDetails';
import './warDots';
import { WarGround } from './warGround';
import { typeOf } from './warStore';
import { ZMWarEvent, ZMWarProto } from './warProto';
import { jmWarParserMapKey } from './warRules';
import {
  EJmWarBuildingStatus,
  EJmWarGridType,
  EJmWarItemId,
  EZMWarDataID,
  type WarBuilding,
  type WarInfo,
  type WarPush,
} from './warTypes';

declare module '@/core/registry' {
  interface Managers {
    zMWar: ZMWarManager;
  }
}

const { BUILDING, TOWER } = EJmWarGridType;
const MAP = 'lyZMWarMap';
const DOOMED = '#cd4f4f';
/** Closed with the map, in this order. */
const LAYERS = [
  MAP,
  'lyZMWarJmBag',
  'lyZMWarBag',
  'lyZMWarBuid',
  'lyZMWarRecord',
  'lyJMInfoRankLayer',
  'lyJMInfoRankRewards',
  'lyZMWarBuidFormations',
  'lyJMInfoShowLayer',
];
/** The lowest position that may move the sect. */
const MOVE_POSITION = 3;

/**
 * The sect war: what its server tells, and what the player does in it. The state is in `WarStore`, and the open map in
 * `WarGround`.
 */
export class ZMWarManager extends WarGround {
  constructor() {
    super(EMgr.ZM_WAR);
    this.followReplies();
    this.on(TimeTriggerEvent.H_24, this.data_24h);
  }

  // --- The login and pushes

  /** Runs at each login. */
  open(isNew: boolean): void {
    this.data_24h();
    if (isNew) {
      this.forgetMap();
      this.reset();
    }
    // Changes may have been lost with the connection.
    else if (this.isomap) gnet.query(ZMWarProto.GETINFO, {});
  }

  /** Finds the present hours of attacks and week of war. The server sends the counts that start anew at midnight. */
  data_24h(): void {
    this.fixOpenInterVal();
    this.fixACTInterVal();
  }

  /** Takes the state that is sent when the map opens, and lays it on the map. */
  setData(data: WarInfo): void {
    const { state } = this;
    this.ground.bag = (data.bag ?? []) as GoodsItem[];
    state.round = data.round ?? 0;
    state.propNum = this.suppliesLeft(data.propNum);
    state.huFaVal = data.huFaVal ?? 0;
    state.jmMoveNum = data.jmMoveNum ?? 0;
    state.baseJJCRNum = data.baseJJCRNum ?? 0;
    state.towerJJCRNum = data.towerJJCRNum ?? 0;
    state.skillIds = data.skillIds ?? [];
    state.shopItemBuys = (data.shopItemBuys ?? []) as GoodsItem[];
    this.setWarn(data.warns ?? []);
    this.data_24h();
    this.layMap(data);
    this.emit(ZMWarEvent.MAP_READY);
    this.setAllTagsData();
  }

  private suppliesLeft(used = 0): number {
    return gxls.getter.getJmConfig().warPropNum - used;
  }

  /** Takes a change of the war. What lies on the map is only followed while the map is open. */
  notify(war: WarPush | undefined): void {
    if (!war || !Object.keys(war).length) return;
    const changed: string[] = [];
    const changedFog: string[] = [];
    const hasOpened = !!this.isomap && this.mergeMap(war, changed, changedFog);
    if (war.warns) this.setWarn(war.warns, changed);
    const counts = this.mergeCounts(war);
    if (changed.length) {
      this.isomap?.refreshThing(changed);
      this.emit(ZMWarEvent.MAPUPDATE, { type: 1, updateIdPos: changed });
    }
    if (changedFog.length) {
      this.isomap?.refreshMaskThing(changedFog);
      this.emit(ZMWarEvent.MAPUPDATE, { type: 2, updateIdMaskPos: changedFog });
    }
    if (counts.length) this.emit(CommonEvent.MONEYITEMNUM, { ids: counts });
    if (hasOpened && this.isEmptyMasks) this.emit(ZMWarEvent.EMPTYMASKS);
  }

  /** Returns the counts that money bars show. */
  private mergeCounts(war: WarPush): GoodsItem[] {
    const { state } = this;
    const shown: GoodsItem[] = [];
    if (war.huFaVal !== undefined) {
      state.huFaVal = war.huFaVal;
      shown.push({ id: EZMWarDataID.huFaVal, num: war.huFaVal });
    }
    if (war.propNum !== undefined) {
      state.propNum = this.suppliesLeft(war.propNum);
      shown.push({ id: EZMWarDataID.propNum, num: state.propNum });
    }
    if (war.shopItemBuys) mixinArrById(war.shopItemBuys, state.shopItemBuys);
    state.jmMoveNum = war.jmMoveNum ?? state.jmMoveNum;
    state.baseJJCRNum = war.baseJJCRNum ?? state.baseJJCRNum;
    state.towerJJCRNum = war.towerJJCRNum ?? state.towerJJCRNum;
    state.skillIds = war.skillIds ?? state.skillIds;
    if (war.round) this.round = war.round;
    return shown;
  }

  // --- Replies

  private followReplies(): void {
    this.follow(ZMWarProto, {
      GETINFO: ({ data }) => this.setData(data),
      MOVE: () => {
        gui.tidTip('LYZMWARBUID_22');
        this.close('lyZMWarBuid');
      },
      GETBUILDINGINFO: (reply) => {
        if (reply.body.id) this.ground.details = reply;
      },
      SETATTACKSIGN: () => gui.tidTip('LYFORMATION_9'),
      CLEARATTACKSIGN: () => gui.tidTip('LYZMWARBUID_23'),
      OPENBOX: ({ data: { reward } }) => {
        if (!reward) return;
        showRewardsByLY(reward);
        this.close('lyZMWarBox');
      },
      GETJMTROVE: ({ data }) => {
        this.state.trove = (data.trove as GoodsItem[] | undefined) ?? [];
      },
      BUYITEM: () => gui.tidTip('sameless_98'),
      USEITEM: (reply) => this.useItemShow(reply),
      GETSETTLEINFO: ({ data }) => {
        this.settleInfo = data;
        if (!gmgr.get(EMgr.ZONG_MEN).checkWarRoundSettle(true)) this.openSettel();
      },
      GETFORMATIONS: ({ data: { cardHpMpList, formations }, body }) => {
        if (body.id) return;
        if (cardHpMpList) this.setCardHpMpList(cardHpMpList);
        if (!formations) return;
        this.ground.formations = formations.toSorted((a, b) => (a.group ?? 0) - (b.group ?? 0));
        gmgr.get(EMgr.FORMATION).setWarFormationData(this.formations as never);
      },
      SETBUILDINGFORMATIONS: () => gui.tidTip('LYFORMATION_9'),
    });
  }

  private close(layer: string): void {
    if (gui.getLayer(layer)) gui.closeLayer(layer);
  }

  // --- What the player does on the map

  /** Lifts the fog of a tile for one supply. */
  hitTest([col, row]: readonly [col: number, row: number]): void {
    const isNearOpen = [
      [col - 1, row],
      [col + 1, row],
      [col, row - 1],
      [col, row + 1],
    ].some(([c, r]) => this.isOnMap(c!, r!) && !this.isFogged(c!, r!));
    if (!isNearOpen) gui.tidTip('LYZMWARMAP_FAR');
    else if (this.state.propNum <= 0) gui.tidTip('LYZMWARMAP_NOSUPPLY');
    else gnet.send(ZMWarProto.UNLOCKAREA, { col, row });
  }

  private isOnMap(col: number, row: number): boolean {
    const { mapSize } = this.isomap!.handler;
    return col >= 0 && row >= 0 && col < mapSize.col && row < mapSize.row;
  }

  /** Asks for the use of an item, for which a building may be named. Returns whether the request was sent. */
  useItem(itemId: number, idPos: string): boolean {
    const { selfZhiWeiId } = gmgr.get(EMgr.ZONG_MEN);
    if (!gxls.getter.checkJmWarItemZhiWei(selfZhiWeiId, itemId)) {
      const limit = gxls.getter.getJmConfig().proLimit.find(([item]) => item === itemId)?.[1];
      this.tellPosition(limit || MOVE_POSITION);
      return false;
    }
    if (itemId === EJmWarItemId.MJXZ && !this._useItem_1(BUILDING, 'ITEMDETAIL2_0')) return false;
    if (itemId === EJmWarItemId.SZZX && !this._useItem_1(TOWER, 'ITEMDETAIL2_1')) return false;
    gnet.send(ZMWarProto.USEITEM, { id: itemId, paras: [idPos] });
    return true;
  }

  private tellPosition(position: number): void {
    gui.tidTip('LYZMWARBUID_9', gutil_char<string[]>('LYZMMAIN_1')[position]);
  }

  /** Whether an item still has something of the type to reveal; otherwise it tells the player. */
  private _useItem_1(type: EJmWarGridType, textKey: string): boolean {
    const isHidden = ([id, { jmId }]: [string, WarBuilding]) => {
      const [gridId, col, row] = jmWarParserMapKey(id);
      return (
        typeOf(gridId) === type && (type === TOWER || !!jmId) && this.isFogged(col, row) && !this.getMaskTag(col, row)
      );
    };
    if (!this.isomap || [...this.ground.places].some(isHidden)) return true;
    gui.tidTip(textKey);
    return false;
  }

  /** Effects arrive by push; an item used on a building is confirmed here. */
  useItemShow({ body: { paras = [] } }: Success<typeof ZMWarProto.USEITEM>): void {
    if (paras[0]) gui.tidTip('LYZMWARMAP_USED');
  }

  /** Asks whether to move the sect to a free building. */
  buildingMove(idPos: string): void {
    const { id, selfZhiWeiId } = gmgr.get(EMgr.ZONG_MEN);
    const { jmId: holder, status } = this.getBuidInfo(idPos) ?? {};
    if (holder && holder !== id) return gui.tidTip('LYZMWARBUID_7');
    const { moveProLimit, warMigrateTime } = gxls.getter.getJmConfig();
    const lowest = moveProLimit || MOVE_POSITION;
    if (selfZhiWeiId > lowest) return this.tellPosition(lowest);
    if (this.jmMoveNum >= warMigrateTime) return gui.tidTip('LYZMWARBUID_8');
    const left = formatColor(1, warMigrateTime - this.jmMoveNum);
    const question = sprintf_g('LYZMWARBUID_27', left, warMigrateTime);
    const isDoomed = status === EJmWarBuildingStatus.PREVIEW;
    gui.confirm(isDoomed ? `${colorStr(gutil_char('LYZMWARMAP_DOOMED'), DOOMED)}\n${question}` : question, () =>
      gnet.send(ZMWarProto.MOVE, { id: idPos }),
    );
  }

  // --- The war's end

  /** Shows how the war has ended for the sect, after asking for it if necessary. */
  openSettel(): void {
    if (!this.settleInfo) return void gnet.query(ZMWarProto.GETSETTLEINFO, {});
    const outcome = this.settleInfo.isWin ? 'lyZMWarSuccess' : 'lyZMWarFailure';
    // At the entrance the player has asked for it. On the map it comes by itself.
    if (gui.getLayer('lyZMWarMain')) gui.openLayer(outcome);
    else sequenceLayerMgr.announce(outcome);
  }

  /** Leaves the map with all that lies over it. */
  closeAllLy(): void {
    if (gui.getLayer(MAP)) for (const layer of LAYERS) this.close(layer);
  }
}

export const zMWarMgr = new ZMWarManager();
