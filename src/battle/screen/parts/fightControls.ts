import { EMgr, EXlsName, gmgr, gui, gutil_char, gxls, PRIORITY } from '@/game';
import { Component, fill, part, stopTweens, tween } from '@/ui';
import { game } from '@/engine/game';
import { pointMgr } from '@/shell/points/pointMgr';
import type { FightData } from '../../flow/fightData';
import { fightMgr } from '../../flow/fightMgr';
import { FightAlert, type FightType } from '../../flow/flowTypes';
import { EFightType, EFightTypeExt } from '../../sim/kinds/fightTypes';
import { fightDirector, PlayMode } from '../../stage/fightDirector';
import { fightSpeed } from '../../stage/services/fightSpeed';
import { meets, type SpeedButton } from './speedButton';

declare module '@/config/tables' {
  interface GlobalParams {
    /** The point condition for skipping, and the VIP level that replaces it. */
    skipUnlock: [[point: number, value: number]];
    skipPrivilege: number;
    /** The round from which a player below that VIP level may skip a battle of the story. */
    skipPtUnlock: number;
    /** The speed of the scripted first battle. */
    guideFightTimes: number;
  }
}

const BUTTONS = ['btnJump', 'btnEscape', 'btnSpeed', 'btnBuffs', 'btnHangUp'] as const;
const STORY_TYPES: readonly FightType[] = [EFightType.TASK, EFightType.WORLD_EVENT, EFightType.MAINLINE];
const DEFAULT_TOP_SPEED = 2;
/** Seconds after the playback's end in which the player can't escape, because the result is on its way. */
const ESCAPE_HOLD = 5;

const rowOf = (record: FightData) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, record.subFightType);

/** Why the battle can't be skipped, as a text key with its arguments. `isLock` reasons grey the button. */
function skipRefusal(record: FightData): { tip: [key: string, ...args: unknown[]]; isLock: boolean } | undefined {
  const { getter } = gxls;
  const privilege = getter.getGlobalParamById('skipPrivilege') ?? 0;
  const isPrivileged = privilege > 0 && (gmgr.get(EMgr.CHONG_ZHI)?.vipLv ?? 0) >= privilege;
  if (record.fightType === EFightTypeExt.TEST) return undefined;
  if (!isPrivileged && !meets('skipUnlock')) {
    const [point, value] = getter.getGlobalParamById('skipUnlock')![0];
    return { tip: ['LYFIGHT_1', pointMgr.getPointTxtByType(point, value)], isLock: true };
  }
  if (record.isBoss && fightDirector.round === 1) return { tip: ['LYFIGHT_BOSS_JUMP'], isLock: true };
  const fromRound = getter.getGlobalParamById('skipPtUnlock') ?? 0;
  const isGated = STORY_TYPES.includes(record.fightType) && privilege > 0 && !isPrivileged;
  return isGated && fightDirector.round < fromRound
    ? { tip: ['LYFIGHT_12', fromRound, privilege], isLock: false }
    : undefined;
}

/** The column of buttons on the battle screen, and the buttons of a test battle. */
export class FightControls extends Component {
  speed!: SpeedButton;
  private _record!: FightData;
  private _secondsSinceFinish = 0;

  override update(dt: number): void {
    this._secondsSinceFinish = fightDirector.isFinish ? this._secondsSinceFinish + dt : 0;
  }

  /** Hides the buttons until the battle's entry has ended. */
  prepare(record: FightData): void {
    this._record = record;
    this.speed.prepare(rowOf(record)?.speed || DEFAULT_TOP_SPEED);
    if (record.fightType === EFightTypeExt.FIRST_FIGHT)
      fightSpeed.speedRate = gxls.getter.getGlobalParamById('guideFightTimes') || 1;
    for (const name of BUTTONS) part(this, name).active = false;
    const testButtons = part(this, 'test/buttons');
    fill(this, {
      btnJump: () => this.onJumpClick(),
      btnEscape: { grey: fightMgr.isQuick && !fightDirector.isReplay, click: () => this.onEscapeClick() },
      btnBuffs: () => gui.openLayer('lyFightBuffs', { fightType: record.fightType }),
      btnHangUp: () => this.onHangUpClick(),
      test: false,
      btnStep: () => playIn(PlayMode.STEP),
      btnAuto: () => playIn(PlayMode.AUTO),
      btnForm: () => gui.openLayer('lyFightTest'),
      hide: () => (testButtons.active = !testButtons.active),
    });
  }

  slideIn(): void {
    const { fightType } = this._record;
    if (fightType === EFightTypeExt.FIRST_FIGHT) return;
    const { isSkip, pack } = rowOf(this._record) ?? {};
    const isShown = {
      btnJump: isSkip,
      btnEscape: 1,
      btnSpeed: 1,
      btnBuffs: fightType === EFightType.BU_ZHOU_SHAN,
      // A battle that the client sets up by itself has no result to send from the background.
      btnHangUp: pack && fightType > 0 && !fightDirector.isReplay,
    };
    const { width, height } = game.visibleSize;
    const x = width / 2 - 46;
    BUTTONS.filter((name) => isShown[name]).forEach((name, index) => {
      const button = part(this, name);
      button.active = true;
      button.setPosition(x + 100, 100 - height / 2 + 96 * index);
      tween(button).to(0.3, { x }).start();
    });
    fill(this, { test: fightType === EFightTypeExt.TEST });
  }

  showJumpLock(): void {
    fill(this, { btnJump: { grey: !!skipRefusal(this._record)?.isLock } });
  }

  private get isEscapeHeld(): boolean {
    return fightDirector.isFinish && this._secondsSinceFinish < ESCAPE_HOLD;
  }

  private onJumpClick(): void {
    const refusal = skipRefusal(this._record);
    if (refusal) gui.tidTip(...refusal.tip);
    else fightDirector.over();
  }

  private onEscapeClick(): void {
    // A battle that is shown again is settled already.
    if (fightDirector.isReplay) return fightMgr.leave(this._record.fightType, this._record.subFightType);
    if (fightMgr.isQuick) {
      const icon = part(this, 'btnEscape/icon');
      stopTweens(icon);
      tween(icon).to(0.05, { x: -7 }).to(0.1, { x: 7 }).to(0.1, { x: -7 }).to(0.05, { x: 0 }).start();
      return;
    }
    if (this.isEscapeHeld || fightMgr.escapeAlert()) return;
    const ok = { text: gutil_char('LYFIGHT_5'), cb: () => this.escape() };
    gui.alert(
      { content: gutil_char('LYFIGHT_4'), enableClose: true, ok, cancel: {} },
      PRIORITY.ALERT,
      FightAlert.ESCAPE,
    );
  }

  private escape(): void {
    if (this.destroyRequested || this.isEscapeHeld) return;
    fightMgr.close(true);
    fightMgr.setHangUpState(this._record.fightType, this._record.subFightType, false);
    gui.tidTip('LYFIGHT_3');
  }

  /** Also closes the mode's own screen, which can't be used while its battle runs. */
  private onHangUpClick(): void {
    if (fightDirector.isFinish) return;
    const entry = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, rowOf(this._record)?.link)?.key;
    if (entry) gui.closeLayer(entry);
    fightMgr.setHangUpState(this._record.fightType, this._record.subFightType, true);
  }
}

function playIn(mode: PlayMode): void {
  fightDirector.mode = mode;
  fightDirector.next();
}
