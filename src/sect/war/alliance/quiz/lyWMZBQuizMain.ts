import { convertSecondToTime7, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import { zmIconById } from '../../../sectHelpers';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent, WmzbProto } from '../wmzbProto';
import { EWMZBState } from '../wmzbTypes';
import { CHOICES } from './quizRules';
import { type Candidate, drawSlot } from './sectSlot';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBQuizMain: void;
  }
}

const EMPTY = -1;

/** The player names the three sects that will lead when the war ends. A saved guess can't be changed. */
export class LyWMZBQuizMain extends UIBase {
  content!: Node;
  slots!: Node;
  list!: ETileListView<Candidate>;

  private ids: number[] = Array.from({ length: CHOICES }, () => EMPTY);
  private isSaved = false;
  private sects: Candidate[] | undefined;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_39' });
    this.on(WmzbEvent.GUESS_JM_LIST, ({ jmList = [] }) => {
      this.sects = jmList;
      this.draw();
    });
    this.on([WmzbEvent.REFRESH_INFO, WmzbEvent.GET_CURRENT_INFO], this.takeGuess);
    fill(this, { btnSave: () => this.save(), btnReward: () => gui.openLayer('lyWMZBQuizReward') });
    this.schedule(() => this.tick(), 1);
    this.tick();
    this.followTime(() => wmzbMgr.getCurrentState(), this.onPhase);
    this.drawSave();
    this.draw();
    this.takeGuess();
    this.on(AccountEvent.LOGIN, () => void wmzbMgr.guessJmList());
    wmzbMgr.guessJmList();
  }

  private takeGuess(): void {
    const guess = wmzbMgr.getMyGuessIds();
    if (this.isSaved || !guess.length) return;
    this.isSaved = true;
    this.ids = [...guess];
    this.drawSave();
    this.draw();
  }

  private tick(): void {
    const left = wmzbMgr.secondsLeft(wmzbMgr.getCurrentState());
    fill(this, { lbTime: sprintf_g('LYWMZB_63', convertSecondToTime7(left, true)) });
  }

  private onPhase(state: EWMZBState): void {
    this.drawSave();
    if (state !== EWMZBState.Award) return;
    sequenceLayerMgr.announce('lyWMZBQuizResult', undefined, () => wmzbMgr.getCurrentState() === EWMZBState.Award);
    gui.closeLayer(this);
  }

  private draw(): void {
    this.slots.children.forEach((slot, index) => {
      const sect = this.sects?.find(({ id }) => id === this.ids[index]);
      drawSlot(slot, sect, () => sect && this.change(index, EMPTY));
    });
    this.list.setRows(this.sects, this.drawSect, { keepPos: true });
  }

  private drawSect(cell: TileNode, sect: Candidate): void {
    const isChosen = this.ids.includes(sect.id!);
    fill(cell, {
      select: isChosen,
      gou: isChosen,
      logo: { frame: zmIconById(sect.icon) },
      name: sect.name ?? '',
      num: sprintf_g('LYWMZB_GUESSES', sect.num ?? 0),
      '.': () => this.choose(sect.id!),
    });
  }

  private drawSave(): void {
    const grey = this.isSaved || wmzbMgr.getCurrentState() === EWMZBState.Fight3;
    fill(this, { btnSave: { text: gutil_char(this.isSaved ? 'LYWMZB_43' : 'sameless_55'), grey } });
  }

  private choose(id: number): void {
    if (!wmzbMgr.getMyCityId()) return gui.tidTip('LYWMZB_73');
    const taken = this.ids.indexOf(id);
    if (taken >= 0) return this.change(taken, EMPTY);
    const free = this.ids.indexOf(EMPTY);
    if (free < 0 && !this.isSaved) return gui.tidTip('LYWMZB_42');
    this.change(free, id);
  }

  private change(index: number, id: number): void {
    if (this.isSaved) return gui.tidTip('LYWMZB_45');
    // A double click doesn't take its choice back.
    input.cover();
    this.ids[index] = id;
    this.draw();
  }

  private save(): void {
    if (this.isSaved) return gui.tidTip('LYWMZB_45');
    if (wmzbMgr.getCurrentState() === EWMZBState.Fight3) return gui.tidTip('LYWMZB_77');
    if (this.ids.includes(EMPTY)) return gui.tidTip('LYWMZB_44');
    if (this.isWaiting) return;
    this.waitFor(gnet.request(WmzbProto.GUESS, { ids: this.ids }), () => wmzbMgr.guessJmList());
  }
}
