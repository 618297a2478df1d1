import { gaudio, gui } from '@/game';
import { fill, instantiate, type Node, part, UIBase, UIType } from '@/ui';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import type { FightData } from '../flow/fightData';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import type { FightResult } from '../flow/flowTypes';
import { ResultPanel } from './resultPanel';

const MUSIC = 0;
const LOAD_ATTEMPTS = 2;

/**
 * Base class of the victory and defeat layers. They host a panel, offer the statistics, and end the battle on closing.
 */
export abstract class ResultLayer extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  bottomNode!: Node;

  protected _result!: FightResult;
  /** Undefined while it loads, and if that failed. */
  protected _pfts: ResultPanel | undefined;
  /** Set when the layer closes for a replay, after which it opens again. */
  protected _keepsBattle = false;

  protected abstract panelName(): string;
  /** The panel is in place, or will never be. */
  protected abstract onPanelReady(): void;

  override init(result: FightResult): void {
    this._result = result;
    fightMgr.closePanels();
    gaudio.silenceMusic(MUSIC, true);
    this.loadPanel(LOAD_ATTEMPTS);
  }

  /** The guide and links close layers by name, so the battle ends here and not in `closeLayer`. */
  override onClose(): void {
    gaudio.silenceMusic(MUSIC, false);
    if (!this._keepsBattle) fightMgr.endResult(this._result);
  }

  closeLayer(): void {
    gui.closeLayer(this);
  }

  protected get record(): FightData | undefined {
    const { fightType, subFightType = 0 } = this._result;
    return fightDataMgr.getItem(getFightTypeKey(fightType, subFightType));
  }

  /** Shows the statistics button where there are statistics. */
  protected bindStatistics(onOpen?: () => void, cb?: () => void): void {
    const { hideReport, isJump, mvp } = this._result;
    const statistics = mvp ? undefined : this.record?.getStatistics();
    const click = () => {
      onOpen?.();
      gui.openLayer('lyFightRecord', { ...statistics!, cb });
    };
    fill(this, { btnRank: { show: !!statistics && !hideReport && !isJump, click } });
  }

  private loadPanel(attempts: number): void {
    this.load(`prefab/node/${this.panelName()}`, 'prefab', null, (error, prefab) => {
      if (!prefab && attempts > 1) return this.loadPanel(attempts - 1);
      if (prefab) {
        const node = instantiate(prefab);
        this.bottomNode.addChild(node);
        this._pfts = node.getComponent(ResultPanel) ?? undefined;
      } else {
        console.error(`[${this.node.name}]`, error);
      }
      this._pfts?.init(this._result);
      this._pfts?.showBtns(() => this.closeLayer());
      fill(this, { noPanel: !this._pfts });
      if (!this._pfts) this.closeOnTap();
      this.onPanelReady();
    });
  }

  protected closeOnTap(): void {
    gui.onclick(part(this, 'tapArea'), () => this.closeLayer(), false);
  }
}
