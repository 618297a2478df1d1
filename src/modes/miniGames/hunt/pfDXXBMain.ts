import { convertSecondToTime, convertSecondToTime6, gd, gui, sprintf_g } from '@/game';
import { fill, type Label, type Node, part, type RichText, TapPage } from '@/ui';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { EActivityNormalType } from '@/activities/activityTypes';
import { DanXueXunBaoMgr as hunt } from './danXueXunBaoMgr';
import { CangBaoEvent } from './huntProto';
import { BOX_KEY, huntParam } from './huntRules';
import { PfDXXBMap } from './map/pfDXXBMap';

/** The seconds after which the label changes between the number of keys and the time to the next one. */
const PHASE = 3;
/** The seconds between two requests for a key that is due. */
const RETRY = 5;

/** The maze, with the player's keys and the opened boxes below it. */
export class PfDXXBMain extends TapPage {
  map!: Node;
  timeL!: Label;
  progressL!: RichText;
  keysNumL!: Label;
  progress!: Node;
  btnAdd!: Node;

  private _ts1s = 0;
  /** Below 0 the label shows the keys, above it the time. */
  private _keyTxtType = 0;
  private _isSendKeyNum = 0;

  override init(): void {
    const { OPEN_BOX, RESET_BOX, REFRESH_KEYS } = CangBaoEvent;
    this.on([OPEN_BOX, RESET_BOX, NormalActivityEvent.DATA], this.showProgress);
    this.on(REFRESH_KEYS, () => this.refreshKeysNum(true));
    this.on(NormalActivityEvent.CHANGE, (kinds) => kinds.includes(EActivityNormalType.XB) && this.showKeys());
    this.showTime();
    this.showProgress();
    this.refreshKeysNum(true);
    part(this.map, '.', PfDXXBMap).init();
    gui.onclick(this.btnAdd, () => gui.openLayer('lyItemSource', { id: BOX_KEY, num: hunt.keyNum }), true);
  }

  override update(dt: number): void {
    this._ts1s += dt;
    if (this._ts1s <= 1) return;
    this._ts1s -= 1;
    this.showTime();
    this.refreshKeysNum();
  }

  private showTime(): void {
    this.timeL.text = convertSecondToTime6(Math.floor(Math.max(0, hunt.endTs - gd.sysTs) / 1000));
  }

  private showProgress(): void {
    const goal = huntParam('dxxbGetHighBoxTime');
    this.progressL.text = sprintf_g('PFDXXBMAIN_2', Math.min(goal, hunt.boxReceivedIds.length), goal);
  }

  /** Shows the keys and the time to the next one in turns. `isFilled` begins with the keys. */
  private refreshKeysNum(isFilled = false): void {
    if (isFilled) this._keyTxtType = -PHASE;
    const direction = -Math.sign(this._keyTxtType);
    const { keyRefreshTs } = hunt;
    if (direction < 0 && keyRefreshTs > gd.sysTs && !isFilled)
      this.keysNumL.text = convertSecondToTime(Math.floor((keyRefreshTs - gd.sysTs) / 1000));
    else this.showKeys();
    this._keyTxtType += direction;
    if (!this._keyTxtType) this._keyTxtType = PHASE * direction;
    if (!hunt.isRunning || !keyRefreshTs || gd.sysTs < keyRefreshTs) return;
    if (!this._isSendKeyNum || this._isSendKeyNum > RETRY) {
      this._isSendKeyNum = 0;
      hunt.sendRefreshKeys();
    }
    this._isSendKeyNum++;
  }

  private showKeys(): void {
    const limit = huntParam('dxxbBoxKeyLimit');
    this.keysNumL.text = `${hunt.keyNum}/${limit}`;
    fill(this, { [this.progress.name]: { progress: Math.min(1, hunt.keyNum / limit) } });
  }
}
