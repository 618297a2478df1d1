import { colorStr, convertNum, gd, gui, gutil_char, gxls, sprintf_g, thisMinute } from '@/game';
import { createDialog, fill, type Node, part, showRows, UIBase } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { checkFormation } from '@/cards/formation/checkFormation';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { type YfykMineDetail, YiYuZhanChangEvent as Events } from '../mineProto';
import type { MineKindRow } from '../mineRows';
import { isRelaxTime, mineKind } from '../mineRules';
import { EYfykMineStatus, type SlotAddress } from '../mineTypes';
import { yiYuZhanChangMgr } from '../yiYuZhanChangMgr';
import { drawMarks, drawVein, showYield } from './vein';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYuKuangDetail: SlotAddress;
  }
}

export const [HEAD, TEAM, FOOT] = [176, 190, 112];
const { NONE, PLAY } = EYfykMineStatus;
/** All mines lie in one area. */
const AREA = 1;

type ShownCard = { id?: number; lv?: number; star?: number };

/** A slot that somebody else holds, or nobody. */
export class LyYuKuangDetail extends UIBase {
  content!: Node;

  private address: SlotAddress = { ksId: 0, kcId: 0 };
  private detail: YfykMineDetail | undefined;

  override init(address: SlotAddress): void {
    const row = mineKind(address.ksId);
    if (!row || !address.kcId) return;
    this.address = address;
    this.content.height = HEAD + TEAM * row.monsterTeam.length + FOOT;
    createDialog({ content: this.content, host: this, tid: 'LYYUKUANGDETAIL_5' });
    this.on(Events.YUN_FU_YU_KUANG_MINEDETAIL, (detail) => this.show(row, detail));
    const formationType = EFormationType.YFYK;
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType } });
    fill(this, {
      marks: false,
      holder: false,
      teams: false,
      btnRewards: () => showYield(row.id),
      btnFight: () => this.askToFight(),
    });
    drawVein(this.node, address);
    this.showEnergy();
    this.schedule(this.showEnergy, 1);
    const ask = () => yiYuZhanChangMgr.getYFYKMineDetail(address.ksId, address.kcId);
    this.followTime(thisMinute, ask);
    ask();
  }

  private get energy(): number {
    const { energyLimit = 0 } = gxls.getter.getYyzcBaseConfig();
    return energyLimit - (yiYuZhanChangMgr.getYFYKEnergyData()?.free ?? 0);
  }

  private showEnergy(): void {
    const { energyLimit } = gxls.getter.getYyzcBaseConfig();
    const left = colorStr(this.energy, this.energy > 0 ? '#0f7b34' : '#cd4f4f');
    fill(this, { energy: `${gutil_char('LYYUKUANGDETAIL_7')}${left}/${energyLimit}` });
  }

  private show(row: MineKindRow, detail: YfykMineDetail): void {
    const { ksId, kcId, status, defence = 0, teams = [], userInfo } = detail;
    // The reply may be that of the slot that the player looked at before.
    if (!status || ksId !== row.id || kcId !== this.address.kcId) return;
    this.detail = detail;
    fill(this, { marks: defence > 0, teams: true });
    drawMarks(this.node, defence);
    const isPlayer = status === PLAY;
    fill(this, { holder: { show: isPlayer, text: sprintf_g('LYYFYKRANKING_2', userInfo?.sid, userInfo?.name) } });
    part(this, 'marks').y = isPlayer ? -66 : -34;
    const count = row.monsterTeam.length;
    showRows(part(this, 'teams'), row.monsterTeam, (panel, team, index) => {
      panel.y = this.content.height / 2 - HEAD - TEAM * (index + 0.5);
      const monsters = status === EYfykMineStatus.MONSTER ? gxls.getter.getMonsterTeam(team) : [];
      const cards: ShownCard[] = monsters.length
        ? monsters.map(({ cardId, lv, star }) => ({ id: cardId, lv, star }))
        : (teams[index]?.formations ?? []);
      const ce = monsters.length ? gxls.getter.calcMonsterTeamCE(team) : (teams[index]?.ce ?? 0);
      fill(panel, {
        teamName: gutil_char('LYYUKUANGDETAIL_1') + (count > 1 ? index + 1 : ''),
        power: cards.length > 0,
        ce: convertNum(ce),
        nobody: !cards.length,
      });
      part(panel, 'cards').children.forEach((cell, place) => {
        const card = cards[place];
        cell.active = !!card;
        if (card) setInfoLittleCard(cell, { ...card, id: card.id ?? 0 });
      });
    });
  }

  /** A first mine is taken without a question, unless it is somebody's. */
  private askToFight(): void {
    const { detail } = this;
    if (!detail) return;
    const { status } = detail;
    if (this.energy <= 0) return gui.tidTip('LYYUKUANGDETAIL_4');
    if (!yiYuZhanChangMgr.getYFYKEnergyData()?.occupyNum && status !== PLAY) return this.take(detail);
    const what = gutil_char<string[]>('LYYFYKMAIN_9')[status === NONE ? 0 : status === PLAY ? 2 : 1];
    gui.alert({
      title: gutil_char('LYYUKUANGDETAIL_2'),
      content: sprintf_g('LYYFYKMAIN_8', what),
      enableClose: true,
      ok: { cb: () => this.take(detail) },
      cancel: {},
    });
  }

  private take({ ksId, kcId, status, userInfo }: YfykMineDetail): void {
    if (status === PLAY && isRelaxTime(gd.sysTs)) return gui.tidTip('LYYUKUANGDETAIL_6');
    if (status !== NONE) fightMgr.fight(EFightType.YFYK, { kqId: AREA, ksId, kcId, status, uid: userInfo?.uid });
    else if (checkFormation(EFightType.YFYK, EFormationType.YFYK)) yiYuZhanChangMgr.YFYKFightNone(ksId, kcId);
    gui.closeLayer(this);
  }
}
