import { convertNum, gd, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, showRows, type TileNode, UIBase } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { fightMgr } from '@/battle/flow/fightMgr';
import { setInfoLittleCard } from '@/cards/cells';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { zongMenMgr } from '../../zongMenMgr';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { ZMWarTranEffectData } from '../warRules';
import { EFormationOperat, EJmWarItemId, type WarFormation } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { formationOfGroup } from './garrisonRules';
import './warGroups';

export interface GroupsRequest {
  type: EFormationOperat;
  title: string;
  /** The key of the place that is held, attacked or looked at. */
  idPos?: string;
  /** The power that a group needs. */
  lowerCe?: number;
  /** The caption of the main button. */
  btnTxt?: string;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarBuidFormations: GroupsRequest;
  }
}

const { SELECT, VISIT, SET, SELECTATTCK } = EFormationOperat;
const [GOOD, BAD, PLAIN] = ['#0f7b34', '#cd4f4f', '#867263'];

const isDown = ({ cards = [] }: WarFormation): boolean => cards.every(({ hpPer = 1 }) => hpPer <= 0);

/** The groups in which the player's cards fight in the war, or those that hold a place. */
export class LyZMWarBuidFormations extends UIBase {
  content!: Node;
  list!: ETileListView<WarFormation>;

  private request!: GroupsRequest;
  private picked: number[] = [];

  override init(request: GroupsRequest): void {
    this.request = request;
    createDialog({ content: this.content, host: this, tid: 'ZMWAR_GROUP_STATION' }).setTitle(request.title);
    this.on(ZMWarEvent.GETFORMATIONS, ({ body, data }) => {
      if ((body.id ?? '') === this.askedId) this.show(data.formations ?? []);
    });
    this.on([ZMWarEvent.CLEARBUILDINGFORMATIONS, TimeTriggerEvent.H_24], this.ask);
    // An enemy may have routed a group, or the sect has moved away from it.
    this.on(ZMWarEvent.MAPUPDATE, (update) => {
      const keys = update.type === 1 ? update.updateIdPos : [];
      if (this.list.datas.some(({ id = '' }) => keys.includes(id))) this.ask();
    });
    const holder = zMWarMgr.getBuidInfo(request.idPos ?? '')?.jmId;
    this.on(FightEvent.FIGHT_CLOSE, () => {
      if (zMWarMgr.getBuidInfo(request.idPos ?? '')?.jmId === holder) return this.ask();
      // The place has been taken, and its panel still offers to attack it.
      gui.closeLayer('lyZMWarBuid');
      gui.closeLayer(this);
    });
    const { type } = request;
    const mayGo = type === SELECT || type === SELECTATTCK;
    fill(this.content, {
      hint: { show: type !== VISIT, text: gutil_char('ZMWAR_GROUP_HINT') },
      btnGo: {
        text: mayGo ? (request.btnTxt ?? gutil_char('ZMWAR_GROUP_STATION')) : gutil_char('OK'),
        click: () => (mayGo ? this.go() : gui.closeLayer(this)),
      },
    });
    this.ask();
  }

  /** The own groups are asked for without a place. */
  private get askedId(): string {
    return this.request.type === VISIT ? (this.request.idPos ?? '') : '';
  }

  private ask(): void {
    gnet.query(ZMWarProto.GETFORMATIONS, this.askedId ? { id: this.askedId } : {});
  }

  private show(groups: WarFormation[]): void {
    this.picked = this.picked.filter((group) => {
      const held = groups.find((each) => each.group === group);
      return held && this.canGo(held);
    });
    const empty = gutil_char(this.isHidden ? 'ZMWAR_HIDDEN_GROUPS' : 'ZMWAR_NO_GROUPS');
    this.list.setRows(groups, this.drawGroup, { keepPos: true, empty });
  }

  /** Whether a leaf keeps others from seeing who holds the place. */
  private get isHidden(): boolean {
    const { jmId, effects = [] } = zMWarMgr.getBuidInfo(this.request.idPos ?? '') ?? {};
    const leaf = effects.map(ZMWarTranEffectData).find(({ id }) => id === EJmWarItemId.YYZM);
    return jmId !== zongMenMgr.id && !!leaf && leaf.endTs > gd.sysTs;
  }

  private canGo(group: WarFormation): boolean {
    const { cards = [], id, ce = 0 } = group;
    return cards.length > 0 && !id && !isDown(group) && ce >= (this.request.lowerCe ?? 0);
  }

  private stateOf(held: WarFormation): { tid: string; color: string } {
    const { id, ce = 0 } = held;
    if (id) return { tid: id === this.request.idPos ? 'ZMWAR_GROUP_HERE' : 'ZMWAR_GROUP_AWAY', color: PLAIN };
    if (isDown(held)) return { tid: 'ZMWAR_GROUP_FALLEN', color: BAD };
    if (ce < (this.request.lowerCe ?? 0)) return { tid: 'ZMWAR_GROUP_WEAK', color: BAD };
    return { tid: 'ZMWAR_GROUP_READY', color: GOOD };
  }

  private drawGroup(cell: TileNode, held: WarFormation): void {
    const { group = 0, cards = [], ce = 0, id, name } = held;
    const { type } = this.request;
    const isVisit = type === VISIT;
    const isPicked = this.picked.includes(group) && !isVisit;
    fill(cell, {
      picked: isPicked,
      name: isVisit ? (name ?? '') : sprintf_g('ZMWAR_GROUP', group),
      state: { show: !isVisit && cards.length > 0, ...this.stateOf(held) },
      ce: cards.length ? sprintf_g('ZMWAR_POWER', convertNum(ce)) : '',
      empty: { show: !cards.length, text: gutil_char('ZMWAR_GROUP_EMPTY') },
      btn: {
        show: !isVisit,
        tid: id ? 'ZMWAR_GROUP_BACK' : 'ZMWAR_GROUP_EDIT',
        click: () => (id ? this.recall(held) : this.arrange(group)),
      },
      '.': () => this.pick(held),
    });
    showRows(part(cell, 'cards'), cards, (node, { id: card = 0, lv = 1, star = 1, hpPer = 1 }) => {
      setInfoLittleCard(part(node, 'pfLittleCard'), { id: card, lv, star });
      fill(node, { health: { progress: hpPer }, fallen: hpPer <= 0 });
    });
  }

  private pick(held: WarFormation): void {
    const { type } = this.request;
    const { group = 0, cards = [], id } = held;
    if (type === VISIT || type === SET) return;
    if (!cards.length) return this.arrange(group);
    if (!this.canGo(held)) return gui.tidTip(id ? 'ZMWAR_GROUP_BUSY' : this.stateOf(held).tid);
    if (type === SELECTATTCK) this.picked = [group];
    else
      this.picked = this.picked.includes(group)
        ? this.picked.filter((each) => each !== group)
        : [...this.picked, group];
    this.show(this.list.datas);
  }

  private arrange(group: number): void {
    const formationType = formationOfGroup(group);
    gui.openLayer('lyFormationMain', { formationType, type: EFightType.WAR, cb: () => this.ask() });
  }

  private recall({ id = '', group = 0 }: WarFormation): void {
    if (!this.isWaiting) this.waitFor(gnet.request(ZMWarProto.CLEARBUILDINGFORMATIONS, { id, groups: [group] }));
  }

  private go(): void {
    const { type, idPos: id = '' } = this.request;
    const { picked: groups } = this;
    if (!groups.length) return gui.tidTip('ZMWAR_GROUP_PICK');
    if (type === SELECTATTCK) return fightMgr.fight(EFightType.WAR, { ext: JSON.stringify({ id, group: groups[0] }) });
    if (this.isWaiting) return;
    this.waitFor(gnet.request(ZMWarProto.SETBUILDINGFORMATIONS, { id, groups }), () => gui.closeLayer(this));
  }
}
