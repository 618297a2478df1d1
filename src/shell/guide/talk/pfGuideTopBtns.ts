import { EBtnShow, gd, gui, isShowActiv } from '@/game';
import { fill, type Node, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { guideMgr } from '../guideMgr';
import { GuideEvent, GuideLocalSaveKey } from '../guideTypes';

const FASTEST = 2;

/** The dialogue's toggles for fast text and for advancing automatically. */
export class PfGuideTopBtns extends UIBase {
  btnTxtSpeed!: Node;
  btnTxtAuto!: Node;

  override onInit(): void {
    this.activeTxtBtns(false);
    gui.onclick(this.btnTxtSpeed, () => this.btnTxtSpeedShow(guideMgr.getTxtSpeed() + 1 > FASTEST ? 1 : FASTEST), true);
    gui.onclick(this.btnTxtAuto, () => this.btnTxtAutoShow(!guideMgr.getTxtAuto()), true);
    this.btnTxtSpeedShow();
    this.btnTxtAutoShow();
  }

  activeTxtBtns(show: boolean): void {
    this.btnTxtSpeed.active = show && isShowActiv(EBtnShow.GUIDETXTSPEED);
    this.btnTxtAuto.active = show && isShowActiv(EBtnShow.GUIDETXTAUTO);
  }

  btnTxtSpeedShow(speed: number = guideMgr.getTxtSpeed()): void {
    fill(this.btnTxtSpeed, { select: Math.min(speed, FASTEST) === FASTEST });
    if (speed === guideMgr.getTxtSpeed()) return;
    input.cover();
    gd.user.set(GuideLocalSaveKey.txtDialogSpeed, speed);
    this.emit(GuideEvent.TXTSPEED, { speed });
  }

  btnTxtAutoShow(auto: boolean = guideMgr.getTxtAuto()): void {
    fill(this.btnTxtAuto, { select: auto });
    if (auto === guideMgr.getTxtAuto()) return;
    input.cover();
    gd.user.set(GuideLocalSaveKey.txtDialogAuto, auto);
    this.emit(GuideEvent.TXTAUTO, { auto });
  }
}
