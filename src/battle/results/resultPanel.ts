import { EXlsName, getTxt, gxls } from '@/game';
import { fill, type Node, part, tween, UIBase } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { parseJsonRecord } from '@/core/data/json';
import { GoodsRowView } from '@/items/kit';
import { battleModeOf } from '../flow/battleModes';
import type { FightResult, FightType } from '../flow/flowTypes';
import { playback } from '../flow/playback';

/** Seconds that each step of an entrance takes. */
export const FADE = 0.3;
/** Seconds between two reward cells. */
export const REWARD_INTERVAL = 0.1;

/** A building's battles are named after the building, which the player is looking at. */
const UNNAMED: readonly FightType[] = [EFightType.DONG_TIAN, EFightType.WU_TA, EFightType.MAINLINE];

export function fadeIn(node: Node, delay = 0): void {
  node.opacity = 0;
  tween(node).delay(delay).to(FADE, { opacity: 255 }).start();
}

/** Lets reward cells spring up one after the other. */
export function popIn(cells: readonly Node[]): void {
  cells.forEach((cell, index) => {
    cell.scale = 0;
    tween(cell)
      .delay(REWARD_INTERVAL * index)
      .to(0.5, { scale: 1 }, { easing: 'elasticOut' })
      .start();
  });
}

/** The name of a sub-type's battles; empty if it has no row. */
export const subTypeName = (subType: number | undefined): string =>
  getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, subType)?.txtDesc);

/** A result layer calls these methods on its panel, in this order. */
export interface IFightResultPanel {
  /** The layer then keeps no countdown. */
  readonly isNoTimedClose: boolean;
  /** The end of the countdown starts the next battle. */
  readonly goesOn: boolean;
  init(result: FightResult): void;
  /** `close` closes the layer and ends the battle. */
  showBtns(close: () => void): void;
  /** Starts the entrance in `delay` seconds, and returns when it will be done. */
  _uiIn(delay: number): number;
  /** Fills the victory panel. It is not called after a replay. */
  showReward(): void;
  /** Fills the defeat panel. */
  _showPanel(): void;
  /** The countdown has run out. True if the panel has requested a further battle, which will close the layer. */
  close(): boolean;
}

/** Base of the panels that are built on `ResultSheet`. A subclass usually overrides only `showDes`. */
export class ResultPanel extends UIBase implements IFightResultPanel {
  readonly isNoTimedClose: boolean = false;
  readonly goesOn: boolean = false;
  protected _result!: FightResult;

  override init(result: FightResult): void {
    this._result = result;
    const name = this.battleName;
    fill(this, { desc2: { show: !!name, text: name } });
    this.showDes();
  }

  showBtns(close: () => void): void {
    fill(this, { btnClose: close });
  }

  _uiIn(delay: number): number {
    const bar = part(this, 'imgbar');
    bar.scaleX = 0;
    tween(bar).delay(delay).to(FADE, { scaleX: 1 }, { easing: 'cubicOut' }).start();
    for (const name of ['desc1', 'desc2', 'lines']) {
      const node = this.node.search(name);
      if (node) fadeIn(node, delay + FADE);
    }
    return delay + FADE;
  }

  showReward(): void {
    const strip = part(this, 'panelReward', GoodsRowView);
    strip.show(this.rewards.map(({ id, num }) => ({ id: Number(id), num })));
    popIn(strip.cells);
  }

  _showPanel(): void {}

  close(): boolean {
    return false;
  }

  /** For panels whose remark announces the rewards: a battle that is watched again shows none. */
  protected remarkOnReplay(): void {
    if (playback.director?.isReplay) fill(this, { desc1: { tid: 'LYFIGHTSUCCESS_DONE' } });
  }

  /** Fills the text lines. */
  protected showDes(): void {}

  protected get rewards(): NonNullable<FightResult['reward']> {
    return this._result.reward ?? [];
  }

  protected get battleName(): string {
    const { fightType, subFightType } = this._result;
    if (UNNAMED.includes(fightType)) return '';
    const named = subFightType || gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, fightType)?.subtype;
    return battleModeOf(fightType).nameOf?.(this._result) ?? subTypeName(named);
  }

  /** The record's `ext`, where that is JSON text. */
  protected extOf<Fields extends object>(): Partial<Fields> {
    return parseJsonRecord<Fields>(this._result.ext);
  }

  /** The number that the mode supplies for its panel. */
  protected get score(): number | undefined {
    return battleModeOf(this._result.fightType).scoreOf?.(this._result);
  }
}
