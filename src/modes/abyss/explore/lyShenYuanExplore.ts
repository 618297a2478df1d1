import { convertNum, EXlsName, gd, gnet, gui, gutil_char, gxls, sprintf_g, thisHour } from '@/game';
import { CountdownView, fill, type Node, part, type Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { ERechargeType } from '@/core/constants/recharge';
import { assign } from '@/core/data/objects';
import { activityXKRQ } from '@/modes/bosses/xkrq/xkrqMgr';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/popUp';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { SYMY_HARM } from '../battle/pfFightSymyResult';
import { checkEnterNextFloor, enterNewFloor } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot, AbyssKey } from '../shenYuanRedPoints';
import { ShenYuanEvent, ShenYuanProto } from '../shenYuanProto';
import { floorOf, WOUNDS_FROM_FLOOR } from '../shenYuanRules';
import { ESymyEventType, type SymyEvent } from '../shenYuanTypes';
import { eventRowOf, floorNameOf, signDataOf } from './eventLooks';
import type { EventPanelView } from './eventPanel';
import { isFight } from './exploreRules';
import type { FloorSceneView } from './floorScene';
import type { MiniMapView } from './miniMap';
import type { OwnPanelView } from './ownPanel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanExplore: void;
  }
}

/** The storage key for the player's choice to skip the playback of this screen's battles. */
const SKIP = 'LYSHENYUANEXPLORE_SKIP';
const HARM_Y = 150;
const { SYMY_EVENT, SYMY_ASSIST } = EFightType;
const isOurs = (type: unknown) => type === SYMY_EVENT || type === SYMY_ASSIST;

/** The player's way through a floor: what is met, the lantern that leads on, and the way down. */
export class LyShenYuanExplore extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  scene!: FloorSceneView;
  event!: EventPanelView;
  own!: OwnPanelView;
  miniMap!: MiniMapView;
  lantern!: Skeleton;
  harm!: Node;

  private _isEntering = true;
  private _isExploring = false;
  private _myRank: { rank?: number; score?: number } = {};

  override onInit(): void {
    fill(this, {
      btnExplore: () => this.explore(),
      btnLog: () => gui.openLayer('lyShenYuanLog'),
      btnGift: () => gui.openLayer('lyShenYuanShop'),
      miniMap: () => gui.openLayer('lyShenYuanMap'),
      btnSkip: () => this.toggleSkip(),
    });
    redPointMgr.setRedPointNode(AbyssDot.LOG, part(this, 'btnLog'));
    this.event.bind({
      act: () => this.act(),
      sign: () => this.sign(),
      bypass: () => shenyuanMgr.skipEvent(this.current),
    });
    this.followEvents();
  }

  override init(): void {
    this.refreshRank();
    this.followTime(thisHour, this.refreshRank);
    gnet.query(ShenYuanProto.GET_WIN_NUM, {});
    this.drawFloor();
    this.drawOwn();
    this.drawSkip();
    this.drawGift();
    this.own.showGain();
    this.own.showRank(this._myRank);
    this.own.showStreak(0);
    this.lantern.play('daiji', true);
    this.scheduleOnce(this.drawTitle, 0.1);
    this.remindOfNextFloor();
    if (this.floor >= WOUNDS_FROM_FLOOR) shenyuanMgr.refreshEvent();
    this.greetFloor();
  }

  private followEvents(): void {
    this.on(ShenYuanEvent.EXPLORE_EVENT, this.onExplored);
    this.on(ShenYuanEvent.DO_EVENT, ({ body }) => {
      if (eventRowOf(body.id)?.eventType === ESymyEventType.LI_BAO) this.drawGift();
      this.drawEvent();
      this.remindOfNextFloor();
      this.refreshRank();
    });
    this.on(ShenYuanEvent.SIGN_EVENT, this.drawEvent);
    this.on(ShenYuanEvent.SKIP_EVENT, () => {
      this.drawEvent();
      this.remindOfNextFloor();
    });
    this.on(FightEvent.FIGHT_CLOSE, ({ type }) => isOurs(type) && this.onFought());
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => void (isOurs(type) && shenyuanMgr.refreshEvent()));
    this.on(ActivityEvent.GET_WORLDBOSS_GETMYRANK, ({ type, data = {} }) => {
      if (type === ERankingType.SYMY_SELF) this._myRank = data;
      this.own.showRank(this._myRank);
    });
    this.on(ShenYuanEvent.USESTAMINAITEM, () => this.own.showStamina());
    this.on(ShenYuanEvent.REFRESH_STAMINA, () => this.own.showStamina());
    this.on(ShenYuanEvent.GET_WIN_NUM, ({ data }) => this.own.showStreak(data.winNum ?? 0));
    this.on(ShenYuanEvent.CHANGE_FLOOR, () => {
      gui.closeLayer('lyShenYuanMap');
      gui.closeLayer('lyShenYuanNextFloor');
      this.redraw();
      enterNewFloor(this.floor);
    });
    this.on(ShenYuanEvent.CHANGE, () => {
      this.redraw();
      this.refreshRank();
      shenyuanMgr.refreshEvent();
    });
    this.on(ShenYuanEvent.CHANGE_INFO, () => {
      this.drawFloor();
      this.greetFloor();
      this.drawGift();
      this.drawOwn();
      if (this.isSkipping && !isFight(eventRowOf(this.current?.id)?.eventType)) this.drawEvent();
    });
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, this.drawGift);
    this.on(ShenYuanEvent.REFRESHEVENT, ({ hp }) => {
      this.redraw();
      if (hp) this.own.showHealth();
    });
    // A mate has beaten the enemy, which counts for the player too.
    this.on(ShenYuanEvent.ISATTACK, () => {
      this.drawEvent();
      this.refreshRank();
    });
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => {
      if (name === 'lyShenYuanMap') this.remindOfNextFloor();
    });
  }

  // --- What is shown

  private get floor(): number {
    return floorOf(shenyuanMgr.getSYMYData());
  }
  private get current(): SymyEvent | undefined {
    const { event } = shenyuanMgr.getSYMYData();
    return event?.id ? event : undefined;
  }
  private get isSkipping(): boolean {
    return gd.user.get(SKIP, false);
  }

  private redraw(): void {
    this.drawTitle();
    this.drawFloor();
    this.drawOwn();
    this.drawEvent();
  }

  private drawTitle(): void {
    fill(this, { 'titleBar/title': floorNameOf(this.floor) });
  }

  private drawFloor(): void {
    this.scene.show(
      this.floor,
      () => {
        this._isEntering = false;
        this.drawEvent();
      },
      () => {
        this._isEntering = true;
        this.drawEvent();
      },
    );
    this.miniMap.show(this.floor, checkEnterNextFloor());
    fill(this, { cost: sprintf_g('LYSHENYUANEXPLORE_3', this.cost) });
  }

  private drawOwn(): void {
    this.own.showHealth();
    this.own.showStamina();
  }

  /** The lantern leads on when nothing stands in the way. */
  private drawEvent(): void {
    const isMoving = this._isEntering || this._isExploring;
    this.event.show(isMoving ? undefined : this.current);
    fill(this, { controls: !isMoving, explore: !this._isEntering && (this._isExploring || !this.current) });
  }

  private drawGift(): void {
    const expiredTs = shenyuanMgr.getSYMYData().liBao?.[0]?.expiredTs ?? 0;
    const isOpen =
      expiredTs > gd.sysTs &&
      chongZhiMgr.checkLimit(chongZhiMgr.getRechargeDataByType(ERechargeType.SYMY_EVENT)[0]?.id ?? 0);
    fill(this, { btnGift: isOpen });
    if (isOpen) part(this, 'btnGift/countdown', CountdownView).until(expiredTs, { onEnd: () => this.drawGift() });
  }

  /** Says where a push has brought the player. */
  private greetFloor(): void {
    if (!shenyuanMgr.newFloor) return;
    gui.showTips(sprintf_g('ABYSS_ARRIVED', floorNameOf(shenyuanMgr.newFloor)));
    shenyuanMgr.newFloor = 0;
  }

  private refreshRank(): void {
    activityXKRQ.getMyRankData(ERankingType.SYMY_SELF);
  }

  /** Asks whether to go down, unless the player doesn't want to be asked. */
  private remindOfNextFloor(): void {
    if (this.current || gd.user.get(AbyssKey.ALERT, false) || !checkEnterNextFloor()) return;
    const parm = {
      content: gutil_char('LYSHENYUANEXPLORE_11'),
      ok: { cb: () => gui.openLayer('lyShenYuanMap') },
      cancel: { cb: () => {} },
    };
    const { Normal: popType } = SequenceLayerType;
    const { AFTERUPLV: priority } = SequenceLayerPriority;
    sequenceLayerMgr.add({ layerName: 'lyShenYuanAlert', popType, priority, isMultiplePop: true, parm }, true);
  }

  // --- Exploring

  private get cost(): number {
    return gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, this.floor)?.stamina ?? 0;
  }

  private explore(): void {
    if (this._isExploring || this._isEntering || this.isWaiting) return;
    if ((shenyuanMgr.getSYMYData().stamina ?? 0) < this.cost) return this.own.offerOil();
    this._isExploring = true;
    const stop = () => {
      this._isExploring = false;
      this.drawEvent();
    };
    this.waitFor(gnet.request(ShenYuanProto.EXPLORE_EVENT, {}), () => {}, stop);
  }

  private onExplored(): void {
    const arrive = () => {
      this._isExploring = false;
      fill(this, { exploreLabel: true });
      this.lantern.play('daiji', true);
      this.drawEvent();
    };
    if (this.isSkipping) return arrive();
    this._isExploring = true;
    this.drawEvent();
    fill(this, { exploreLabel: false });
    this.scene.shake();
    this.lantern.play('animation2', false, () => {
      fill(this, { explore: false });
      this.scene.travel(arrive);
    });
  }

  // --- The event

  private act(): void {
    const { current: event } = this;
    const type = eventRowOf(event?.id)?.eventType;
    if (!event || !type || this.isWaiting) return;
    if (!isFight(type)) return this.waitFor(shenyuanMgr.doEvent(event), () => {});
    if ((event.coldEndTs ?? 0) > gd.sysTs) return gui.tidTip('LYSHENYUANEXPLORE_10');
    const monsterTeam = type === ESymyEventType.PLAYER ? undefined : (event.data?.monsterTeam ?? []);
    fightMgr.fight(SYMY_EVENT, { id: event.id, monsterTeam, skipFight: this.isSkipping });
  }

  /** The team keeps one request of each member, so a new one takes the place of the last. */
  private sign(): void {
    const { current: event } = this;
    if (!event?.data || event.isSign || this.isWaiting) return;
    const sign = () => this.waitFor(gnet.request(ShenYuanProto.SIGN_EVENT, { id: event.id }));
    const last = shenyuanMgr.assistEvents.find(({ uid }) => uid === userMgr.uid);
    if (!last) return sign();
    if (last.winName) {
      shenyuanMgr.receiveAssistReward();
      return sign();
    }
    gui.openLayer('lyShenYuanReplace', { curSignData: signDataOf(event), oldSignData: signDataOf(last), cb: sign });
  }

  private onFought(): void {
    shenyuanMgr.refreshEvent();
    this.scheduleOnce(() => {
      this.showHarm();
      this.own.showGain();
    }, 0.28);
    gnet.query(ShenYuanProto.GET_WIN_NUM, {});
    this.refreshRank();
  }

  /** The damage of the last battle rises where the enemy stands. */
  private showHarm(): void {
    const harm = gd.val<number>(SYMY_HARM) ?? 0;
    gd.val(SYMY_HARM, 0);
    const end = () => {
      this.drawEvent();
      this.remindOfNextFloor();
    };
    if (!harm) return end();
    const { harm: node } = this;
    stopTweens(node);
    assign(node, { active: true, opacity: 0, y: HARM_Y });
    fill(this, { harm: `-${convertNum(harm)}` });
    tween(node)
      .to(0.1, { opacity: 255 })
      .delay(0.4)
      .parallel(tween(node).to(0.4, { y: HARM_Y + 20 }, { easing: 'backOut' }), tween(node).to(0.4, { opacity: 0 }))
      .call(end)
      .start();
  }

  // --- The skip switch

  private drawSkip(): void {
    fill(this, { 'btnSkip/check': this.isSkipping });
  }

  private toggleSkip(): void {
    const { symySkip = 0 } = gxls.getter.getYyzcBaseConfig();
    if (!this.isSkipping && (this._myRank.score ?? 0) < symySkip)
      return gui.showTips(sprintf_g('LYSHENYUANEXPLORE_12', symySkip));
    gd.user.set(SKIP, !this.isSkipping);
    this.drawSkip();
  }
}
