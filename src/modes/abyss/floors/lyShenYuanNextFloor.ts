import {
  colorStr,
  convertNum,
  EXlsName,
  getNumById,
  getTxt,
  gnet,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  rowsOf,
  sprintf_g,
} from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { ink } from '@/ui/kit';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { BagEvent } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { Layers } from '@/ui/frame/base/layers';
import { isMonster } from '../explore/exploreRules';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanEvent, ShenYuanProto } from '../shenYuanProto';
import { floorOf } from '../shenYuanRules';
import { pictureOf } from './window';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanNextFloor: { mapId: number };
  }
}

const [ENOUGH, SHORT] = ['#0f7b34', '#cd4f4f'];

const share = (held: number, needed: number) => colorStr(`${held}/${needed}`, held < needed ? SHORT : ENOUGH);

/** Both ways to the next floor. */
export class LyShenYuanNextFloor extends UIBase {
  content!: Node;

  override init({ mapId }: Layers['lyShenYuanNextFloor']): void {
    createDialog({ host: this, content: this.content, tid: 'LYSHENYUANNEXTFLOOR_1' });
    this.on(ShenYuanEvent.CHANGE_INFO, () => {
      if (floorOf(shenyuanMgr.getSYMYData()) >= mapId) gui.closeLayer(this);
    });
    const floor = gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, mapId);
    this.content.active = !!floor;
    if (!floor) return;
    fill(this, {
      floorName: getTxt(EXlsName.TXT_DESC, floor.txtDesc, 'name'),
      picture: { frame: pictureOf(mapId) },
    });
    const [item = 0, price = 0] = floor.condition1?.[0] ?? [];
    setItemInfo({ item: part(this, 'pfItem'), id: item });
    const showHeld = () =>
      fill(this, {
        held: `${gutil_char('LYSHENYUANNEXTFLOOR_5')}${getItemNameByID(item)} (${share(getNumById(item), price)})`,
      });
    this.on(BagEvent.BAG_CHANGE, showHeld);
    showHeld();
    fill(this, { btnPay: () => void (hasEnoughSpends(floor.condition1 ?? [], true) && this.goDown(mapId)) });
    this.showDwellers(mapId);
    this.showGuardian(mapId, floor.condition2?.[0] ?? [0, 0]);
  }

  /** Compares the enemies with the player's formation, because nobody can come back up. */
  private showDwellers(mapId: number): void {
    const powers = rowsOf(EXlsName.SYMY_EVENT)
      .filter(({ floor, eventType }) => floor === mapId && isMonster(eventType))
      .map(({ eventContent }) => gxls.getter.calcMonsterTeamCE(eventContent![0][0]!));
    const [weakest, strongest] = [Math.min(...powers), Math.max(...powers)];
    const own = formationMgr.realCeOpt(EFormationType.DEFAULT, shenyuanMgr.getFormationCardOpts());
    fill(this, {
      dwellers: {
        text: sprintf_g('ABYSS_DWELLERS', ...[weakest, strongest, own].map((power) => convertNum(power))),
        color: own < weakest ? ink.alarm : ink.text,
      },
    });
  }

  private showGuardian(
    mapId: number,
    [event, count]: readonly [event: number, count: number, ...rest: number[]],
  ): void {
    const beaten = shenyuanMgr.getPointNum(event);
    const row = gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, event);
    const isDone = beaten >= count;
    fill(this, {
      goal: sprintf_g('LYSHENYUANNEXTFLOOR_3', count) + (row ? getTxt(EXlsName.TXT_DESC, row.txtDesc, 'name') : ''),
      count: `${gutil_char('LYSHENYUANNEXTFLOOR_2')} (${share(beaten, count)})`,
      boss: { frame: headOf(row?.eventContent?.[0][0]) },
      btnGo: { show: isDone, click: () => this.goDown(mapId) },
      btnFight: {
        show: !isDone,
        click: () => {
          gui.closeLayer('lyShenYuanMap');
          gui.closeLayer(this);
        },
      },
    });
  }

  private goDown(floor: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(ShenYuanProto.CHANGE_FLOOR, { floor }), () => gui.closeLayer(this));
  }
}

/** The round picture of the boss of a monster team. */
function headOf(team: number | undefined): string | null {
  const boss = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, team)?.bossId;
  const card = gxls.getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, boss)?.card;
  const picture = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, card)?.cardHeadCircle;
  return picture ? `userIcon:${picture}` : null;
}
