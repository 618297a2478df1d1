/*
 * Keeps the client's copy of the world data in step with the server and sends the player's world
 * requests. A login leads through `open` to a query whose reply `setInfo` stores as a whole; later
 * pushes go through `notify`, which changes just the parts they carry. Both write to the state
 * inherited from WorldStore first and then emit events, so listeners read new values. Replies to
 * event requests are passed on as events too, and some refusals cause the event list to be loaded
 * again. The end of the module creates the one manager and offers its data to the bonuses and
 * points.
 */
import { EMgr, EStatusCode, gd, gmgr, gnet, type PendingRequest, type Reply, showRewardsByLY } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { bonusReaders } from '@/growth/cultivation/ownCultivation';
import { SettingEvent } from '@/shell/common/commonEvents';
import type { ServerPoints } from '@/shell/points/pointData';
import { EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { TaskData } from '@/social/tasks/taskData';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import './resources/resourceHooks';
import { type ButtonPress, fightEvent, showButtonReward } from './state/eventButtons';
import { wjEventCollection } from './state/wjEventCollection';
import { type DirtyNpc, WanJieEvent, WorldEvent } from './worldEvents';
import { buttonNeeds, worldHooks } from './worldHooks';
import { WanJieProto } from './worldProto';
import { areaRow, buttonRow, eventRow, hasExpired, parseCell, placeOf } from './worldRules';
import { npcOf, WorldStore } from './worldStore';
import {
  type Cell,
  EShenYouSpendType,
  EWorldEventBaseType,
  type WorldData,
  type WorldEventRecord,
  type WorldPlace,
  type WorldPush,
} from './worldTypes';

declare module '@/core/registry' {
  interface Managers {
    wanJie: WanJieManager;
  }
}
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyWJMain_lyWJResPool: true;
  }
}

/** The skill routes have no messages. */
interface SkillFields {
  id?: number;
  score?: number;
  btnType?: number;
}

/**
 * Shared result of `collectEvents` for the case that nothing has expired, which spares a new array
 * per call.
 */
const NO_EVENTS: readonly WorldEventRecord[] = [];

/** Takes the world data that follow the login, together with the points and tasks, and the pushes that change them. */
export class WanJieManager extends WorldStore {
  constructor() {
    super(EMgr.WAN_JIE);
    this.onLoginData(this.open);
    this.onPush('world', this.notify, BEFORE_OTHERS);
    this.on(PointEvent.CHANGE, this._refreshNpcUnlock);
    // The settings can be opened before the world layer exists.
    this.on(SettingEvent.WORLD_ESCAPE, () => {
      // Moves the figure to the main position of its present world; without a readable position
      // nothing happens.
      const cell = parseCell(areaRow(this.worldId)?.mainPos);
      if (cell) this.setPos({ ...cell, worldId: this.worldId });
    });
    this.on(FightEvent.MONSTER_TEAM, ({ monsterTeam, body }) => {
      // Other kinds of battle use the same event, and their `ext` need not be a button press, so
      // they are dropped before the cast.
      if (body.fightType !== EFightType.WORLD_EVENT || !monsterTeam) return;
      const press = body.ext as ButtonPress;
      fightEvent(press, monsterTeam as unknown as MonsterTeam, this.eventByUID(press._id)?.data?.taskId);
    });

    // `setInfo` has already emitted this event without data; the second one tells listeners that
    // the request itself has succeeded.
    this.onSuccess(WanJieProto.WORLD_DATA, ({ data }) => {
      this.setInfo(data as WorldData);
      this.emit(WanJieEvent.WORLD_DATA, { rc: 0 });
    });
    // Replaces the whole list, and a reply without events empties it.
    this.onSuccess(WanJieProto.GET_WORLD_EVENTS, ({ data }) => {
      this.state.events = (data.events as WorldEventRecord[] | undefined) ?? [];
      this.emit(WanJieEvent.GET_WORLD_EVENTS);
    });
    // Uses `onproto` because `onEventDone` has to see failures as well.
    this.onproto(WanJieProto.DOEVENT, this.onEventDone);
    this.onSuccess(WanJieProto.GET_UNLOCK_REWARD, ({ data, body }) => {
      if (data.reward) showRewardsByLY(data.reward);
      // The building is taken from the request.
      this.emit(WorldEvent.NPC_DIRTY, [{ npcId: body.buildingId! }]);
    });
    this.onSuccess(WanJieProto.GET_EVENT_COLLECTION_REWARD, ({ data }) => {
      if (data.reward) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.GET_EVENT_COLLECTION_REWARD);
    });
    this.onSuccess(WanJieProto.GET_NPC_RANDOM_EVENT, ({ data }) =>
      this.emit(WanJieEvent.GET_NPC_RANDOM_EVENT, { eventId: data.id }),
    );
    this.onSuccess(WanJieProto.GET_SKILL_RANDOM_EVENT, ({ data, body }) => {
      // Fields of the reply win over fields of the same name in the request. Without an id in
      // either, nothing is emitted.
      const { id, score, btnType }: SkillFields = { ...body, ...data };
      if (id) this.emit(WanJieEvent.GET_SKILL_RANDOM_EVENT, { eventId: id, score, id: btnType });
    });
    this.onSuccess(WanJieProto.GET_SKILL_SCORE, ({ data }) => this.emit(WanJieEvent.GET_SKILL_SCORE, data));

    // A refused step that the stored event has not passed yet means that the local copy may be out
    // of date. The events are then loaded again and listeners hear nothing of the refusal; other
    // refusals reach them with their `rc`.
    this.onproto(WanJieProto.DO_FAN_PAI_EVENT, ({ rc, data, body }) => {
      if (rc && this.isStaleStep(body)) this.refreshEvents();
      else this.emit(WanJieEvent.DO_FAN_PAI_EVENT, { ...data, rc, idx: body?.idx });
    });
    this.onproto(WanJieProto.DO_FAN_PAI_NEXT, ({ rc, data, body }) => {
      if (rc && this.isStaleStep(body)) this.refreshEvents();
      else this.emit(WanJieEvent.DO_FAN_PAI_NEXT, { ...data, rc });
    });
    // Listeners are told in every case, with the `rc`, and a reward is shown whenever the reply
    // has one.
    this.onproto(WanJieProto.STOP_COMPASS_EVENT, ({ rc, data }) => {
      if (data?.reward) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.STOP_COMPASS_EVENT, { rc, reward: data?.reward });
    });
  }

  // --- Data from the server

  /** Runs at each login. After a lost connection the figure stays where it is. */
  open(isNew: boolean): void {
    // Old data are cleared for a new character before its own are asked for. The query is sent in
    // both cases.
    if (isNew) {
      this.reset();
      wjEventCollection.clean();
      for (const forget of worldHooks.onNewCharacter) forget();
    }
    gnet.query(WanJieProto.WORLD_DATA, {});
  }

  /**
   * Stores a full set of data. Missing fields fall back to defaults, unlike in `notify`, where
   * they keep their value. A `worldIdMax` of -1 means that no world is reached.
   */
  setInfo(data: WorldData & { point?: ServerPoints; task?: TaskData }): void {
    const { world = {} } = data;
    this.state.events = world.events ?? [];
    this.age = data.age ?? 0;
    this.weatherId = data.weatherId ?? 0;
    this.state.worldIdMax = world.worldIdMax ?? -1;
    this.state.speedUpTimes = world.speedUpTimes ?? 0;
    this.state.pools = world.resPools ?? [];
    this.state.areaGrid = world.area ?? [];
    this.state.npcs.set(world.npc ?? []);
    // The server's position counts only the first time. When the data come again after a lost
    // connection, `ready` is still set and the figure is not thrown back.
    if (!this.ready) {
      const [x = 0, y = 0] = world.curPos ?? [];
      this.state.position.restore({ x, y, worldId: world.curId ?? -1 });
      this.state.ready = true;
    }

    wjEventCollection.setData(world.collects ?? []);
    redPointMgr.refresh('lyWJMain_lyWJResPool');
    // The hooks and listeners follow once the state is complete, because they may read it through
    // the manager.
    for (const owner of worldHooks.onData) owner(data);
    this.emit(WanJieEvent.WORLD_DATA, undefined);
    // These two managers may be absent and are then skipped, whereas the one for tasks is
    // required.
    gmgr.get(EMgr.SHEN_YOU)?.setData(world.shenYou ?? {});
    gmgr.get(EMgr.BUILDING_EVENT)?.setData(world.building ?? {});
    if (data.point) this.emit(PointEvent.DATA, data.point);
    gmgr.get(EMgr.REN_WU).setData(data.task);
  }

  /**
   * Applies a partial change: a field that the push leaves out keeps its present value.
   */
  notify(_route: string, push: WorldPush): void {
    this.state.worldIdMax = push.worldIdMax ?? this.worldIdMax;
    this.state.speedUpTimes = push.speedUpTimes ?? this.speedUpTimes;
    if (push.area) {
      this.state.areaGrid = push.area;
      // Map ids start at 1, so the grid's first value belongs to map 1.
      const masks = push.area.map((value, index) => ({ mapId: index + 1, value }));
      this.emit(WanJieEvent.WORLD_MASK, masks);
    }
    if (push.resPools) {
      this.state.pools = push.resPools;
      redPointMgr.refresh('lyWJMain_lyWJResPool');
    }
    wjEventCollection.notify(push.collects);

    // Additions come before deletions, so an event named in both lists ends up deleted. The things
    // left by either are collected and announced together.
    const dirty = [
      ...(push.events ? this.addEvent(push.events) : []),
      ...(push.delEvents ?? []).flatMap((_id) => this.delEvent(_id)),
    ];
    if (dirty.length) this.emit(WorldEvent.NPC_DIRTY, dirty);
    const points = this.state.npcs.update(push.npc ?? []);
    if (push.exitBuildingIds) gmgr.get(EMgr.BUILDING_EVENT)?.delEvents(push.exitBuildingIds);
    pointMgr.notify_structure(points);
  }

  /** Returns the things that moved events have left. */
  private addEvent(pushed: readonly WorldEventRecord[]): DirtyNpc[] {
    const dirty: DirtyNpc[] = [];
    // Picks the events to announce: unknown ones and those that changed their NPC or position. An
    // event with merely new data is stored without an announcement. For a moved one, the thing at
    // its old place is noted for redrawing.
    const events = pushed.filter((event) => {
      const old = this.eventByUID(event._id);
      if (old && npcOf(old) === npcOf(event) && old.pos === event.pos) return false;
      if (old) dirty.push(...thingOf(old));
      return true;
    });
    // The old list has to last until here, since the filter above looks up former places in it.
    // Events with a pushed `_id` are replaced and move to the end.
    this.state.events = [...this.state.events.filter((old) => !pushed.some(({ _id }) => _id === old._id)), ...pushed];
    this.emit(WanJieEvent.EVENTS_NEW, { events });
    return dirty;
  }

  /** Returns the thing that carried the event. */
  private delEvent(_id: string): DirtyNpc[] {
    const event = this.eventByUID(_id);
    // An id that is not stored, for instance of an event already dropped as expired, changes
    // nothing.
    if (!event) return [];
    this.state.events = this.state.events.filter((other) => other !== event);
    const dirty = thingOf(event);
    const isExploration = eventRow(event.id)?.type === EWorldEventBaseType.EXPLORE;
    // A thing exists only if the event had a readable position, which is why `pos` can be
    // asserted.
    if (dirty.length && isExploration) this.emit(RenWuEvent.EXPORT_FINISH, event.pos!);
    return dirty;
  }

  private _refreshNpcUnlock(): void {
    // Later listeners still ask `isChanged` about the present change, so the derived one is announced after them.
    const points = this.state.npcs.unlockByPoints();
    if (points.length) queueMicrotask(() => pointMgr.notify_structure(points));
  }

  // --- The player's figure

  /** Moves the figure at once, also to another world. Returns false if the player has not reached that world. */
  setPos(place: WorldPlace): boolean {
    // Also refuses before the first world data have arrived and for a world without a row.
    if (!this.ready || place.worldId > this.worldIdMax || !areaRow(place.worldId)) return false;
    this.state.position.jump(place);
    this.emit(WanJieEvent.SET_WORLD_POS);
    return true;
  }

  /** The world layer reports the figure's cell every frame. */
  walkedTo(cell: Cell): void {
    // Emits nothing, in contrast to `setPos`, as it runs so often.
    this.state.position.follow(cell);
  }

  // --- Events and rewards

  refreshEvents(): void {
    // The reply replaces the stored list and emits GET_WORLD_EVENTS.
    gnet.query(WanJieProto.GET_WORLD_EVENTS, {});
  }

  /** Drops the events that have expired, and returns them. */
  collectEvents(): readonly WorldEventRecord[] {
    if (!this.state.events.some(isOver)) return NO_EVENTS;
    // The expired events are chosen once and then excluded by identity. Testing the time again
    // could drop an event that the caller never receives.
    const expired = this.state.events.filter(isOver);
    this.state.events = this.state.events.filter((event) => !expired.includes(event));
    return expired;
  }

  /** Presses an event's button. Returns the request, unless a need is unmet or a battle or game begins instead. */
  doEvent(
    eventId: number,
    buttonId: number | undefined,
    _id?: string,
    skipChecks = false,
    taskId?: number,
  ): PendingRequest<typeof WanJieProto.DOEVENT> | undefined {
    // Covers events without a button, for which callers pass `undefined`.
    if (!buttonId) return undefined;
    const button = buttonRow(buttonId);
    // A need is looked up by the button's type and can stop the request by returning a false
    // value. A button without a row or a need goes straight to the server, as does any button with
    // `skipChecks`.
    const need = !skipChecks && button?.needType ? buttonNeeds[button.needType] : undefined;
    if (need && !need(button!, { id: eventId, _id, data: { taskId } })) return undefined;
    return gnet.request(WanJieProto.DOEVENT, { eventId, buttonId, _id });
  }

  /**
   * If the server no longer knows the event, the list is loaded again, and listeners still receive
   * the failure. On success the reward is shown before they are told.
   */
  private onEventDone({ rc, data, body }: Reply<typeof WanJieProto.DOEVENT>): void {
    if (rc === EStatusCode.RES_NOT_EXIST) this.refreshEvents();
    if (rc) return this.emit(WanJieEvent.EVENTS_FINISH, { rc });
    showButtonReward(body ?? {}, data?.reward);
    this.emit(WanJieEvent.EVENTS_FINISH, { rc, btn: body?.buttonId, reward: data?.reward });
  }

  /** Whether the stored step of a card-turning event is not beyond the one that the server has refused. */
  private isStaleStep(request: { _id?: string; cur?: number } = {}): boolean {
    // With a stored step of 2, a refused request for step 2 is stale; with a stored step of 3 it
    // is not. An unknown event or a step of 0 gives false.
    const cur = this.eventByUID(request._id)?.data?.cur;
    return !!cur && cur <= (request.cur ?? 0);
  }

  eventCollectionReward(): PendingRequest<typeof WanJieProto.GET_EVENT_COLLECTION_REWARD> {
    return gnet.request(WanJieProto.GET_EVENT_COLLECTION_REWARD, {});
  }

  openRewardHanler(npcId: number): void {
    // Sends nothing without a waiting reward. The reply then has the NPC redrawn.
    if (this.hasUnlockReward(npcId)) gnet.send(WanJieProto.GET_UNLOCK_REWARD, { buildingId: npcId });
  }

  receiveReward(): PendingRequest<typeof WanJieProto.RECEIVE_REWARD> {
    return gnet.request(WanJieProto.RECEIVE_REWARD, {});
  }

  speedUpReward(): PendingRequest<typeof WanJieProto.SPEEDUP_REWARD> {
    // A count below 0 stands for a free use, in line with `getTimeRewardPrice`, which returns no
    // goods for it. From 0 on the use is bought.
    const type = this.speedUpTimes < 0 ? EShenYouSpendType.FREE : EShenYouSpendType.BUY;
    return gnet.request(WanJieProto.SPEEDUP_REWARD, { type });
  }
}

const isOver = (event: WorldEventRecord) => hasExpired(event, gd.sysTs);

/**
 * Gives at most one thing, and none if the event has no NPC or no readable position.
 */
function thingOf(event: WorldEventRecord): DirtyNpc[] {
  const npcId = npcOf(event);
  const place = placeOf(event.pos);
  return npcId && place ? [{ npcId, pos: { x: place.x, y: place.y } }] : [];
}

/**
 * Created on import, so the handlers of the constructor are registered from then on.
 */
export const wanJieMgr = new WanJieManager();

bonusReaders.npc = () => wanJieMgr.getNpcList();
// Points are numbers, so the yes-or-no answers become 1 or 0. The functions read the manager at
// each call and therefore need no updates. A missing NPC id is looked up as 0.
addPointSources({
  [EPointKey.WORLD_MAP_ID]: () => wanJieMgr.worldIdMax,
  [EPointKey.NPC_ID]: (npcId = 0) => Number(wanJieMgr.isNpcUnlock(npcId)),
  [EPointKey.NPC_EXPLORE]: (npcId = 0) => wanJieMgr.getNpcInfo(npcId).explore,
  [EPointKey.NPC_PASS]: (npcId = 0) => Number(wanJieMgr.getNpcInfo(npcId).isPass),
});
