import { convertNum, gui, gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, fill, type Layers, type Node, part, UIBase } from '@/ui';
import type { UnitInfo } from '@/battle/sim/fightManager';
import { setInfoLittleCard } from '@/cards/cells';
import { fightMgr } from '../../flow/fightMgr';
import type { SideShow } from '../../flow/flowTypes';
import { showSideHead } from './sideHead';

/** Six cards and the role's artifacts. */
export const UNIT_ROWS = 7;
export const ROW_HEIGHT = 92;
const REPLAY_HEIGHT = 64;

const MEASURES = ['harm', 'treat', 'def'] as const;
type Measure = (typeof MEASURES)[number];

/** The role has a row only if its artifacts did something. */
function unitsOf({ cards, roleAttackInfo: role }: SideShow): Partial<UnitInfo>[] {
  return role?.harm || role?.treat ? [...cards, { ...role, cardId: undefined }] : cards;
}

/** The statistics of a battle. */
export class LyFightRecord extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;

  private _shown!: Layers['lyFightRecord'];

  override init(shown: Layers['lyFightRecord']): void {
    const rows = Math.max(unitsOf(shown.selfShow).length, unitsOf(shown.targetShow).length);
    this.content.height += rows * ROW_HEIGHT + (shown.showReplay ? REPLAY_HEIGHT : 0);
    createDialog({ content: this.content, host: this, tid: 'LYFIGHTRECORD_TITLE' });
    this.reset(shown);
  }

  override reset(shown: Layers['lyFightRecord']): void {
    const { selfShow, targetShow, isWin, showReplay, id } = (this._shown = shown);
    showSideHead(part(this, 'own/head'), selfShow.role, isWin);
    showSideHead(part(this, 'enemy/head'), targetShow.role, !isWin);
    const replay = () => {
      gui.closeLayer(this);
      fightMgr.playRecord(id!);
    };
    fill(this, { btnReplay: { show: !!showReplay && !!id, click: replay } });
    const names = MEASURES.map((_, index) => gutil_char(`LYFIGHTRECORD_${index}`));
    this.tabs.setTabs(names, (index) => this.showMeasure(MEASURES[index]!));
  }

  override onClose(): void {
    this._shown.cb?.();
  }

  /** The bars of both sides share one scale. */
  private showMeasure(measure: Measure): void {
    const sides = { own: unitsOf(this._shown.selfShow), enemy: unitsOf(this._shown.targetShow) };
    const valueOf = (unit: Partial<UnitInfo>) => Math.abs(unit[measure] ?? 0);
    const most = Math.max(1, ...[...sides.own, ...sides.enemy].map(valueOf));
    for (const [name, units] of Object.entries(sides)) {
      const total = units.reduce((sum, unit) => sum + valueOf(unit), 0) || 1;
      for (let index = 0; index < UNIT_ROWS; index++) {
        const row = part(this, `${name}/unit${index}`);
        const unit = units[index];
        row.active = !!unit;
        if (!unit) continue;
        const { cardId, star } = unit;
        if (cardId) setInfoLittleCard(part(row, 'pfLittleCard'), { id: cardId, star });
        fill(row, {
          pfLittleCard: !!cardId,
          artifacts: !cardId,
          value: convertNum(valueOf(unit)),
          share: `${Math.round((100 * valueOf(unit)) / total)}%`,
          bar: { progress: valueOf(unit) / most },
        });
      }
    }
  }
}
