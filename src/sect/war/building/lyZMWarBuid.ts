import {
  colorStr,
  convertNum,
  convertSecondToTime,
  EXlsName,
  gd,
  getItemIconByID,
  getServerOpenDay,
  getTxt,
  gnet,
  gui,
  gutil_char,
  gxls,
  sprintf_g,
  thisHour,
} from '@/game';
import {
  createDialog,
  type ETileListView,
  fill,
  type Node,
  part,
  type PfCe,
  showRows,
  type Skeleton,
  type TileNode,
  UIBase,
} from '@/ui';
import { input } from '@/engine/input/input';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { zongMenMgr } from '../../zongMenMgr';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { jmWarParserMapKey, type TimedEffect, ZMWarTranEffectData } from '../warRules';
import {
  EFormationOperat,
  EJmWarBuildingStatus,
  EJmWarGridType,
  EJmWarInvincibleType,
  EJmWarItemId,
  type WarBuilding,
  type WarGridRow,
} from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { guardSkillOf, towerFloorOn } from './garrisonRules';
import type { GroupsRequest } from './lyZMWarBuidFormations';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The place's key on the map. */
    lyZMWarBuid: string;
  }
}

interface Action {
  text: number;
  click(): void;
  tip?: string;
}

/** What the panel says and offers, by who holds the place when it opens. */
interface Plan {
  txtDesc: number;
  icon: string;
  /** By slot: left, middle and right. */
  buttons: Partial<Record<-1 | 0 | 1, Action>>;
}

const { YYZM, SLCF, JJCR, HYWC, TDTS } = EJmWarItemId;
const SHOWN_EFFECTS: readonly number[] = [YYZM, TDTS];
const [STATION, VIEW, MOVE, ATTACK] = [0, 1, 2, 3];
const HIDDEN = -1;
/** The height of the section for items, which is left out for a place without a holder. */
const ITEMS = 260;
const [LEFT_OVER, USED_UP] = ['#0f7b34', '#cd4f4f'];

const towerFloor = (): number => towerFloorOn(getServerOpenDay(serverOpenTs()));

/** A building or tower of the war's map. */
export class LyZMWarBuid extends UIBase {
  content!: Node;
  panel!: ETileListView<GoodsItem>;
  pfCe!: PfCe;
  effectSpine!: Skeleton;

  private idPos = '';
  private info!: WarBuilding;
  private xls!: WarGridRow;
  private desc = '';
  /** Whether somebody held the place when the panel opened. */
  private isHeld = false;
  private formationNum: number | undefined;

  override init(idPos: string): void {
    const info = zMWarMgr.getBuidInfo(idPos);
    this.isHeld = !!info?.jmId;
    if (!this.isHeld) this.content.height -= ITEMS;
    createDialog({ content: this.content, host: this, tid: 'ZM_SITE_lyZMWarMain' });
    const row = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(idPos)[0]);
    this.content.active = !!info && !!row;
    if (!info || !row) return console.error('please check key:', idPos);
    this.idPos = idPos;
    this.info = info;
    this.xls = row;
    this.showPlan();
    this.showHolder();
    this.showItems();
    this.showEffects();
    this.schedule(this.showEffects, 1);
    this.follow();
    fill(this.content, { btnHelp: () => this.toggleHelp() });
    this.askForGuards();
    this.followTime(thisHour, this.askForGuards);
  }

  private follow(): void {
    this.on(ZMWarEvent.SETBUILDINGFORMATIONS, this.askForGuards);
    this.on(ZMWarEvent.CLEARBUILDINGFORMATIONS, this.askForGuards);
    this.on(ZMWarEvent.GETBUILDINGINFO, ({ body, data }) => {
      if (body.id === this.idPos) this.showGuards(data.formationNum ?? 0, data.ce ?? 0);
    });
    this.on(ZMWarEvent.USEITEM, ({ body: { id = 0 } }) => {
      if (id === JJCR || id === SLCF) this.playEffect(id === JJCR ? 'animation_jian' : 'animation_jia');
      this.showItems();
    });
    this.on(ZMWarEvent.MAPUPDATE, (update) => {
      if (update.type !== 1 || !update.updateIdPos.includes(this.idPos)) return;
      this.info = zMWarMgr.getBuidInfo(this.idPos) ?? this.info;
      this.showHolder();
      this.showItems();
      this.showEffects();
      // An attack changes the guardian's health and the groups, which the description names.
      this.desc = this.description;
      this.askForGuards();
    });
  }

  private askForGuards(): void {
    gnet.query(ZMWarProto.GETBUILDINGINFO, { id: this.idPos });
  }

  private get isBuilding(): boolean {
    return this.xls.type === EJmWarGridType.BUILDING;
  }
  private get isOwn(): boolean {
    return !!this.info.jmId && this.info.jmId === zongMenMgr.id;
  }

  // --- Buttons and texts, which stay as they are while the panel is open

  private get plan(): Plan {
    const { txtDesc = 0, type } = this.xls;
    const [held, free] = typeof txtDesc === 'number' ? [txtDesc, txtDesc] : txtDesc[0];
    const isTower = type === EJmWarGridType.TOWER;
    const texts = gutil_char<string[]>('LYZMWARBUID_0');
    const open = (operation: EFormationOperat, more: Pick<GroupsRequest, 'title' | 'lowerCe' | 'btnTxt'>) => () =>
      gui.openLayer('lyZMWarBuidFormations', { idPos: this.idPos, type: operation, ...more });
    const station: Action = {
      text: STATION,
      click: open(EFormationOperat.SELECT, { title: texts[STATION], ...(isTower && { lowerCe: towerFloor() }) }),
    };
    const view: Action = { text: VIEW, click: open(EFormationOperat.VISIT, { title: texts[VIEW] }) };
    const hasThorns = this.info.effects
      ?.map(ZMWarTranEffectData)
      .some(({ id, endTs }) => id === HYWC && endTs > gd.sysTs);
    const attack: Action = {
      text: ATTACK,
      click: open(EFormationOperat.SELECTATTCK, { title: gutil_char('LYZMWARBUID_6'), btnTxt: texts[ATTACK] }),
      ...(!isTower && hasThorns && { tip: 'LYZMWARBUID_13' }),
    };
    const isForeign = !!this.info.jmId && !this.isOwn;
    if (isTower || this.info.jmId)
      return {
        txtDesc: held,
        icon: isTower ? 'build4' : 'build3',
        buttons: { [-1]: isForeign ? attack : station, 1: view },
      };
    const move = () => zMWarMgr.buildingMove(this.idPos);
    return { txtDesc: free, icon: 'build1', buttons: { 0: { text: MOVE, click: move } } };
  }

  private showPlan(): void {
    const { txtDesc, icon, buttons } = this.plan;
    const isTower = !this.isBuilding;
    const texts = gutil_char<string[]>('LYZMWARBUID_0');
    this.desc = this.description;
    fill(this, {
      builTitle: getTxt(EXlsName.TXT_DESC, txtDesc),
      'scene/icon': { frame: `warPlaces:${icon}` },
      desc: this.desc,
      lowerCe: isTower,
    });
    if (isTower) this.pfCe.setValue({ ce: towerFloor(), needTween: false });
    for (const slot of [-1, 0, 1] as const) {
      const action = buttons[slot];
      fill(part(this, `btn${slot}`), {
        '.': !!action,
        button: { text: action && texts[action.text], click: action?.click },
        txtTip: { show: !!action?.tip, text: action?.tip ? gutil_char(action.tip) : '' },
      });
    }
  }

  // --- What changes

  private get hasGuardian(): boolean {
    return this.isBuilding && !!this.info.jmId;
  }

  private get description(): string {
    if (!this.hasGuardian) return getTxt(EXlsName.TXT_DESC, this.plan.txtDesc, 'desc');
    const health = sprintf_g('LYZMWARBUID_28', `${(100 * (this.info.bossRate ?? 1)).toFixed(2)}%`);
    return this.isOwn ? `${health}\n${gutil_char('LYZMWARBUID_OPEN')}` : health;
  }

  private showHolder(): void {
    const { jmName, isSign, bossRate = 1, jmId } = this.info;
    const canMark = !!jmId && !this.isOwn && this.info.status !== EJmWarBuildingStatus.DESTROY;
    const [mark, unmark] = [ZMWarProto.SETATTACKSIGN, ZMWarProto.CLEARATTACKSIGN];
    fill(this, {
      subName: jmName || gutil_char('LYZMWAR_1'),
      health: { show: this.hasGuardian, progress: bossRate },
      attackTag: {
        show: canMark,
        frame: isSign ? 'ui:icon-targeting.cinnabar' : 'ui:icon-targeting.ink',
        click: () => {
          if (this.isWaiting) return;
          this.waitFor(
            this.info.isSign ? gnet.request(unmark, { ids: [this.idPos] }) : gnet.request(mark, { id: this.idPos }),
          );
        },
      },
    });
  }

  /** The items that can be used on the place. */
  private get useItems(): GoodsItem[] {
    if (!this.info.jmId) return [];
    return zMWarMgr.getUseItems(this.isOwn ? [YYZM, SLCF] : [JJCR]).filter(({ num }) => num > 0);
  }

  private showItems(): void {
    const { warFunTime, warTowerTime } = gxls.getter.getJmConfig();
    const limit = this.isBuilding ? warFunTime : warTowerTime;
    const used = this.isBuilding ? zMWarMgr.baseJJCRNum : zMWarMgr.towerJJCRNum;
    const left = Math.max(0, Math.min(limit, limit - used));
    const items = this.useItems;
    fill(this, { items: this.isHeld && !!this.info.jmId, noItems: !items.length });
    this.panel.setRows(items, (cell: TileNode, { id, num }) => {
      const detail = { ext: { idPos: this.idPos }, id, num, detailType: ITEM_DETAIL_TYPE.ZMWAR };
      setItemInfo({ item: part(cell, 'pfItem'), id, num, cb: () => gui.openLayer('lyItemDetail2', detail) });
      const count = colorStr(left, left ? LEFT_OVER : USED_UP);
      fill(cell, { limitNum: { show: id === JJCR && !!limit, text: sprintf_g('LYZMWARBUID_29', count, limit) } });
    });
  }

  private showEffects(): void {
    const running = (this.info.effects ?? [])
      .map(ZMWarTranEffectData)
      .filter(({ id, endTs }) => SHOWN_EFFECTS.includes(id) && endTs > gd.sysTs);
    showRows(part(this, 'Layout'), running, (row, { id, endTs, type }: TimedEffect) => {
      const isGuardian = type === EJmWarInvincibleType.BOSS;
      const name = getTxt(EXlsName.TXT_ITEM, gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.txtItem);
      fill(row, {
        skillItem: !isGuardian,
        'skillItem/icon': { frame: isGuardian ? null : getItemIconByID(id) },
        desc: isGuardian ? gutil_char('LYZMWARBUID_24') : sprintf_g('LYZMWARBUID_11', name),
        time: sprintf_g('LYZMWARBUID_12', convertSecondToTime((endTs - gd.sysTs) / 1000)),
      });
    });
  }

  private showGuards(num: number, ce: number): void {
    this.formationNum = Math.max(0, num);
    const unknown = gutil_char('LYZMWARBUID_30');
    const guards = sprintf_g('LYZMWARBUID_3', num === HIDDEN ? unknown : num, ce === HIDDEN ? unknown : convertNum(ce));
    fill(this, {
      desc: this.desc ? `${guards}\n${this.desc}` : guards,
      effectNode: !this.isBuilding && this.formationNum > 0,
    });
  }

  /** The strength that each guard gains from the others. */
  private toggleHelp(): void {
    const help = part(this, 'btnHelpContent');
    input.cover();
    help.active = !help.active;
    if (!help.active || this.formationNum === undefined) return;
    const skill = guardSkillOf(this.xls.buff, this.formationNum);
    const { txtSkill } = gxls.getter.getByIdAndName(EXlsName.TRICKS_SKILLS, skill) ?? {};
    const text = txtSkill ? getTxt(EXlsName.TXT_SKILL, txtSkill, '_desc') : gutil_char('ZMWAR_NO_GUARD');
    fill(help, { rContent: text });
  }

  private playEffect(animation: string): void {
    const { effectSpine } = this;
    effectSpine.node.active = true;
    effectSpine.play(animation, false, () => (effectSpine.node.active = false));
  }
}
